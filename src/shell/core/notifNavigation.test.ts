/*
 * Checks which actions a tapped push turns into, and in which order. Each case passes a payload
 * and a full state to notifNavigation and compares the returned list; nothing is dispatched. The
 * states are built on one another: with consent, then with a user, then with that user's platform
 * already started.
 */
import {store} from '#/store/store';
import {notifNavigation} from './notifNavigation';

const initial = store.getState();
/**
 * Without consent the result is empty whatever the push, so all cases but the one about consent
 * build on this state.
 */
const usual = {...initial, app: {...initial.app, agreed: true}};
const ada = {...usual, user: {...usual.user, auth_payload: {id: 1}}} as typeof usual;
/**
 * The payload counts as filled because it has a key, even though its tags are empty, so no init
 * request is expected.
 */
const adaReading = {...ada, selvar: {...ada.selvar, selvar_init_payload: {tags: []}}} as typeof usual;

const screen = (screen_data: object) => expect.objectContaining({type: 'APP_GOTO_SCREEN', screen_data});
const read = (id: number) =>
  expect.objectContaining({type: 'NOTIFS_READ_REQUEST', notifs_read_data: {type: 'read', id}});
/**
 * A push carries no symbol, so it is always expected empty, and so is a name that is missing.
 */
const coin = (id: number, name: string) =>
  screen({screen: 'CoinInfoScreen', params: {item: {id, name, symbol: ''}}});
/**
 * The id is expected as a number in both places, also when the push brings it as the text '7'.
 */
const article = (id: number, toComments: boolean) =>
  screen({screen: 'ReadNewsScreen', params: {NotifyMarker: true, item: {id}, article_id: id, toComments}});
const tab = (name: string, activateTab: number) =>
  screen({screen: 'MainTabs', params: {screen: name}, activateTab});
const post = screen({screen: 'SelvarReadPostScreen', params: {toComments: true, item: {id: 5}}});
/**
 * The entry id is a text here, but the report must carry the number 17.
 */
const solana = {type: 'coin', v4: '{"coinId":4,"coinName":"Solana"}', notificationCenterId: '17'};

// prettier-ignore
test.each([
  ['a coin, then the report', solana, usual, [coin(4, 'Solana'), read(17)]],
  ['a coin without a name, from a push without an entry', {type: 'coin', v4: '{"coinId":259}'}, usual, [coin(259, '')]],
  ['no coin without its id', {...solana, v4: '{}'}, usual, []],
  ['the market, after the report', {type: 'global', notificationCenterId: 17}, usual, [read(17), tab('Market', 2)]],
  ['the portfolio, without a usable entry', {type: 'trevano', notificationCenterId: 'x'}, usual, [tab('Portfolio', 3)]],
  ['an article', {type: 'article', articleId: '7', notificationCenterId: 17}, usual, [article(7, false)]],
  ['an article at its comments', {type: 'comment', articleId: 7, commentArticleId: '9'}, usual, [article(7, true)]],
  ['no article without its id', {type: 'article'}, usual, []],
  ['a post, after its platform', {type: 'selvar_comment', postId: '5'}, ada, [expect.objectContaining({type: 'SELVAR_INIT_REQUEST'}), post]],
  ['a post on the running platform', {type: 'selvar_comment', postId: 5}, adaReading, [post]],
  ['no post to a guest', {type: 'selvar_comment', postId: 5}, usual, []],
  ['nothing for other types', {type: 'personal', notificationCenterId: 17}, usual, []],
  ['nothing for unreadable data, whatever the type', {type: 'article', articleId: 7, v4: '{'}, usual, []],
  ['nothing before the consent', solana, initial, []],
  ['nothing over a dialog', solana, {...usual, modals: {...usual.modals, any_modal_active: true}}, []],
])('a tapped push opens %s', (_, push, state, expected) => {
  // Lists are compared in order, so a report on the wrong side of the navigation fails too.
  expect(notifNavigation(push, state)).toEqual(expected);
});
