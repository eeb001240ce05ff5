/*
 * Checks that suggestions wait for a pause in typing, outlast slow or failed searches, and are
 * emptied between two tags. Answers are put straight into the real store, and the end of a request
 * is told by hand, so a test decides which search is answered and when.
 */
import {act, screen} from '@testing-library/react-native';
import {draw} from '#/components/forTests';
import {QVText} from '#/components/text/QVText';
import {tellRequestEnd, type RequestEnd} from '#/store/core/requestEnds';
import {selvarAuthorsSuccessAction} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {SelvarAuthor} from '#/types/selvar';
import type {Typing} from './blocks/blockEditor';
import {PostEditorSuggestions} from './PostEditorSuggestions';
import {useSuggestions} from './useSuggestions';

const Shown = ({begun}: {begun: string}) =>
  useSuggestions(begun).rows.map(({tag}) => <QVText key={tag.id}>{tag.value}</QVText>);

const find = (...names: string[]) =>
  store.dispatch(
    selvarAuthorsSuccessAction({items: names.map((nickname, id): SelvarAuthor => ({id, nickname}))}),
  );

test('suggestions are what the last search that was answered has found', () => {
  jest.useFakeTimers();
  const dispatch = jest.spyOn(store, 'dispatch');
  // Picks the author searches out of what was dispatched, in the order of sending: end(0, …) ends
  // the first one.
  const searches = () =>
    dispatch.mock.calls.flatMap(([action]) => ('selvar_authors_data' in action ? action : []));
  const end = (at: number, how: RequestEnd, ...names: string[]) =>
    act(() => {
      if (how === 'accepted') find(...names);
      tellRequestEnd(searches()[at]!, how);
    });
  const {redraw} = draw(<Shown begun="@an" />);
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
  expect(shown()).toEqual(['@anna']);
  pause();
  end(1, 'accepted', 'annabel');
  expect(shown()).toEqual(['@annabel']);
  // Too short to be searched, and then a search that fails: both leave what is there.
  type('@an');
  type('@ann');
  pause();
  end(2, 'refused');
  expect(shown()).toEqual(['@annabel']);
  expect(searches().map(search => search.selvar_authors_data)).toMatchObject([
    {query: 'anna'},
    {query: 'annab'},
    {query: 'ann'},
  ]);
  jest.useRealTimers();
  dispatch.mockRestore();
});

test('no tag begins with what was found for another one', () => {
  const typing = {before: '@ann', block: {measure() {}}} as unknown as Typing;
  const {redraw, unmount} = draw(<PostEditorSuggestions typing={null} onClose={() => {}} />);
  // Opening, closing and unmounting: before each step the store is filled again, and each must
  // leave it empty.
  const steps = [
    () => redraw(<PostEditorSuggestions typing={typing} onClose={() => {}} />),
    () => redraw(<PostEditorSuggestions typing={null} onClose={() => {}} />),
    unmount,
  ];
  for (const step of steps) {
    act(() => void find('anna'));
    step();
    expect(store.getState().selvar.selvar_authors_payload).toEqual({});
  }
});
