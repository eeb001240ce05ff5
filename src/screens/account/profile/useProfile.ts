/*
 * Reads one user's profile and two paged lists of comments from the store and joins them with the
 * state of their requests. Both lists are set up whichever kind is chosen, so the choice only
 * decides which one is handed out as `comments`. `ProfileContext` passes the result on to the
 * pages, with `data` narrowed to a loaded profile and two callbacks added, and `useShownProfile`
 * reads it there.
 */
import isEqual from 'fast-deep-equal';
import {createContext, use, useState} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk, useNeeded} from '#/store/hooks/useNeeded';
import {usePagedList} from '#/store/hooks/usePagedList';
import {userCommentsRequestAction, userProfileRequestAction} from '#/store/slices/interactions';
import {selvarUserCommentsRequestAction} from '#/store/slices/selvar';
import type {PublicUserProfile} from '#/types/comments';

/** What comments stand under: articles, or posts of the platform. */
export type CommentKind = 'news' | 'selvar';

/** Everything about one user, and how far it is loaded. Several profiles can lie over each other. */
export function useProfile(id: number) {
  const [commentKind, setCommentKind] = useState<CommentKind>('news');
  const canAsk = useCanAsk();
  const reader = useAppSelector(({user}) => user.auth_payload.id);
  // Compared by content: a new object with the same profile in it causes no new drawing.
  const data = useAppSelector(({interactions}) => interactions.user_profile_payload[id], isEqual);

  // It tells whom the reader trusts.
  const request = {...userProfileRequestAction({clientId: id}), reader};
  const profile = useNeeded(request, canAsk);
  const news = usePagedList({
    held: ({interactions}) => interactions.user_comments_payload[id],
    ask: page => userCommentsRequestAction({clientId: id, page}),
    begins: canAsk,
  });
  const selvar = usePagedList({
    held: state => state.selvar.selvar_user_comments_payload[id],
    ask: page => selvarUserCommentsRequestAction({clientId: id, page}),
    begins: canAsk,
  });
  // A failed profile request counts only while no data is held, so a failed refresh leaves the old
  // profile on show.
  return {
    id,
    data,
    isSelf: String(reader) === String(id),
    commentKind,
    setCommentKind,
    comments: commentKind === 'news' ? news : selvar,
    isWaiting: !profile.hasAnswered && !profile.hasFailed,
    hasFailed: (profile.hasFailed && !data) || (news.hasFailed && !news.list),
    requestData: () => [profile.ask, news.reload, selvar.reload].forEach(ask => ask()),
  };
}

type Profile = ReturnType<typeof useProfile> & {
  data: PublicUserProfile;
  toServices: () => void;
  onRequestService: () => void;
};

/** For the pages of the screen. */
export const ProfileContext = createContext<Profile | null>(null);
/**
 * Works only under a provider that holds a profile: elsewhere the context gives null, which the
 * `!` hides from the type check.
 */
export const useShownProfile = () => use(ProfileContext)!;
