/*
 * Tests the comment field through its labels, against the real store and with a mocked onSend.
 * Each test starts signed in as user 1, types and presses Send; where a request is involved, the
 * test itself decides how it ends by calling the second argument that onSend received. The cases
 * cover new comments, edits, and a guest who signs in.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {draw} from '#/components/forTests';
import {OnScreenPosMeasurer} from '#/components/reactions/OnScreenPosMeasurer';
import {answerRequests} from '#/shell/overlays/openDialog';
import type {RequestEnd} from '#/store/core/requestEnds';
import {userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import type {CommentItem} from '#/types/comments';
import {CommentInput, type CommentInputProps} from './CommentInput';

// Stands in for the flying points and draws nothing; whether it was called tells if points were
// earned.
jest.mock('#/components/reactions/OnScreenPosMeasurer', () => ({OnScreenPosMeasurer: jest.fn(() => null)}));

const onSend = jest.fn<void, Parameters<CommentInputProps['onSend']>>();
const askToSignIn = jest.fn();
answerRequests('login_benefit', ({key}) => askToSignIn(key));
const sign = (value: object) => store.dispatch(userReducerSetParam({key: 'auth_payload', value}));

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations, so the mocked measurer goes on
  // returning null.
  jest.clearAllMocks();
  sign({id: 1});
});

const field = () => screen.getByLabelText('Your comment');
const write = (text: string) => fireEvent(field(), 'change', {nativeEvent: {text}});
const send = () => fireEvent.press(screen.getByLabelText('Send'));
/**
 * Needs act, because the callback sets state in the mounted field.
 */
const end = (how: RequestEnd) => act(() => onSend.mock.lastCall![1](how));

const edited = {id: 7, content: 'Old text'} as CommentItem;

test.each<[string, Partial<CommentInputProps>, RequestEnd, string, boolean]>([
  ['an accepted comment leaves the box and earns points', {}, 'accepted', '', true],
  ['one on a post earns none', {selvar: true}, 'accepted', '', false],
  ['a refused comment stays', {}, 'refused', 'Hello', false],
])('%s', (_, props, how, left, earns) => {
  draw(<CommentInput {...props} onSend={onSend} />);
  write('Hello');
  send();
  // The second press falls while the first request is on its way and must be dropped, hence the
  // single 'Hello' expected below.
  send();
  expect(onSend.mock.calls.map(([text]) => text)).toEqual(['Hello']);
  end(how);
  expect(field()).toHaveProp('value', left);
  expect(jest.mocked(OnScreenPosMeasurer).mock.calls.length > 0).toBe(earns);
});

test('an edit is sent at once, without a loader', () => {
  const onEdit = jest.fn();
  draw(<CommentInput editItem={edited} onSend={onSend} onEdit={onEdit} />);
  expect(field()).toHaveProp('value', 'Old text');
  write('New text');
  send();
  expect(onEdit.mock.calls).toEqual([['New text']]);
  expect(screen.getByLabelText('Send')).not.toBeBusy();
});

test('a guest is asked to sign in and keeps the text, which leaves with the user', () => {
  sign({});
  draw(<CommentInput onSend={onSend} />);
  write('Hello');
  send();
  expect(askToSignIn).toHaveBeenCalledWith('comments');
  expect(onSend).not.toHaveBeenCalled();
  act(() => void sign({id: 1}));
  expect(field()).toHaveProp('value', 'Hello');
  // Going from guest to user 1 kept the text; going from user 1 to user 2 must empty it, so that
  // nobody finds another user's draft.
  act(() => void sign({id: 2}));
  expect(field()).toHaveProp('value', '');
});
