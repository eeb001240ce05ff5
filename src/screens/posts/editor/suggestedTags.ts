/*
 * Turns the text after a tag's sign into a search, and the answer in the store into rows to pick
 * from. The sign chooses the source: its `ask` makes the action to dispatch, and its `found` later
 * reads the result from the state. The two are joined only through the store, so old results stay
 * there until a new answer or the actions of `emptied` replace them.
 */
import type {Action} from 'redux';
import {listOf} from '#/store/core/fields';
import {coinsSearchRequestAction, coinsSearchSuccessAction} from '#/store/slices/coins';
import {
  selvarAuthorsRequestAction,
  selvarAuthorsSuccessAction,
  selvarHashtagsRequestAction,
  selvarHashtagsSuccessAction,
} from '#/store/slices/selvar';
import type {RootState} from '#/store/store';
import type {PickedTag} from './blocks/blockEditor';

export type Suggestion = {tag: PickedTag; image?: string};
/**
 * Without `nextPage` there is nothing more to ask for.
 */
type Suggestions = {rows: Suggestion[]; nextPage?: number};

type Source = {
  rowHeight: number;
  ask: (query: string, page: number) => Action;
  /** What the store holds of the answer. */
  found: (state: RootState) => Suggestions;
};

/** What empties the results of all searches. */
export const emptied = () => [
  selvarAuthorsSuccessAction({}),
  selvarHashtagsSuccessAction([]),
  coinsSearchSuccessAction([]),
];

/** Where tags are looked up, by the sign that they begin with. */
export const sources: Record<string, Source> = {
  '@': {
    rowHeight: 48,
    ask: (query, page) => selvarAuthorsRequestAction({query, page}),
    // An answer without items gives no rows, and one without a page counts as the first: if there
    // is more, page 2 is next.
    found: ({selvar: {selvar_authors_payload: found}}) => ({
      rows: (found.items ?? []).map(({id, nickname, avatar}) => ({
        tag: {id, type: 'user_mention', value: `@${nickname}`},
        image: avatar,
      })),
      nextPage: found.more ? (found.page ?? 1) + 1 : undefined,
    }),
  },
  '#': {
    rowHeight: 32,
    // The page is left out here and for `$`, so neither source ever names a next one.
    ask: query => selvarHashtagsRequestAction({query}),
    found: ({selvar: {selvar_hashtags_payload: found}}) => ({
      rows: found.map(({id, name}) => ({tag: {id, type: 'hashtag', value: `#${name}`}})),
    }),
  },
  $: {
    rowHeight: 48,
    ask: query => coinsSearchRequestAction({query, currency: 'USD'}),
    found: ({coins}) => ({
      rows: listOf(coins.search_payload).map(({id, symbol, image}) => ({
        tag: {id, type: 'ticker', value: `$${symbol}`},
        image,
      })),
    }),
  },
};
