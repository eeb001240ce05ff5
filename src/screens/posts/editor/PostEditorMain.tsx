import type {ReactElement, Ref} from 'react';
import {Keyboard, ScrollView, useWindowDimensions, View} from 'react-native';
import {DraggableCards} from '#/components/rows/DraggableCards';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {PostBlock} from '#/types/selvar';
import type {EditorActions} from './blocks/blockEditor';
import {PostEditorRow} from './PostEditorRow';
import {useOpenBlockInView, type BlockListHandle} from './useOpenBlockInView';

type Props = {
  blocks: PostBlock[];
  /** The uid of the open block. */
  openUid: string | null;
  actions: EditorActions;
  /** Above the first block. */
  header?: ReactElement | null;
  ref?: Ref<BlockListHandle>;
};

/** How near to the edges a tap ends the editing: beside the blocks. */
const MARGIN = {left: 14, right: 28};

const keyOf = ({uid}: PostBlock) => uid;

/** The blocks of the post being written. A held one can be dragged to another place, a swipe uncovers its deletion. */
export function PostEditorMain({blocks, openUid, actions, header, ref}: Props) {
  const {getStyle} = useApp();
  const {width} = useWindowDimensions();
  const {content, openRow, page, pageProps} = useOpenBlockInView(openUid, ref);

  const lift = (uid: string | null) => {
    if (!uid) return;
    Keyboard.dismiss();
    actions.rest();
  };
  const last = blocks.at(-1);
  return (
    <ScrollView
      ref={page}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      removeClippedSubviews={false}
      contentContainerStyle={{flexGrow: 1}}
      {...pageProps}
    >
      <View
        ref={content}
        collapsable={false}
        // Further out, the page itself would take such a tap while the keyboard is open.
        onStartShouldSetResponder={({nativeEvent: {pageX}}) =>
          openUid !== null && (pageX <= MARGIN.left || pageX >= width - MARGIN.right)
        }
        onResponderRelease={actions.rest}
        style={{flexGrow: 1}}
      >
        {header ?? <View style={getStyle(styles.top)} />}
        {blocks.length ? (
          <DraggableCards
            withHandles
            data={blocks}
            keyOf={keyOf}
            drawCard={block => (
              <PostEditorRow
                block={block}
                isOpen={block.uid === openUid}
                isLast={block === last}
                actions={actions}
                onRef={block.uid === openUid ? openRow : undefined}
              />
            )}
            scrollView={page}
            covered={0}
            onDrag={lift}
            onRearrange={arranged => {
              if (arranged.some((block, index) => block.uid !== blocks[index]?.uid))
                actions.reorder(arranged.map(keyOf));
            }}
          />
        ) : null}
        <View
          onStartShouldSetResponderCapture={() => {
            actions.rest();
            return false;
          }}
          style={getStyle(styles.bottom)}
        />
      </View>
    </ScrollView>
  );
}

const styles = styleTable({
  top: {height: 8},
  // The last blocks can be scrolled up from under the bar.
  bottom: {minHeight: 300, flexGrow: 1},
});
