/*
 * Checks how sources are divided among tabs, ordered, searched and picked all at once. The last
 * cases go through the real store, because idsToToggle only builds a list and the toggling happens
 * behind the action.
 */
import {newsSourcePickAllAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {idsToToggle, listedSources, makeLangsList, sourcesOf} from './sources';

/**
 * The language codes are in lower case while the tabs below carry "DE" or "EN"; sourcesOf has to
 * bridge that.
 */
const source = (id: number, domain: string, langCode = 'en') => ({id, domain, langCode, logo: ''});
const web = [source(1, 'news.example'), source(2, 'Coin.example'), source(3, 'coinly.example')];
const all = {web: [...web, source(4, 'muenze.example', 'de')], twitter: [source(5, '@coin', '')]};

test('the interface language comes first, Twitter last, and each tab holds its own sources', () => {
  const languages = ['EN', 'DE', 'RU'].map(value => ({key: `${value} name`, value}));
  const tabs = makeLangsList(languages, 'DE');
  expect(tabs.map(({key}) => key)).toEqual(['DE name', 'EN name', 'RU name', 'Twitter']);
  expect(tabs.map(tab => sourcesOf(all, tab).map(({id}) => id))).toEqual([[4], [1, 2, 3], [], [5]]);
});

test.each([
  ['picked sources first', [3], '', [3, 1, 2]],
  ['the search looks at no case', [], 'COIN', [2, 3]],
  ['nothing found', [1], 'x.y', []],
])('%s', (_, picked, text, ids) =>
  expect(listedSources(web, new Set(picked), text).map(({id}) => id)).toEqual(ids),
);

// With 2 and 5 picked the ids are [1, 2, 3, 2]: 2 goes and returns, and 5 is left alone.
test.each([
  ['choosing all keeps what is picked, here and elsewhere', [2, 5], [1, 2, 3, 5]],
  ['disabling all clears the picks of every tab', [1, 2, 3, 5], []],
])('%s', (_, picked, expected) => {
  // The store outlives a case, so its picks are cleared first; toggling from none then sets
  // exactly the starting picks.
  store.dispatch(newsSourcePickAllAction([]));
  store.dispatch(newsSourcePickAllAction(picked));
  store.dispatch(newsSourcePickAllAction(idsToToggle(web, new Set(picked))));
  expect(store.getState().app.sources_picked.toSorted()).toEqual(expected);
});
