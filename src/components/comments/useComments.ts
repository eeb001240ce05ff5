import {useIsFocused, useNavigation, useRoute} from '@react-navigation/native';
import type {FlashListRef} from '@shopify/flash-list';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {Action} from 'redux';
import {onRequestEnd, type RequestEnd} from '#/store/core/requestEnds';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useHasUserLeft} from '#/store/hooks/useHasUserLeft';
import {selectors} from '#/store/selectors';
import {keepWork, useKeptWork} from '#/store/session/keptWork';
import {store} from '#/store/store';
import type {CommentItem, CommentReport} from '#/types/comments';
import {utils} from '#/utils';
import {useApp} from '../useApp';
import {
  nothingBegun,
  withAnswer,
  withEdit,
  withEditBack,
  withoutAnswer,
  withoutEdit,
  type Begun,
} from './begun';
import type {Commented} from './commented';
import type {CommentInputHandle} from './CommentInput';
import {commentKinds} from './commentKinds';
import {reportChange, reportClaim} from './commentReports';
import {commentViews} from './commentViews';
import {useCommentPages} from './useCommentPages';
import {useListEnd} from './useListEnd';

type Options = {
  newsData: Commented;
  /** The comments are those of a post. */
  selvar?: boolean;
  /** They stand below the text of the article or post, the first page on top. */
  invertedLoading?: boolean;
  /** False until the comments are wanted. */
  begins?: boolean;
};

export type Comments = ReturnType<typeof useComments>;

/** A text whose writer has left: he gets it back when he looks at the same comments again. */
type Unsent = {text: string; begun: Begun};

/**
 * The discussion of an article or a post: its comments, and what the user does with them. The screen hands all of it to
 * `NewsCommentsMain`, and `input` to the `CommentInput` that floats over the list.
 */
export function useComments({newsData, selvar = false, invertedLoading = false, begins}: Options) {
  const {id} = newsData;
  const kind = commentKinds[selvar ? 'post' : 'article'];
  const {lang} = useApp();
  const navigation = useNavigation();
  const {key: screen} = useRoute();
  const dispatch = useAppDispatch();
  const claims = useAppSelector(kind.claims);
  const pages = useCommentPages({id, selvar, invertedLoading, begins});
  const list = useRef<FlashListRef<CommentItem>>(null);
  const end = useListEnd(list, !invertedLoading);
  const field = useRef<CommentInputHandle>(null);
  const [inputHeight, setInputHeight] = useState(0);
  const [views] = useState(commentViews);
  const [begun, setBegun] = useState(nothingBegun);
  const {answered, edited, isEditing} = begun;
  /** The comment whose actions are shown. */
  const [opened, setOpened] = useState<CommentItem | null>(null);
  /** The comment that would be deleted. */
  const [doomed, setDoomed] = useState<CommentItem | null>(null);

  if (useHasUserLeft()) {
    setBegun(nothingBegun);
    setOpened(null);
    setDoomed(null);
  }

  const isEditLost = pages.items.some(({id: heldId, deleted}) => heldId === edited?.id && deleted);
  const loseEdit = useEffectEvent(() => {
    if (!edited || !field.current) return;
    field.current.loseComment(edited);
    setBegun(withoutEdit);
  });
  useEffect(() => {
    if (isEditLost) loseEdit();
  }, [isEditLost]);

  const isInFront = useIsFocused();
  const userId = useAppSelector(selectors.userId);
  const place = `comments of ${selvar ? 'post' : 'article'} ${id}`;
  const isWriting = () => Boolean(field.current?.draft());
  const endAnswer = (isOver: (now: Begun) => boolean = () => true) => {
    const writesOn = isWriting();
    setBegun(now => (isOver(now) ? withoutAnswer(now, writesOn) : now));
  };
  const giveBackEdit = (text: string, comment: CommentItem, draftBefore?: string) => {
    const waits = isWriting() && field.current?.draft() !== draftBefore;
    setBegun(now => withEditBack(now, comment, waits));
    field.current?.giveBack(text, comment.id);
  };
  const takeBack = ({text, begun: kept}: Unsent) => {
    if (kept.edited) return giveBackEdit(text, kept.edited);
    setBegun(now => ({...now, answered: kept.answered}));
    field.current?.giveBack(text);
  };
  // The field may stand only after the article has come.
  useKeptWork(place, takeBack, isInFront && inputHeight > 0 && !answered && !edited);

  const follow = (request: Action, onEnd: (end: RequestEnd) => void) => {
    onRequestEnd(request, onEnd);
    dispatch(request);
  };
  const report = (action: 'Add' | 'Edit' | 'Delete') =>
    reportChange({action, newsData, selvar, isReply: answered !== null});

  const keep = (text: string, isEdit: boolean) => {
    const kept = isEdit && edited ? withEdit(nothingBegun, edited) : {...nothingBegun, answered};
    keepWork(place, {text, begun: kept} satisfies Unsent, userId);
  };
  // A screen that still slides away has its field, too, which must not hand over the same text once more.
  const hasLeft = () => !field.current || !navigation.getState()?.routes.some(({key}) => key === screen);
  const send = (text: string, onEnd: (end: RequestEnd) => void) => {
    report('Add');
    follow(kind.add(id, text, answered?.id), result => {
      if (result !== 'accepted' && hasLeft()) return keep(text, false);
      onEnd(result);
      if (result !== 'accepted') return;
      // What the user has begun meanwhile goes on.
      endAnswer(now => now.answered === answered);
      end.show();
      pages.renew(end.showAgain);
    });
  };
  const sendEdit = (text: string) => {
    if (!edited) return;
    report('Edit');
    const draftBefore = field.current?.draft();
    follow(kind.edit(id, edited.id, text), result => {
      if (result === 'accepted') return;
      if (hasLeft() || selectors.userId(store.getState()) !== userId) return keep(text, true);
      giveBackEdit(text, edited, draftBefore);
    });
    setBegun(withoutEdit);
  };
  const remove = (comment: CommentItem) => {
    setDoomed(null);
    follow(kind.remove(id, comment.id), result => {
      if (result !== 'accepted') return;
      setBegun(now => (now.edited?.id === comment.id ? withoutEdit(now) : now));
      endAnswer(now => now.answered?.id === comment.id);
    });
    report('Delete');
  };

  /** Looks for what others have written since, such as the comment that a push tells of, and leads to it. */
  const showNew = () => {
    const known = new Set(pages.items.map(comment => comment.id));
    pages.renew(() => {
      const {items = []} = kind.loaded(store.getState(), id, 'desc') ?? {};
      if (items.some(comment => !known.has(comment.id))) end.show();
    });
  };

  /** The comments that are shown; read when it's needed, so that the cards can keep their callbacks. */
  const shown = () => list.current?.props.data ?? [];
  const showComment = (commentId: number) => {
    const index = shown().findIndex(comment => comment.id === commentId);
    if (index >= 0) void list.current?.scrollToIndex({index, animated: true, viewOffset: -ABOVE});
  };
  const answer = (commentId: number) => {
    const comment = shown().find(other => other.id === commentId) ?? null;
    const writesOn = isWriting();
    setBegun(now => withAnswer(now, comment, writesOn));
    field.current?.doFocus();
  };
  useEffect(() => {
    if (isEditing) field.current?.doFocus();
  }, [edited, isEditing]);
  const saidIn = ({deleted, content, text}: CommentItem) =>
    deleted ? lang('comments.deleted') : content || text || '';

  return {
    newsData,
    selvar,
    invertedLoading,
    pages,
    list,
    end,
    showNew,
    inputHeight,
    answeredId: answered?.id,
    editedId: edited?.id,
    /** The user has begun something in the input. */
    isBusy: Boolean(answered || edited),
    /** What the cards share, and what they call. */
    card: {
      views,
      onEdit: (comment: CommentItem) => utils.loggedIn() && setOpened(comment),
      onReply: answer,
      onCancelEdit: () => setBegun(withoutEdit),
      onPressNickname: (authorId: number) =>
        navigation.navigate('UserInfoScreen', {from: 'Comment', id: authorId}),
      onPressCitation: showComment,
    },
    /** What can be done with the opened comment. */
    actions: {
      editItem: opened,
      complaintsList: claims ?? noClaims,
      hideModal: () => setOpened(null),
      onPressEdit: (comment: CommentItem) => setBegun(now => withEdit(now, comment)),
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
      selvar,
      editItem: edited,
      isEditWaiting: !isEditing,
      citationContent: answered && !isEditing ? saidIn(answered) : '',
      onSend: send,
      onEdit: sendEdit,
      onLeave: keep,
      onPressCitation: () => answered && showComment(answered.id),
      onCancelCitation: () => endAnswer(),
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
