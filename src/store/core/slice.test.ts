import {action, idle, reducer, requestKind, setter, signal} from './slice';

const listSuccessAction = action('LIST_SUCCESS', 'list_payload')<number[]>();
const listFailureAction = signal('LIST_FAILURE');
const sortSetAction = action('SORT_SET', 'sort')<'up' | 'down'>();

const initialState = {
  ...idle('list', null),
  list_payload: [] as number[],
  ...idle('send'),
  sort: 'up' as 'up' | 'down',
};
type State = typeof initialState;
const kind = requestKind<State>();
const set = setter<State>();

const lists = reducer(initialState, {
  ...kind(listSuccessAction, 'list', {failure: 'FAILURE', calm: null, missing: []}),
  ...kind('SEND', 'send'),
  ...set(sortSetAction),
});

test.each([
  ['a request', {type: 'LIST_REQUEST'}, {list_fetching: true, list_error: null}],
  ['a success', listSuccessAction([1]), {list_fetching: false, list_error: null, list_payload: [1]}],
  [
    'a success without data',
    {type: 'LIST_SUCCESS'},
    {list_fetching: false, list_error: null, list_payload: []},
  ],
  ['a failure', listFailureAction(), {list_fetching: false, list_error: true, list_payload: [7]}],
  ['a setter', sortSetAction('down'), {sort: 'down', list_fetching: true}],
])('%s sets its own fields', (_, done, fields) => {
  const running = {...initialState, list_fetching: true, list_error: true, list_payload: [7]};
  expect(lists(running, done)).toEqual({...running, ...fields});
});

test('a success stores nothing that the slice has no field for', () => {
  expect(lists(undefined, {type: 'SEND_SUCCESS', send_payload: 1} as {type: string})).toEqual(initialState);
});

// Each of these lines must not compile; the compiler reports the ones that do.
export const mistakes = () => [
  // @ts-expect-error a stem without flags in the record
  kind('LIST', 'lits'),
  // @ts-expect-error the success carries a payload that the record has no field for
  kind(action('LIST_SUCCESS', 'lits_payload')<number[]>(), 'list'),
  // @ts-expect-error it carries one of another type
  kind(action('LIST_SUCCESS', 'list_payload')<string[]>(), 'list'),
  // @ts-expect-error it carries nothing, so the record's payload would be lost
  kind(signal('LIST_SUCCESS'), 'list'),
  // @ts-expect-error the action carries a field that the record lacks
  set(action('SORT_SET', 'srot')<'up'>()),
  // @ts-expect-error a value of another type than the field's
  set(action('SORT_SET', 'sort')<number>()),
  reducer(initialState, {
    // @ts-expect-error a misspelt field
    SORT_SET: (state, {sort}: ReturnType<typeof sortSetAction>) => ({...state, srot: sort}),
  }),
  reducer(initialState, {
    // @ts-expect-error a misspelt action type
    SROT_SET: (state, {sort}: ReturnType<typeof sortSetAction>) => ({...state, sort}),
  }),
];
