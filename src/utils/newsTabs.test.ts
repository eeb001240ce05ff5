import {authSuccessAction} from '#/store/slices/user';
import {store} from '#/store/store';
import type {NewsItem} from '#/types/news';
import {
  getOrderedNewsTabs,
  getRubricSvgIcon,
  injectHeaderIcon,
  reactionsPicker,
  rubricIds2Name,
} from './newsTabs';

const svg = '<svg>Ж</svg>';
const rubrics = [
  {id: 5, name: 'Биткоин', nameEn: 'Bitcoin'},
  {id: 9, name: 'Альткоины', nameEn: 'Altcoins'},
];
const rubricsLogo = {5: `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`, 9: 'broken'};

/** The app with these settings of the user's. */
function using(app: object) {
  const state = store.getState();
  const init_response_data = {rubrics, rubricsLogo};
  jest
    .spyOn(store, 'getState')
    .mockReturnValue({...state, app: {...state.app, init_response_data, ...app}} as never);
}
beforeEach(() => void store.dispatch(authSuccessAction({id: 1, nickname: 'Ada'})));
afterEach(() => jest.restoreAllMocks());

test.each([
  ['the built-in order', {tab_order: [], excluded_tabs: []}, [-4000, -1000, -5000, 0, -4, 5, 9]],
  [
    "the user's order without the hidden ones",
    {tab_order: [9, -5000, 5, 0, -1000, -4000], excluded_tabs: [5, -4]},
    [9, -5000, 0, -1000, -4000],
  ],
  [
    "the user's order, with hot news beside the third where it is missing",
    {tab_order: [9, 5, -5000, -1000, -4000], excluded_tabs: [-4]},
    [9, 5, -5000, 0, -1000, -4000],
  ],
])('the tabs stand in %s', (_, news_params, expected) => {
  using({news_params});
  expect(getOrderedNewsTabs().map(({key}) => key)).toEqual(expected);
});

test('guests see every tab', () => {
  store.dispatch(authSuccessAction({}));
  using({news_params: {tab_order: [9], excluded_tabs: [5]}});
  expect(getOrderedNewsTabs()).toHaveLength(7);
});

test('a rubric has its drawing and its names', () => {
  using({});
  expect([5, 9, 7].map(getRubricSvgIcon)).toEqual([svg, '', '']);
  expect(rubricIds2Name(['9', 5])).toBe('Альткоины, Биткоин');
  expect(rubricIds2Name([5, 9], true)).toBe('Altcoins, Bitcoin');
});

test('of all that an article is, the title shows the first mark', () => {
  const article = {title: 'T', isPopular: true, inMain: true, wasNotification: true, hasPoll: true};
  const marks = [article, {...article, hasPoll: false}, {title: 'T', inMain: true}, {title: 'T'}];
  expect(marks.map(injectHeaderIcon)).toEqual(['❓ T', '⚡ T', '🔥 T', 'T']);
});

test('reactions are also taken from related articles', () => {
  const articles = [
    {id: 1, reactions: {like: 1}, related: [{id: 2, reactions: {fire: 3}}]},
    {id: 3, reactions: {}},
  ];
  expect(reactionsPicker(articles as unknown as NewsItem[])).toEqual({1: {like: 1}, 2: {fire: 3}});
});
