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
  /** Lists all authors or hashtags while nothing is searched. */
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
  authors: {tabs: ['authors'], title: 'selvar.search.authors', report: 'Selvar Authors catalog'},
  hashtags: {tabs: ['hashtags'], title: 'selvar.search.hashtags', report: 'Selvar Authors catalog'},
};

export const searchTabs: Record<SearchTab, {label: TextKey; hint: TextKey; report: string}> = {
  posts: {label: 'selvar.posts', hint: 'selvar.searchPosts', report: 'Posts'},
  authors: {label: 'selvar.search.authors', hint: 'selvar.searchAuthors', report: 'Authors'},
  hashtags: {label: 'selvar.search.hashtags', hint: 'selvar.searchHashtags', report: 'Hashtags'},
};

export type Thing = SelvarAuthor | SelvarHashtag;

type Sources = {form?: SelvarSearchForm; text: string; found: Thing[]; followed?: Thing[]; all?: Thing[]};

/** The authors or hashtags of a tab: those of the search, then the followed ones, then what else there is. */
export function listedThings({form, text, found, followed = [], all = []}: Sources): Thing[] {
  const showsAll = !text && searchForms[form ?? 'everything'].hasCatalogue;
  return utils.uniqueById([...found, ...(form === 'personal' ? followed : []), ...(showsAll ? all : [])]);
}
