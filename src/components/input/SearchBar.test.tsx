/*
 * Checks both timers of the search bar with a fake clock: the pause before a search and the delay
 * before the keyboard goes away. Redrawing with another value stands for typing, since the owner
 * holds the text.
 */
import {act} from '@testing-library/react-native';
import {TextInput} from 'react-native';
import {draw} from '../forTests';
import {SearchBar} from './SearchBar';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('it searches once after a pause, for each text of three letters or more that is new', () => {
  const onSearch = jest.fn();
  const bar = (value: string) => <SearchBar value={value} debounce={500} onSearch={onSearch} />;
  const {redraw, unmount} = draw(bar('bitc'));
  const searchesAfter = (texts: string[]) => {
    onSearch.mockClear();
    for (const text of texts) {
      redraw(bar(text));
      wait(300);
    }
    wait(300);
    return onSearch.mock.calls.length;
  };
  expect(searchesAfter(['bitc'])).toBe(0);
  // The steps of 300 ms stay below the pause of 500, so each new text cancels the timer before it;
  // the last one gets 600 ms and searches.
  expect(searchesAfter(['bitco', 'bitcoi', 'bitcoin'])).toBe(1);
  expect(searchesAfter(['litcoin'])).toBe(1);
  expect(searchesAfter(['li'])).toBe(0);
  // This text is long enough to start a timer, which unmounting has to cancel.
  redraw(bar('lite'));
  unmount();
  wait(600);
  expect(onSearch).not.toHaveBeenCalled();
});

test.each([
  ['goes away after a search that found something', true, 1],
  ['stays after one that found nothing', false, 0],
])('the keyboard %s', (_, hasResults, hidden) => {
  const bar = (searchFetching: boolean) => <SearchBar value="bitcoin" {...{searchFetching, hasResults}} />;
  const {redraw} = draw(bar(true));
  const blur = jest.spyOn(TextInput.prototype, 'blur');
  // The spy sits on the shared prototype, so calls from the row before could still be counted.
  blur.mockClear();
  redraw(bar(false));
  wait(1400);
  expect(blur).not.toHaveBeenCalled();
  wait(200);
  expect(blur).toHaveBeenCalledTimes(hidden);
});
