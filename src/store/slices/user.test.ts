/*
 * Checks what the user slice does beyond moving flags: cutting down kept answers, signing in and
 * out, and cleaning up. Sequences of actions are folded over the initial state, which an action of
 * no known type yields.
 */
import type {KeptAnswer} from '#/types/user';
import * as user from './user';

const initial = user.UserReducer(undefined, {type: ''});
const run = (...actions: {type: string}[]) => actions.reduce(user.UserReducer, initial);
const signedIn = user.authSuccessAction({id: 1, nickname: 'ann'});

test('an answer is kept without the request, which held the password', () => {
  const answer = {ok: true, status: 200, problem: null, data: {a: 1}, config: {data: 'secret'}} as KeptAnswer;
  const answered = [
    user.registrationSuccessAction(answer),
    user.recoveryErrorAction(answer),
    user.passwordErrorAction(answer),
    user.passwordChangeSuccessAction(answer),
  ];
  const state = run(...answered);
  // Searching the whole state as text also finds a secret that is nested deep in some field.
  expect(JSON.stringify(state)).not.toContain('secret');
  expect(state.recovery_payload).toMatchObject({data: {a: 1}});
});

// Each case gives a title, the actions to run and the part of the state to compare; fields it
// doesn't list aren't looked at.
test.each([
  ['a sign-out', [signedIn, user.logoutSuccessAction()], {auth_payload: {}, auth_error: {}}],
  ['a refused sign-out', [signedIn, user.logoutErrorAction()], {auth_payload: {id: 1, nickname: 'ann'}}],
  [
    'a new try clears the error',
    [user.authErrorAction({code: 'x'}), user.authRequestAction({} as never)],
    {auth_error: false},
  ],
  [
    'cleaning up keeps the user alone',
    [signedIn, user.userReducerSetParam({key: 'user_blacklist', value: [4]}), user.cleanUserReducerAction()],
    {auth_payload: {id: 1, nickname: 'ann'}, user_blacklist: []},
  ],
])('%s', (_, actions, expected) => {
  expect(run(...actions)).toMatchObject(expected);
});
