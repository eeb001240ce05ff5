/*
 * Checks when the meme screen asks for a second page after page 1 has replaced a longer list. The
 * slider is mocked to hand its onRest to the test, which plays the swipe by calling it; the real
 * store takes the memes, and a spy on its dispatch collects the requests.
 */
import {act} from '@testing-library/react-native';
import {draw} from '#/components/forTests';
import {tellRequestEnd} from '#/store/core/requestEnds';
import {memesRequestAction, memesSuccessAction} from '#/store/slices/memes';
import {store} from '#/store/store';
import type {MemeItem} from '#/types/memes';
import type {ScreenProps} from '#/types/navigation';
import {MemeScreen} from './MemeScreen';

/**
 * Jest lets a mock factory refer to an outer variable only if its name begins with "mock". It is
 * assigned when the slider renders, so a call before draw() would do nothing.
 */
let mockRest = (_index: number) => {};
jest.mock('./MemeSlider', () => ({
  MemeSlider: ({onRest}: {onRest: typeof mockRest}) => {
    mockRest = onRest;
    return null;
  },
}));
jest.mock('#/store/hooks/useSlidIn', () => ({useSlidIn: () => true}));
jest.mock('#/components/useScreenView', () => ({useScreenView: () => {}}));
jest.mock('#/components/header/Header', () => ({Header: () => null}));

type Request = ReturnType<typeof memesRequestAction>;

// Columns: the case, the index rested on, the length of the new page 1, the pages requested. Page
// 2 is due when the index is at least the length minus 2: 11 >= 3 and 0 >= 0 ask for it, 2 >= 3
// doesn't.
test.each<[string, number, number, number[]]>([
  ['swiped to the end before the newest ones came, in a shorter list', 11, 5, [1, 2]],
  ['finds only two memes', 0, 2, [1, 2]],
  ['stands in the middle', 2, 5, [1]],
])('who %s, gets the pages that are needed to go on', (_, place, count, pages) => {
  jest.useFakeTimers();
  const memes = (length: number) => Array.from({length}, (_none, id) => ({id: id + 1}) as MemeItem);
  // The twelve memes of an earlier visit have to be there before drawing, or there would be no
  // index 11 to rest on.
  store.dispatch(memesSuccessAction({memes: memes(12), page: 2, more: false}));
  const sent = jest.spyOn(store, 'dispatch');
  const requests = () =>
    sent.mock.calls.flatMap(([action]) => (action.type === 'MEMES_REQUEST' ? [action as Request] : []));

  draw(<MemeScreen {...({navigation: {}} as ScreenProps<'MemeScreen'>)} />);
  act(() => mockRest(place));
  act(() => {
    store.dispatch(memesSuccessAction({memes: memes(count), page: 1, more: true}));
    tellRequestEnd(requests()[0], 'accepted');
  });
  expect(requests().map(({memes_data}) => memes_data.page)).toEqual(pages);
  sent.mockRestore();
  jest.useRealTimers();
});
