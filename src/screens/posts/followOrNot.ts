import {selvarSubsActionRequestAction} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {Presence} from '#/types/selvar';

type Thing = {id: number};

const opposite = (isFollowed: boolean): Presence => (isFollowed ? -1 : 1);

/** What a tap on the row of an author or a hashtag does. */
export const followOrNot = {
  authors: ({id}: Thing, isFollowed: boolean) =>
    void store.dispatch(
      selvarSubsActionRequestAction({type: 'authors', author_id: id, action: opposite(isFollowed)}),
    ),
  hashtags: ({id}: Thing, isFollowed: boolean) =>
    void store.dispatch(
      selvarSubsActionRequestAction({type: 'hashtags', hashtag_id: id, action: opposite(isFollowed)}),
    ),
};
