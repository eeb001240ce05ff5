import type {View} from 'react-native';
import type {PostBlock, TextTag} from '#/types/selvar';

/** What a block becomes. */
export type BlockChange = {
  value: PostBlock['value'];
  text_values?: TextTag[];
  /** A list can turn from numbers to points and back. */
  type?: 'numeric_list' | 'marked_list';
};

export type PickedTag = Omit<TextTag, 'key'>;

/** Somebody types where tags are suggested. */
export type Typing = {
  /** The text up to the cursor. */
  before: string;
  /** The suggestions stand under it. */
  block: View;
  /** Puts a tag in the place of what was typed of it. */
  insert: (tag: PickedTag, typed: string) => void;
};

/** What blocks ask of the screen. The functions stay the same as long as it is open. */
export type EditorActions = {
  /** Opens a block, or closes the one that is open. */
  press: (block: PostBlock) => void;
  /** Ends the editing of whatever is open. */
  rest: () => void;
  /**
   * The author has changed something in the open block. What the block becomes is asked for once, when its editing ends or
   * the post is saved meanwhile; null leaves it as it is.
   */
  typed: (change: () => BlockChange | null) => void;
  /** Null when nothing is to be suggested any more. */
  suggest: (typing: Typing | null) => void;
  /** Changes a block at once. */
  change: (uid: string, change: BlockChange) => void;
  setCover: (uid: string, cover: boolean) => void;
  /** Title and preview are only emptied. */
  remove: (block: PostBlock) => void;
  /** Receives the uids in their new order. */
  reorder: (uids: string[]) => void;
};

/**
 * An editor lives for one mode of its block: it is drawn anew when the block is opened or closed, and while it is open it
 * keeps to itself what the author types.
 */
export type BlockEditorProps<Block extends PostBlock = PostBlock> = {
  block: Block;
  isOpen: boolean;
  actions: EditorActions;
};
