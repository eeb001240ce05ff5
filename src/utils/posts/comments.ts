import type {CommentAuthor, CommentItem, MainReaction, PublicUserProfile} from '#/types/comments';

type Source = {
  item: CommentItem;
  userInfo?: Partial<Pick<PublicUserProfile, 'id' | 'image' | 'rating' | 'nickname'>>;
  mainReaction?: MainReaction;
};

/** A comment of a user's own list, where the server leaves out who wrote it. */
export const normalizeCommentItem = ({item, userInfo = {}, mainReaction}: Source): CommentItem => {
  const {id, image, rating, nickname} = userInfo;
  return {...item, author: {mainReaction, id, avatar: image, rating, nickname} as CommentAuthor};
};
