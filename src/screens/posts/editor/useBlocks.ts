import {useState, type RefObject} from 'react';
import type {BlockType, PostBlock} from '#/types/selvar';
import type {EditorActions, Typing} from './blocks/blockEditor';
import type {PostKeeper} from './postKeeper';
import {reordered, withBlock, withChange, withCover, without} from './postRules';
import type {BlockListHandle} from './useOpenBlockInView';

type Opened = Pick<PostBlock, 'uid' | 'type'>;

/** Which block of a post is open, and what its blocks may ask for. */
export function useBlocks(keeper: PostKeeper, list: RefObject<BlockListHandle | null>) {
  const [opened, setOpened] = useState<Opened | null>(null);
  const [typing, setTyping] = useState<Typing | null>(null);

  // The functions read what holds when they are called, so that blocks can keep them.
  const [actions] = useState(() => {
    let current: Opened | null = null;
    const blocks = () => keeper.get().blocks;

    /** Whatever ends the editing of a block, its text is taken over once. */
    function open(next: Opened | null) {
      if (current?.uid === next?.uid) return;
      current = next;
      setOpened(next);
      setTyping(null);
      void keeper.collect(next !== null);
    }

    const own: EditorActions = {
      press(block) {
        if (block.uid === current?.uid) open(null);
        // Nobody writes what can't be kept: the post says why.
        else if (keeper.arrange(blocks())) open(block);
      },
      rest: () => open(null),
      typed: change => current && keeper.typed(current.uid, change),
      suggest: setTyping,
      change: (uid, change) => void keeper.change(withChange(blocks(), uid, change)),
      setCover(uid, cover) {
        void keeper.change(withCover(blocks(), uid, cover));
        // The cover stands under the title: the page goes there with it.
        if (cover) list.current?.scrollToTop();
      },
      remove(block) {
        open(null);
        void keeper.change(without(blocks(), block));
      },
      async reorder(uids) {
        await keeper.change(reordered(blocks(), uids));
        await keeper.save();
      },
    };

    /** The toolbar ends the editing; while nothing is open it adds a block and opens it. */
    function add(type: BlockType) {
      // A block that was changed on another device is another one, and closed.
      if (blocks().some(({uid}) => uid === current?.uid)) return open(null);
      const {blocks: next, opened: added} = withBlock(blocks(), type);
      if (!keeper.arrange(next)) return;
      open(added);
      // The block is drawn first.
      setTimeout(() => list.current?.scrollToBottom());
    }
    return {own, add};
  });

  return {opened, typing, actions: actions.own, add: actions.add};
}
