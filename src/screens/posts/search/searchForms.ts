import type {TextKey} from '#/translations';
import type {SelvarSearchForm} from '#/types/navigation';
import type {SelvarHashtag, SelvarAuthor, SubscriptionType} from '#/types/selvar';
import {utils} from '#/utils';

/** Shorter texts find nothing. */
export const SHORTEST = 3;

export type SearchTab = 'posts' | SubscriptionType;

type Form = {
  tabs: readonly SearchTab[];
  title?: TextKey;
  /** Lists all authors or hashtags while nothing is searched, unless some are to be picked. */
  hasCatalogue?: boolean;
  /** Its name in the reports; the search itself also tells its tab and its success. */
  report?: string;
};

/** What the screen is opened for. */
export const searchForms: Record<SelvarSearchForm | 'everything', Form> = {
  everything: {tabs: ['posts', 'authors', 'hashtags']},
  personal: {tabs: ['authors', 'hashtags'], title: 'selvar.mySubscriptions', hasCatalogue: true},
  top_authors: {
    tabs: ['authors'],
    title: 'selvar.search.authors',
    hasCatalogue: true,
    report: 'Selvar Authors of the day',
  },
  top_hashtags: {tabs: ['hashtags'], title: 'selvar.search.hashtags', hasCatalogue: true},
  authors: {
    tabs: ['authors'],
    title: 'selvar.search.authors',
    hasCatalogue: true,
    report: 'Selvar Authors catalog',
  },
  hashtags: {tabs: ['hashtags'], title: 'selvar.search.hashtags', report: 'Selvar Authors catalog'},
};

export const searchTabs: Record<SearchTab, {label: TextKey; hint: TextKey; report: string}> = {
  posts: {label: 'selvar.posts', hint: 'selvar.searchPosts', report: 'Posts'},
  authors: {label: 'selvar.search.authors', hint: 'selvar.searchAuthors', report: 'Authors'},
  hashtags: {label: 'selvar.search.hashtags', hint: 'selvar.searchHashtags', report: 'Hashtags'},
};

export type Thing = SelvarAuthor | SelvarHashtag;

type Asked = {form?: SelvarSearchForm; isPicker?: boolean; /** What stands in the field. */ text: string};
type Sources = Asked & {found: Thing[]; followed?: Thing[]; all?: Thing[]};

export const listsAll = ({form, isPicker, text}: Asked) =>
  !text && !isPicker && Boolean(searchForms[form ?? 'everything'].hasCatalogue);

const nameOf = (thing: Thing) => ('nickname' in thing ? thing.nickname : thing.name) ?? '';

/** The authors or hashtags of a tab: those of the search, then the followed ones, then what else there is. */
export function listedThings({found, followed = [], all = [], ...asked}: Sources): Thing[] {
  const {form, text} = asked;
  const searched = text.length < SHORTEST ? '' : text.toLowerCase();
  const meant = followed.filter(thing => nameOf(thing).toLowerCase().includes(searched));
  return utils.uniqueById([...found, ...(form === 'personal' ? meant : []), ...(listsAll(asked) ? all : [])]);
}
