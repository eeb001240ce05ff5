import {act, screen} from '@testing-library/react-native';
import {draw} from '#/components/forTests';
import {QVText} from '#/components/text/QVText';
import {tellRequestEnd, type RequestEnd} from '#/store/requestEnds';
import {selvarAuthorsSuccessAction} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {SelvarAuthor} from '#/types/selvar';
import {useSuggestions} from './useSuggestions';

const Shown = ({begun}: {begun: string}) =>
  useSuggestions(begun).rows.map(({tag}) => <QVText key={tag.id}>{tag.value}</QVText>);

test('suggestions belong to what is typed now', () => {
  jest.useFakeTimers();
  const dispatch = jest.spyOn(store, 'dispatch');
  const searches = () =>
    dispatch.mock.calls.flatMap(([action]) => ('selvar_authors_data' in action ? action : []));
  const end = (at: number, how: RequestEnd, ...names: string[]) =>
    act(() => {
      const items = names.map((nickname, id) => ({id, nickname}) as SelvarAuthor);
      store.dispatch(selvarAuthorsSuccessAction({items}));
      tellRequestEnd(searches()[at]!, how);
    });
  const {redraw, unmount} = draw(<Shown begun="@an" />);
  const type = (begun: string) => {
    redraw(<Shown begun={begun} />);
    act(() => void jest.advanceTimersByTime(199));
  };
  const pause = () => act(() => void jest.advanceTimersByTime(1));
  const shown = () => screen.queryAllByText(/@/).map(({children}) => children.join());

  pause();
  type('@ann');
  type('@anna');
  expect(searches()).toEqual([]);
  pause();
  type('@annab');
  end(0, 'accepted', 'anna');
  expect(shown()).toEqual([]);
  pause();
  end(1, 'accepted', 'annabel');
  expect(shown()).toEqual(['@annabel']);
  // Too short to be searched, and then a search that fails: both leave what is there.
  type('@an');
  type('@ann');
  pause();
  end(2, 'refused', 'nobody');
  expect(shown()).toEqual(['@annabel']);
  expect(searches().map(search => search.selvar_authors_data)).toMatchObject([
    {query: 'anna'},
    {query: 'annab'},
    {query: 'ann'},
  ]);
  unmount();
  expect(store.getState().selvar.selvar_authors_payload).toEqual({});
  jest.useRealTimers();
  dispatch.mockRestore();
});
