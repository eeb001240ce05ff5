/*
 * Shows the picture of a post at the height shared with videos and hands its address to the caller
 * at a tap. Without a value the place stays visible and a tap does nothing.
 */
import {useSpoken} from '#/components/text/useSpoken';
import {Pressable} from '#/components/touch/Pressable';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {PostBlockOf} from '#/types/selvar';
import {BlockPicture} from './BlockPicture';
import {useMediaHeight} from './useMediaHeight';

type Props = {
  block: PostBlockOf<'image'>;
  /** Receives the address of the tapped picture. */
  onPicture?: (address: string) => void;
};

/** A picture that opens at a tap. */
export function PictureBlock({block: {value}, onPicture}: Props) {
  const {getStyle} = useApp();
  const say = useSpoken();
  const height = useMediaHeight();
  // BlockPicture only fills its parent, so the height must be set here: a window 360 wide gives
  // 240.
  return (
    <Pressable
      aria-label={say('picture')}
      onPress={() => value && onPicture?.(value)}
      style={[getStyle(styles.block), {height}]}
    >
      <BlockPicture source={value} />
    </Pressable>
  );
}

const styles = styleTable({
  block: {marginVertical: 4, borderRadius: 8, overflow: 'hidden'},
});
