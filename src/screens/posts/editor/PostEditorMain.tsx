import {useEffect, useEffectEvent, useImperativeHandle, useRef, type ReactElement, type Ref} from 'react';
import {Keyboard, Pressable, ScrollView, View} from 'react-native';
import {DraggableCards} from '#/components/rows/DraggableCards';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks';
import {styleTable} from '#/theme/styleTable';
import type {PostBlock} from '#/types/selvar';
import type {EditorActions} from './blocks/blockEditor';
import {PostEditorRow} from './PostEditorRow';

export type BlockListHandle = {scrollToBottom: () => void};

type Props = {
  blocks: PostBlock[];
  /** The uid of the open block. */
  openUid: string | null;
  actions: EditorActions;
  /** Above the first block. */
  header?: ReactElement | null;
  ref?: Ref<BlockListHandle>;
};

/** The height of the bar that lies over the end of the list. */
const BAR = 130;
/** The keyboard has made its room after this time, and a new block has got its height; in milliseconds. */
const SETTLING = 500;

const keyOf = ({uid}: PostBlock) => uid;

/** The blocks of the post being written. A held one can be dragged to another place, a swipe uncovers its deletion. */
export function PostEditorMain({blocks, openUid, actions, header, ref}: Props) {
  const {getStyle} = useApp();
  const hasKeyboard = useAppSelector(({keyboard}) => keyboard.keyboard_visible);
  const page = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const openRow = useRef<View>(null);
  /** Until then the page follows its end. */
  const followsUntil = useRef(0);

  const showOpenBlock = useEffectEvent(() =>
    openRow.current?.measureLayout(content.current!, (_x, y) => page.current?.scrollTo({y, animated: true})),
  );
  useEffect(() => {
    if (!hasKeyboard) return;
    const timer = setTimeout(showOpenBlock, SETTLING);
    return () => clearTimeout(timer);
  }, [hasKeyboard]);

  const scrollToEnd = () => page.current?.scrollToEnd({animated: true});
  useImperativeHandle(ref, () => ({
    scrollToBottom() {
      followsUntil.current = Date.now() + SETTLING;
      scrollToEnd();
    },
  }));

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
      onContentSizeChange={() => {
        if (Date.now() < followsUntil.current) scrollToEnd();
      }}
    >
      <View ref={content} collapsable={false}>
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
            covered={BAR}
            onDrag={lift}
            onRearrange={arranged => {
              if (arranged.some((block, index) => block.uid !== blocks[index]?.uid))
                actions.reorder(arranged.map(keyOf));
            }}
          />
        ) : null}
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPressIn={actions.rest}
          // A quick click has no beginning in the browser.
          onPress={actions.rest}
          style={getStyle(styles.bottom)}
        />
      </View>
    </ScrollView>
  );
}

const styles = styleTable({
  top: {height: 8},
  // The last blocks can be scrolled up from under the bar.
  bottom: {height: 300},
});
