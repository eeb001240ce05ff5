import {useNavigation} from '@react-navigation/native';
import type {FlashListRef} from '@shopify/flash-list';
import {useEffect, useRef, useState} from 'react';
import type {Action} from 'redux';
import {useAppDispatch, useAppSelector} from '#/store/hooks';
import {onRequestEnd, type RequestEnd} from '#/store/requestEnds';
import {useHasUserLeft} from '#/store/useHasUserLeft';
import type {CommentItem, CommentReport} from '#/types/comments';
import {utils} from '#/utils';
import {useApp} from '../useApp';
import type {Commented} from './commented';
import type {CommentInputHandle} from './CommentInput';
import {commentKinds} from './commentKinds';
import {reportChange, reportClaim} from './commentReports';
import {useCommentPages} from './useCommentPages';
import {useListEnd} from './useListEnd';

type Options = {
  newsData: Commented;
  /** The comments are those of a post. */
  selvar?: boolean;
  /** They stand below the text of the article or post, the first page on top. */
  invertedLoading?: boolean;
};

export type Comments = ReturnType<typeof useComments>;

/** Comments that were refused after their writers had left the screen: the next visit begins with them. */
const unsent = new Map<string, string>();
/** Whoever signs in next must not find what somebody else has written. */
const placeOf = (id: number, selvar: boolean) => `${utils.getUserId()} ${selvar} ${id}`;

/**
 * The discussion of an article or a post: its comments, and what the user does with them. The screen hands all of it to
 * `NewsCommentsMain`, and `input` to the `CommentInput` that floats over the list.
 */
export function useComments({newsData, selvar = false, invertedLoading = false}: Options) {
  const {id} = newsData;
  const kind = commentKinds[selvar ? 'post' : 'article'];
  const {lang} = useApp();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const claims = useAppSelector(kind.claims);
  const pages = useCommentPages({id, selvar, invertedLoading});
  const list = useRef<FlashListRef<CommentItem>>(null);
  const end = useListEnd(list, !invertedLoading);
  const field = useRef<CommentInputHandle>(null);
  const [inputHeight, setInputHeight] = useState(0);
  const [firstText] = useState(() => unsent.get(placeOf(id, selvar)));
  useEffect(() => void unsent.delete(placeOf(id, selvar)), [id, selvar]);
  /** The comment that the next one answers. */
  const [answered, setAnswered] = useState<CommentItem | null>(null);
  const [edited, setEdited] = useState<CommentItem | null>(null);
  /** The comment whose actions are shown. */
  const [opened, setOpened] = useState<CommentItem | null>(null);
  /** The comment that would be deleted. */
  const [doomed, setDoomed] = useState<CommentItem | null>(null);

  const isDeleted = (comment: CommentItem | null) =>
    pages.items.some(({id: heldId, deleted}) => heldId === comment?.id && deleted);
  if (useHasUserLeft()) {
    setAnswered(null);
    setEdited(null);
    setOpened(null);
    setDoomed(null);
  } else if (isDeleted(edited)) setEdited(null);

  const follow = (request: Action, onEnd: (end: RequestEnd) => void) => {
    onRequestEnd(request, onEnd);
    dispatch(request);
  };
  const report = (action: 'Add' | 'Edit' | 'Delete') =>
    reportChange({action, newsData, selvar, isReply: answered !== null});

  const send = (text: string, onEnd: (end: RequestEnd) => void) => {
    const place = placeOf(id, selvar);
    report(edited ? 'Edit' : 'Add');
    follow(edited ? kind.edit(id, edited.id, text) : kind.add(id, text, answered?.id), result => {
      onEnd(result);
      if (result !== 'accepted') {
        const hasLeft = !field.current;
        if (hasLeft && !edited) unsent.set(place, text);
        // It may have been deleted elsewhere.
        if (edited) pages.reload();
        return;
      }
      // What the user has begun meanwhile goes on.
      if (edited) setEdited(now => (now === edited ? null : now));
      else setAnswered(now => (now === answered ? null : now));
      if (!edited) {
        end.show();
        pages.renew(end.showAgain);
      } else if (selvar) pages.renew();
    });
  };
  const remove = (comment: CommentItem) => {
    setDoomed(null);
    follow(kind.remove(id, comment.id), result => {
      if (result !== 'accepted') return pages.reload();
      setEdited(now => (now?.id === comment.id ? null : now));
      setAnswered(now => (now?.id === comment.id ? null : now));
      if (selvar) pages.renew();
    });
    report('Delete');
  };

  /** The comments that are shown; read when it's needed, so that the cards can keep their callbacks. */
  const shown = () => list.current?.props.data ?? [];
  const showComment = (commentId: number) => {
    const index = shown().findIndex(comment => comment.id === commentId);
    if (index >= 0) void list.current?.scrollToIndex({index, animated: true, viewOffset: -ABOVE});
  };
  const answer = (commentId: number) => {
    const comment = shown().find(other => other.id === commentId) ?? null;
    setEdited(null);
    setAnswered(now => (now?.id === commentId ? null : comment));
  };
  const edit = (comment: CommentItem) => {
    setAnswered(null);
    setEdited(comment);
  };
  useEffect(() => {
    if (answered || edited) field.current?.doFocus();
  }, [answered, edited]);

  return {
    newsData,
    selvar,
    invertedLoading,
    pages,
    list,
    end,
    inputHeight,
    answeredId: answered?.id,
    editedId: edited?.id,
    /** The user has begun something in the input. */
    isBusy: Boolean(answered || edited),
    /** What the cards call. */
    card: {
      onEdit: (comment: CommentItem) => utils.loggedIn() && setOpened(comment),
      onReply: answer,
      onCancelEdit: () => setEdited(null),
      onPressNickname: (authorId: number) =>
        navigation.navigate('UserInfoScreen', {from: 'Comment', id: authorId}),
      onPressCitation: showComment,
    },
    /** What can be done with the opened comment. */
    actions: {
      editItem: opened,
      complaintsList: claims ?? noClaims,
      hideModal: () => setOpened(null),
      onPressEdit: edit,
      onDeleteComment: setDoomed,
      reportComment: (claim: CommentReport) => {
        reportClaim(
          newsData,
          claims?.find(({id: claimId}) => claimId === claim.claimId),
        );
        dispatch(kind.report(claim));
      },
    },
    question: {
      visible: doomed !== null,
      text: lang('user.commentDelQuestion'),
      onOKpress: () => doomed && remove(doomed),
      hideModal: () => setDoomed(null),
    },
    input: {
      firstText,
      selvar,
      editItem: edited,
      citationContent: answered
        ? answered.content || answered.text || (answered.deleted ? lang('comments.deleted') : '')
        : '',
      onSend: send,
      onPressCitation: () => answered && showComment(answered.id),
      onCancelCitation: () => setAnswered(null),
      onInputLayout: setInputHeight,
      onRef: (handle: CommentInputHandle | null) => {
        field.current = handle;
      },
    },
  };
}

/** What stays free above a comment that was looked for. */
const ABOVE = 16;
const noClaims: never[] = [];
