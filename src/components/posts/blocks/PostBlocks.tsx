/*
 * Draws the blocks of a post one below the other, each with the component that viewOf finds for
 * its type.
 */
import {View} from 'react-native';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {PostBlock} from '#/types/selvar';
import {viewOf} from './blockViews';

type Props = {blocks: PostBlock[]; onPicture: (address: string) => void};

/** The body of a post as it is read. */
export function PostBlocks({blocks, onPicture}: Props) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.body)}>
      {blocks.map(block => {
        // A type without a view gives undefined; an empty space 32 high then stands in its place
        // and the other blocks are still drawn.
        const Block = viewOf(block);
        return Block ? (
          <Block key={block.uid} block={block} onPicture={onPicture} />
        ) : (
          <View key={block.uid} style={{height: 32}} />
        );
      })}
    </View>
  );
}

const styles = styleTable({body: {paddingHorizontal: 16, paddingBottom: 12, gap: 8}});
