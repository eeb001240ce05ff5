import type {ComponentType} from 'react';
import type {BlockType, PostBlock, PostBlockOf} from '#/types/selvar';
import {HashtagsBlock} from './HashtagsBlock';
import {ListBlock} from './ListBlock';
import {PictureBlock} from './PictureBlock';
import {QuoteBlock} from './QuoteBlock';
import {TextBlock} from './TextBlock';
import {VideoBlock} from './VideoBlock';

type BlockView<Block> = ComponentType<{
  block: Block;
  /** Receives the address of a tapped picture. */
  onPicture?: (address: string) => void;
}>;

/** What draws each type of block as it is read. */
const blockViews: {[T in BlockType]: BlockView<PostBlockOf<T>>} = {
  title: TextBlock,
  preview: TextBlock,
  header: TextBlock,
  text: TextBlock,
  quote: QuoteBlock,
  numeric_list: ListBlock,
  marked_list: ListBlock,
  image: PictureBlock,
  video: VideoBlock,
  hashtags: HashtagsBlock,
};

/** None for a type that a later server may bring. */
export const viewOf = ({type}: PostBlock) => blockViews[type] as BlockView<PostBlock> | undefined;
