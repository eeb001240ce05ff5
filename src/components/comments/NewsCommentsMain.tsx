import type {ReactElement} from 'react';
import {QuestionModal} from '../frames/QuestionModal';
import {CommentActionsModal} from './CommentActionsModal';
import {NewsComments, type CommentListProps} from './NewsComments';
import type {Comments} from './useComments';

type Props = Omit<CommentListProps, 'comments' | 'header'> & {
  comments: Comments;
  /** What stands above the comments and scrolls with them. */
  children?: ReactElement;
};

/** The comments of an article or a post, with everything that can be done to them. */
export function NewsCommentsMain({comments, children, ...list}: Props) {
  const {newsData, selvar, actions, question} = comments;
  return (
    <>
      <NewsComments {...list} comments={comments} header={children} />
      <CommentActionsModal newsData={newsData} selvar={selvar} {...actions} />
      <QuestionModal {...question} />
    </>
  );
}
