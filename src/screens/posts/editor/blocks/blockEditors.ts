import type {ComponentType} from 'react';
import type {BlockType, PostBlock, PostBlockOf} from '#/types/selvar';
import type {BlockEditorProps} from './blockEditor';
import {PostEditorHashtags} from './PostEditorHashtags';
import {PostEditorList} from './PostEditorList';
import {PostEditorMedia} from './PostEditorMedia';
import {PostEditorQuote} from './PostEditorQuote';
import {PostEditorText} from './PostEditorText';

/** What draws each type of block as it is written. */
const blockEditors: {[T in BlockType]: ComponentType<BlockEditorProps<PostBlockOf<T>>>} = {
  title: PostEditorText,
  preview: PostEditorText,
  header: PostEditorText,
  text: PostEditorText,
  quote: PostEditorQuote,
  numeric_list: PostEditorList,
  marked_list: PostEditorList,
  image: PostEditorMedia,
  video: PostEditorMedia,
  hashtags: PostEditorHashtags,
};

/** None for a type that a later server may bring. */
export const editorOf = ({type}: PostBlock) =>
  blockEditors[type] as ComponentType<BlockEditorProps> | undefined;
