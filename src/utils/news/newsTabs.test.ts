/*
 * Checks the tabs, rubric names, title marks and cached reactions against the real store. The
 * rubrics and their logos are dispatched once and serve the whole file, while the tests of the
 * tabs set the user, and the language with it, before they read. The reactions go through the
 * store as well.
 */
import {BOOKMARKS, DISCUSSED, FEED, LATEST_TAB} from '#/constants/newsLists';
import {appReducerMassImport, appStartSuccessAction} from '#/store/slices/app';
import {langSetAction} from '#/store/slices/lang';
import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import type {NewsItem} from '#/types/news';
import {getOrderedNewsTabs, getRubricSvgIcon, rubricIds2Name} from '../storeNow';
import {injectHeaderIcon, setCachedReactions} from './newsTabs';

const rubric = (id: number, name: string) => ({id, name, nameEn: `${name} (en)`});
/**
 * Letters outside ASCII show that a logo is decoded as UTF-8.
 */
const svg = '<svg><text>Ünï</text></svg>';
const logo = (text: string) => `data:image/svg+xml;base64,${Buffer.from(text).toString('base64')}`;

// Rubric 5 comes twice and must give one tab, with the first name. The logo of 7 is not valid
// base64, and -1 holds the icon of the latest news.
store.dispatch(
  appStartSuccessAction({
    rubrics: [rubric(5, 'Bitcoin'), rubric(7, 'Mining'), rubric(5, 'Again')],
    rubricsLogo: {5: logo(svg), 7: 'data:image/svg+xml;base64,%%', [-1]: logo('latest')},
  }),
);

type Case = [string, boolean, 'EN' | 'DE', number[], number[], number[]];
// Tabs absent from the order rank -1 and keep their built-in sequence, as the sort is stable. In
// the third case hot (0) and discussed news rank 2 instead, the same as rubric 5, and precede it
// because the built-in list has them first. In the last case the order names hot news, so it stays
// at the end. Discussed news exists in EN but not in DE.
test.each<Case>([
  ['a guest sees all, whatever was stored', false, 'DE', [7, 5], [5], [BOOKMARKS, FEED, LATEST_TAB, 0, 5, 7]],
  ['a user hides some', true, 'EN', [], [5], [BOOKMARKS, FEED, LATEST_TAB, 0, DISCUSSED, 7]],
  [
    "tabs that the user's order lacks have their own places",
    true,
    'EN',
    [7, LATEST_TAB, 5, FEED],
    [],
    [BOOKMARKS, 7, LATEST_TAB, 0, DISCUSSED, 5, FEED],
  ],
  [
    'hot news goes where the user puts it',
    true,
    'DE',
    [BOOKMARKS, FEED, LATEST_TAB, 5, 7, 0],
    [],
    [BOOKMARKS, FEED, LATEST_TAB, 5, 7, 0],
  ],
])('%s', (_, signedIn, language, tab_order, excluded_tabs, keys) => {
  // A user without an id counts as a guest.
  store.dispatch(authSuccessAction(signedIn ? {id: 1} : {}));
  store.dispatch(langSetAction(language));
  store.dispatch(appReducerMassImport({news_params: {tab_order, excluded_tabs, no_pictures: false}}));
  expect(getOrderedNewsTabs().map(({key}) => key)).toEqual(keys);
});

test('the settings show every tab in the order being edited, also to guests', () => {
  store.dispatch(authSuccessAction({}));
  store.dispatch(langSetAction('DE'));
  const customTabOrder = [7, 0, 5, FEED, LATEST_TAB, BOOKMARKS];
  // The custom order replaces the stored one, and useExclude: false brings hidden tabs back. The
  // English name stays English although the language is DE.
  const tabs = getOrderedNewsTabs({useExclude: false, customTabOrder});
  expect(tabs.map(({key}) => key)).toEqual(customTabOrder);
  expect(tabs[2]).toEqual({key: 5, title: 'Bitcoin', nameEn: 'Bitcoin (en)', icon: svg});
  expect(tabs[4]).toMatchObject({nameEn: 'Latest news', icon: 'latest'});
});

// Rubric 7 has a damaged logo and 8 has none.
test('an icon that is missing or damaged is empty', () =>
  expect([5, 7, 8].map(getRubricSvgIcon)).toEqual([svg, '', '']));

// Ids may be strings, and the names don't follow the order of the ids. An unknown id leaves an
// empty name, hence the leading comma.
test.each([
  [[7, '5'], false, 'Bitcoin, Mining'],
  [[7, 5], true, 'Bitcoin (en), Mining (en)'],
  [[7, 99], false, ', Mining'],
  [undefined, false, ''],
])('the rubrics %j, in English %p, read "%s"', (ids, english, names) =>
  expect(rubricIds2Name(ids, english)).toBe(names),
);

// Rows also carry marks that must lose: a poll beats a notification, that beats main news, and
// that beats popular.
test.each([
  [{hasPoll: true, inMain: true, wasNotification: true}, '❓ Title'],
  [{wasNotification: true, inMain: true}, '⚡ Title'],
  [{inMain: true, isPopular: true}, '🔥 Title'],
  [{isPopular: true}, '🔝 Title'],
  [{}, 'Title'],
])('the title of an article with %j is %s', (marks, text) =>
  expect(injectHeaderIcon({title: 'Title', ...marks})).toBe(text),
);

test('the reactions of bookmarked articles and of related ones are known, and none takes the place of a newer one', () => {
  const article = (id: number, reactions?: object, related?: NewsItem[]) =>
    ({id, reactions, related}) as NewsItem;
  // This count plays the newer one: the later {like: 8} for article 9 must not replace it. Related
  // articles are followed through two levels, from 1 to 2 to 3.
  setCachedReactions([article(9, {like: 9})]);
  setCachedReactions([
    article(1, {like: 2}, [article(2, {fire: 1}, [article(3, {like: 1})])]),
    article(9, {like: 8}),
  ]);
  expect(store.getState().interactions.reactions_by_article).toEqual({
    1: {like: 2},
    2: {fire: 1},
    3: {like: 1},
    9: {like: 9},
  });
});
