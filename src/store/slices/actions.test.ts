import * as app from './app';
import * as common from './common';
import * as news from './news';
import * as trevano from './trevano';
import * as user from './user';

type State = Record<string, unknown>;
type Reducer = (state: State | undefined, action: {type: string}) => State;
type Creator = (value: unknown) => {type: string};

// The compiler ties a handler to its action, but it can't see that a kind of request lacks its handlers, or that two
// share their flags.
test.each([
  ['app', app.AppReducer, app],
  ['common', common.CommonReducer, common],
  ['news', news.NewsReducer, news],
  ['trevano', trevano.TrevanoReducer, trevano],
  ['user', user.UserReducer, user],
] as unknown as [string, Reducer, Record<string, Creator>][])(
  'the slice %s handles each of its actions, and each request raises a flag of its own',
  (_, reducer, exported) => {
    // A sort is stored only when there is a portfolio that it belongs to.
    const state: State = {...reducer(undefined, {type: ''}), folio_active_id: 1};
    const creators = Object.entries(exported).filter(([name]) => /^[a-z]/.test(name));
    const unhandled = creators.filter(([, create]) => reducer(state, create([])) === state);
    expect(unhandled).toEqual([]);

    const requests = creators.filter(([name]) => name.endsWith('RequestAction'));
    const raised = requests.map(([, create]) => {
      const asked = reducer(state, create([]));
      return Object.keys(asked).filter(field => field.endsWith('_fetching') && asked[field] !== state[field]);
    });
    expect(raised.every(flags => flags.length === 1)).toBe(true);
    expect(new Set(raised.flat()).size).toBe(requests.length);
  },
);
