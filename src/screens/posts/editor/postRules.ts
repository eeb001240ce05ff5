import {inOrder} from '#/components/rows/inOrder';
import {generateUID} from '#/platform/running/generateUID';
import type {BlockType, PostBlock} from '#/types/selvar';
import {utils} from '#/utils';
import type {BlockChange} from './blocks/blockEditor';

// What can become of a post that is being written. Nothing here changes a block in place.

export const valueOf = (blocks: PostBlock[], type: BlockType) =>
  blocks.find(block => block.type === type)?.value ?? null;

export const hasRequiredFields = (blocks: PostBlock[]) =>
  Boolean(valueOf(blocks, 'title') && valueOf(blocks, 'preview'));

const newBlock = (type: BlockType) =>
  ({type, uid: generateUID(), value: type === 'hashtags' ? [{id: null, value: ''}] : null}) as PostBlock;

/** A new post. */
export const getBasePost = () => [newBlock('title'), newBlock('preview')];

/** A post with one more block, and the block to write in: of what a post has once, the one that is there. */
export function withBlock(blocks: PostBlock[], type: BlockType) {
  const held = type === 'hashtags' && blocks.find(block => block.type === type);
  if (held) return {blocks, opened: held};
  const opened = newBlock(type);
  const added = type === 'title' ? [opened, newBlock('preview')] : [opened];
  return {blocks: utils.applyPostRules([...blocks, ...added]), opened};
}

const changed = (blocks: PostBlock[], uid: string, to: (block: PostBlock) => PostBlock) =>
  utils.applyPostRules(blocks.map(block => (block.uid === uid ? to(block) : block)));

export const withChange = (blocks: PostBlock[], uid: string, change: BlockChange) =>
  changed(blocks, uid, block => {
    // A text without tags doesn't know of those that were stored while it was written.
    const hadTags = 'text_values' in block && block.text_values?.length;
    return {...block, ...(hadTags && {text_values: []}), ...change} as PostBlock;
  });

/** Title and preview belong to every post: they are only emptied. */
export const without = (blocks: PostBlock[], {uid, type}: PostBlock) =>
  type === 'title' || type === 'preview'
    ? withChange(blocks, uid, {value: null})
    : blocks.filter(block => block.uid !== uid);

/** What a draft says that the server has just made: its title, and nothing else. */
export const onlyTitle = (blocks: PostBlock[], title: string) =>
  blocks.flatMap((block): PostBlock[] =>
    block.type === 'title' || block.type === 'preview'
      ? [{...block, value: block.type === 'title' ? title : null}]
      : [],
  );

/** A post has one cover. */
export const withCover = (blocks: PostBlock[], uid: string, cover: boolean) =>
  utils.applyPostRules(
    blocks.map(block => {
      const isCover = block.uid === uid && cover;
      return block.type === 'image' && Boolean(block.cover) !== isCover ? {...block, cover: isCover} : block;
    }),
  );

/** The blocks as they are now, in the order of their uids; what has come since stays behind them. */
export const reordered = (blocks: PostBlock[], uids: string[]) =>
  utils.applyPostRules(inOrder(blocks, uids, ({uid}) => uid));
