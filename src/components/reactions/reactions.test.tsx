/*
 * Checks the reaction button, the comment count in the row, the ranking of reactions and the
 * points for taps, mostly through the one real store and a served set of answers. Article 7 starts
 * each test with two loves, while other state in the store lasts from one test to the next. Taps
 * go through the drawn button, and the results are read from the screen, the store and the
 * requests that were sent.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {waitFor} from '#/forTests';
import {draw} from '#/components/forTests';
import {answerRequests} from '#/shell/overlays/openDialog';
import {commentsByArticleSetAction, reactionsByArticleSetAction} from '#/store/slices/interactions';
import {store} from '#/store/store';
import type {ReactionSummary} from '#/types/comments';
import {withServer} from '#/workers/forTests';
import {NewsInteractRow} from './NewsInteractRow';
import {hasEarnedPoints, noteTap} from './pointsForTaps';
import {ReactButton} from './ReactButton';
import {topReactions} from './topReactions';

const server = withServer();
const button = () => screen.getByLabelText(/^React/);
/**
 * The urls end in a slash, so the last piece of the split is empty and the code of the reaction is
 * the one before it.
 */
const asked = () => server.asked('/reactions/').map(({method, url}) => `${method} ${url.split('/').at(-2)}`);
const given = (counts: ReactionSummary) => reactionsByArticleSetAction({values: {7: counts}});

const askToSignIn = jest.fn();
answerRequests('login_benefit', ({key}) => askToSignIn(key));
beforeEach(() => {
  askToSignIn.mockClear();
  // Emptied in place, so that whoever holds this array goes on with the same one.
  server.served.calls.length = 0;
  store.dispatch(given({love: 2}));
});

test('a guest is asked to sign in, by a tap and by a hold', () => {
  const onReact = jest.fn();
  draw(<ReactButton articleId={7} onReact={onReact} />);
  fireEvent.press(button());
  fireEvent(button(), 'longPress');
  expect(askToSignIn.mock.calls).toEqual([['reactions'], ['reactions']]);
  expect(onReact).not.toHaveBeenCalled();
  expect(asked()).toEqual([]);
});

describe('a user', () => {
  // Signed in for this block alone; the tests outside it run as a guest.
  beforeAll(() => server.signIn());
  afterAll(() => server.signOut());
  const isSettled = () => waitFor(() => expect(store.getState().interactions.reaction_fetching).toBe(false));

  test('sees a like as soon as the server has it, and can take it back then', async () => {
    draw(<ReactButton articleId={7} />);
    fireEvent.press(button());
    // This tap comes before the answer to the first one and must send nothing: the test ends with
    // one POST and one DELETE.
    fireEvent.press(button());
    expect(screen.getByText('2')).toBeTruthy();
    await waitFor(() => expect(screen.getByText('3')).toBeTruthy());

    fireEvent.press(button());
    await waitFor(() => expect(screen.getByText('2')).toBeTruthy());
    expect(store.getState().interactions.user_reactions).not.toHaveProperty('7');
    expect(asked()).toEqual(['POST like', 'DELETE like']);
  });

  test('sees no other counts when the server refuses', async () => {
    server.served.next({path: '/reactions/', status: 500});
    draw(<ReactButton articleId={7} />);
    fireEvent.press(button());
    // Without this wait the check below would pass on the count from before the answer.
    await isSettled();
    expect(screen.getByText('2')).toBeTruthy();
  });

  test('likes posts too, but not the own ones', async () => {
    const {redraw} = draw(<ReactButton selvar authorIsSelf articleId={7} />);
    fireEvent.press(button());
    redraw(<ReactButton selvar articleId={7} />);
    fireEvent.press(button());
    // It is 1 and not 3, because the two loves of article 7 don't count for the post with the same
    // id.
    await waitFor(() => expect(screen.getByText('1')).toBeTruthy());
    expect(server.asked('posts/7/reaction/like/')).toHaveLength(1);
  });

  test('gets the choice of reactions by a hold', () => {
    const onReact = jest.fn();
    draw(<ReactButton articleId={7} onReact={onReact} />);
    fireEvent(button(), 'longPress');
    expect(onReact).toHaveBeenCalledTimes(1);
    expect(asked()).toEqual([]);
  });
});

test('the known number of comments counts more than the one that came with the article', () => {
  draw(<NewsInteractRow articleId={7} commentCount={5} />);
  expect(screen.getByLabelText('Comments, 5')).toBeTruthy();
  // A stored 0 must win over the 5, so only a missing count may fall back to the prop.
  act(() => void store.dispatch(commentsByArticleSetAction({values: {7: 0}})));
  expect(screen.queryByLabelText(/^Comments/)).toBeNull();
});

// With 5, 5, 1, 1 the sort keeps equals in their order, and the cut after three drops `sad`.
test.each<[ReactionSummary, string[]]>([
  [{like: 5, love: 5, wow: 1, sad: 1}, ['like', 'love', 'wow']],
  [{like: 1, love: 7}, ['love', 'like']],
  [{like: 0, love: 2, wow: 0}, ['love']],
])('of %p the most frequent are %p', (counts, expected) => expect(topReactions(counts)).toEqual(expected));

// The like must have risen above 1 in less than ten seconds: 9 earns, exactly 10 doesn't.
test.each([
  ['article', 9, {like: 2}, true],
  ['article', 10, {like: 2}, false],
  ['article', 9, {like: 0}, false],
  ['post', 9, {like: 2}, false],
] as const)('a tap on an %s earns points %i seconds later: %p %p', (kind, seconds, now, expected) => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(1_000_000);
  noteTap({kind, id: 8});
  clock.mockReturnValue(1_000_000 + seconds * 1000);
  expect(hasEarnedPoints({kind, id: 8}, {like: 1}, now)).toBe(expected);
  clock.mockRestore();
});
