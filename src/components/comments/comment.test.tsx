/*
 * Draws comment cards and the reaction sheet with the real store, and checks what users see and
 * which requests reach the test server. Dialogs aren't drawn: listeners registered once for the
 * file hand their requests to mocks. The store is shared by all tests, so reactions are set anew
 * before each one, while signing in, the moderator flag and the blacklist are undone by those who
 * set them.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {waitFor} from '#/forTests';
import {draw} from '#/components/forTests';
import {answerRequests} from '#/shell/overlays/openDialog';
import {appReducerSetParam} from '#/store/slices/app';
import {reactionsByCommentSetAction, setUserCommentReactionsAction} from '#/store/slices/interactions';
import {selvarReducerSetParam} from '#/store/slices/selvar';
import {userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import type {CommentItem} from '#/types/comments';
import {utils} from '#/utils';
import {withServer} from '#/workers/forTests';
import {Comment} from './Comment';
import {CommentReactionSheet} from './CommentReactionSheet';

const server = withServer();
const newsData = {id: 3, link: 'https://cointimes.example/3'};
const DAY = 86_400;

/**
 * The age is in seconds before now, a minute unless given. Author 2 is somebody else; the tests of
 * a signed-in user take author 1 for the user.
 */
const written = (id: number, age = 60, more: Partial<CommentItem> = {}): CommentItem => ({
  id,
  date: utils.currentSeconds() - age,
  content: 'Fees matter.',
  author: {id: 2, nickname: 'Boris'},
  ...more,
});
const own = written(5, 60, {author: {id: 1, nickname: 'Ada'}});

const askToSignIn = jest.fn();
const openPicker = jest.fn();
answerRequests('login_benefit', ({key}) => askToSignIn(key));
answerRequests('comment_react', ({value}) => openPicker(value));

/**
 * A reaction's address ends in a slash, so its last four pieces include an empty one: 5,
 * reactions, like and nothing join to "5/reactions/like/".
 */
const asked = () =>
  server.asked('/reaction').map(({method, url}) => `${method} ${url.split('/').slice(-4).join('/')}`);
/**
 * Article and post comments have separate fetching flags, and both must be down. Otherwise
 * requests could be compared too early, or run on into the next test.
 */
const isSettled = () =>
  waitFor(() => {
    const {interactions, selvar} = store.getState();
    expect(interactions.comment_reaction_fetching || selvar.selvar_comment_reaction_fetching).toBe(false);
  });
const setModerator = (value: boolean) => store.dispatch(appReducerSetParam({key: 'is_moderator', value}));

// Comment 5 starts with two loves as an article's comment and one wow as a post's; other ids have
// no reactions. clearAllMocks forgets calls but leaves the listeners above in place.
beforeEach(() => {
  jest.clearAllMocks();
  server.served.calls.length = 0;
  store.dispatch(reactionsByCommentSetAction({values: {5: {love: 2}}}));
  store.dispatch(setUserCommentReactionsAction({}));
  store.dispatch(selvarReducerSetParam({key: 'selvar_reactions_by_comments', value: {5: {wow: 1}}}));
});

test('a guest is asked to sign in, by a tap and by a hold', () => {
  draw(<Comment item={written(5)} newsData={newsData} />);
  fireEvent.press(screen.getByLabelText(/^React/));
  fireEvent(screen.getByLabelText(/^React/), 'longPress');
  expect(askToSignIn.mock.calls).toEqual([['comments'], ['comments']]);
  expect(openPicker).not.toHaveBeenCalled();
});

describe('a user', () => {
  beforeAll(() => server.signIn());
  afterAll(() => server.signOut());

  // Article comments are asked for under "reactions", those of posts under "reaction". A tap adds
  // a like or takes the own reaction back; the picker opens instead for the own comment, for one a
  // day old, and for moderators on articles.
  test.each([
    ['a new comment', written(5), {}, ['POST 5/reactions/like/']],
    ['one with an own reaction', written(5), {own: 'love'}, ['DELETE 5/reactions/love/']],
    ['the own comment', own, {}, 'picker'],
    ['a comment of yesterday', written(5, DAY), {}, 'picker'],
    ['a comment, as a moderator', written(5), {moderator: true}, 'picker'],
    [
      'a post’s comment, as a moderator',
      written(5),
      {moderator: true, selvar: true},
      ['POST 5/reaction/like/'],
    ],
  ])('taps the reactions of %s', async (_, comment, given: Record<string, unknown>, expected) => {
    if (given.own) store.dispatch(setUserCommentReactionsAction({5: String(given.own)}));
    setModerator(Boolean(given.moderator));
    draw(<Comment item={comment} newsData={newsData} selvar={Boolean(given.selvar)} />);
    fireEvent.press(screen.getByLabelText(/^React/));
    await isSettled();
    // Folds both outcomes into one value: the word if the picker was opened, otherwise the list of
    // requests.
    expect(openPicker.mock.calls.length ? 'picker' : asked()).toEqual(expected);
    setModerator(false);
  });

  // The sheet is drawn before the kinds of reactions are in the store, so the dispatch redraws it
  // and needs act. close draws the same sheet again with isVisible off, as an owner would after
  // hideModal.
  const choose = (comment: CommentItem, selvar = false) => {
    const hideModal = jest.fn();
    const sheet = (isVisible: boolean) => (
      <CommentReactionSheet {...{comment, newsData, selvar, isVisible, hideModal}} />
    );
    const {redraw} = draw(sheet(true));
    const commentReactions = ['like', 'love', 'wow'].map(code => ({code, icon: ''}));
    act(
      () => void store.dispatch(appReducerSetParam({key: 'init_response_data', value: {commentReactions}})),
    );
    return {hideModal, close: () => redraw(sheet(false))};
  };
  const chip = (name: RegExp | string) => screen.getByRole('radio', {name});

  // The last two columns are the requests and whether the sheet asks to be closed. Neither the own
  // comment nor yesterday's sends anything, but only yesterday's leaves the sheet open.
  test.each([
    ['another kind', written(5), false, ['POST 5/reactions/wow/'], true],
    ['the own one, which takes it back', written(5), false, ['DELETE 5/reactions/love/'], true],
    ['one for a post’s comment', written(5), true, ['POST 5/reaction/wow/'], true],
    ['one for the own comment', own, false, [], true],
    ['one for a comment of yesterday', written(5, DAY), false, [], false],
  ])('chooses %s', async (name, comment, selvar, expected, closes) => {
    store.dispatch(setUserCommentReactionsAction({5: 'love'}));
    const {hideModal} = choose(comment, selvar);
    // Names carry the count, hence "Love, 2". Wow is matched by its beginning because only the
    // post's comment has one already.
    fireEvent.press(chip(name.startsWith('the own one') ? 'Love, 2' : /^Wow/));
    // hideModal may come some time after the press, so it's counted after this wait; inside act,
    // the state changes of that time are applied as well.
    await act(() => utils.asyncDelay(300));
    expect(hideModal).toHaveBeenCalledTimes(closes ? 1 : 0);
    await isSettled();
    expect(asked()).toEqual(expected);
  });

  // The first press unfolds the chip, the second raises its mark from 0 to 1. Nothing is sent
  // until the sheet is hidden, and the body then holds just the kind that was touched: wow, not
  // the two loves.
  test('sets the counts as a moderator, and sends them at the end', async () => {
    setModerator(true);
    const {close} = choose(written(5));
    fireEvent.press(screen.getByLabelText('Wow'));
    fireEvent.press(screen.getByLabelText('Wow, +1'));
    expect(asked()).toEqual([]);
    close();
    await waitFor(() => expect(server.asked('moderating')[0]?.body).toEqual({reactions: {wow: 1}}));
    setModerator(false);
  });
});

describe('a card', () => {
  // Gives null instead of throwing, so it can also tell that the text is covered.
  const text = () => screen.queryByText(/Fees/);
  // Author 2 wrote nearly all comments here; left on the blacklist, they would be covered in the
  // following tests.
  afterEach(() => void store.dispatch(userReducerSetParam({key: 'user_blacklist', value: []})));

  test('covers what a blocked user wrote; what was uncovered stays so when its row has shown another', () => {
    act(() => void store.dispatch(userReducerSetParam({key: 'user_blacklist', value: [2]})));
    const card = (id: number) => <Comment item={written(id)} newsData={newsData} />;
    const {redraw} = draw(card(11));
    expect(text()).toBeNull();
    fireEvent.press(screen.getByText('Show'));
    expect(text()).toBeTruthy();
    // The same card gets another comment, as a recycled row of a list does. Comment 12 must not
    // inherit the uncovered state of 11, and 11 must find it again.
    redraw(card(12));
    expect(text()).toBeNull();
    redraw(card(11));
    expect(text()).toBeTruthy();
  });

  // A day is counted as 24 hours back: one minute less still shows the bare time, the full 86,400
  // seconds bring the date.
  test.each([
    ['today', DAY - 60, {}, /^\d\d:\d\d$/],
    ['yesterday', DAY, {}, /20\d\d.* \d+:\d\d [AP]M$/],
    ['today, and changed', 60, {edited: true}, /^\d\d:\d\d Changed$/],
  ])('tells when a comment was written: %s', (_, age, more, expected) => {
    draw(<Comment item={written(5, age, more)} newsData={newsData} />);
    expect(screen.getByText(expected)).toBeTruthy();
  });

  test.each([
    ['its text', {content: 'Really?'}, ['| @Ada', 'Really?']],
    ['that it was deleted', {content: 'Really?', deleted: true}, ['| @Ada', 'Comment has been deleted.']],
    ['nothing when it is empty', {content: ''}, []],
  ])('quotes of the answered comment %s', (_, answered, quote) => {
    const toComment = {id: 4, author: {id: 1, nickname: 'Ada'}, ...answered};
    draw(<Comment item={written(5, 60, {toComment})} newsData={newsData} />);
    const shown = screen.queryAllByText(/@Ada|Really|deleted/).map(({props}) => String(props.children));
    expect(shown.map(text => text.replace(/[^ -~]/g, ''))).toEqual(quote);
  });

  // Both texts open with a Latin word, so a direction taken from the first letter would be wrong.
  test('runs from right to left in Arabic, also after a Latin name', () => {
    const toComment = {id: 4, author: {id: 1, nickname: 'Ada'}, content: 'Ethereum أفضل'};
    draw(<Comment item={written(5, 60, {content: 'Bitcoin سيرتفع', toComment})} newsData={newsData} />);
    for (const name of [/Bitcoin/, /Ethereum/])
      expect(screen.getByText(name)).toHaveStyle({writingDirection: 'rtl'});
  });

  // Both comments are a day old; only 5 has reactions. Its label counts the two loves and not the
  // wow kept for posts.
  test('of an old comment has no reaction button unless there are reactions', () => {
    const {redraw} = draw(<Comment item={written(6, DAY)} newsData={newsData} />);
    expect(screen.queryByLabelText(/^React/)).toBeNull();
    redraw(<Comment item={written(5, DAY)} newsData={newsData} />);
    expect(screen.getByLabelText('React, 2')).toBeTruthy();
  });
});
