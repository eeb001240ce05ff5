/*
 * Checks when the question for a rating appears, and that an announcement goes before it. The real
 * store is used together with both dialogs, as their turn depends on what they share; only the
 * page view is replaced. Each test prepares the store, draws the dialogs outside the news and then
 * opens the tab.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {draw} from '#/components/forTests';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {appReducerSetParam} from '#/store/slices/app';
import {announcementSuccessAction} from '#/store/slices/common';
import {navRouteSetAction} from '#/store/slices/nav';
import {store} from '#/store/store';
import type {Announcement} from '#/types/init';
import {AnnouncementPopup} from './AnnouncementPopup';
import {RatePrompt} from './RatePrompt';

// The announcement's page needs a phone.
jest.mock('#/platform/drawing/pageView', () => ({PageView: () => null}));

/**
 * Not a mere look: it moves the fake clock on by 100 ms first, so that a question put off by a
 * timer has time to appear.
 */
function isAsking() {
  act(() => jest.advanceTimersByTime(100));
  return screen.queryByText('Do you like Quorvin?') !== null;
}
const open = (route: 'News' | 'Market') => act(() => void store.dispatch(navRouteSetAction(route)));

/**
 * Sets the count of starts before drawing, so the prompt never sees an older one. The additional
 * dialog is there for the case in which something else is already open.
 */
function newsAfter(starts: number, isDialogOpen = false) {
  store.dispatch(appReducerSetParam({key: 'agreed', value: true}));
  store.dispatch(appReducerSetParam({key: 'app_start_counter', value: starts}));
  draw(
    <>
      <ModalWrapper isVisible={isDialogOpen}>
        <Text>Another dialog</Text>
      </ModalWrapper>
      <AnnouncementPopup />
      <RatePrompt />
    </>,
  );
}

beforeEach(() => jest.useFakeTimers());
// The store outlives a test, so the route and the announcement are put back; otherwise the next
// test would begin within the news.
afterEach(() => {
  jest.useRealTimers();
  store.dispatch(navRouteSetAction('Market'));
  store.dispatch(announcementSuccessAction(null));
});

// The two sides of the limit: 14 starts are too few, 15 are enough. Even then nothing is asked
// until the news are open.
test.each([
  [14, false],
  [15, true],
])('after %s starts the news ask for a rating: %s', (starts, expected) => {
  newsAfter(starts);
  expect(isAsking()).toBe(false);
  open('News');
  expect(isAsking()).toBe(expected);
});

test.each([
  ['in front', false],
  ['in front of another dialog', true],
])('an announcement comes first, and the question right after it, %s', (_, isDialogOpen) => {
  newsAfter(15, isDialogOpen);
  // Each case has its own id because seen ids stay in the store between the tests, and a repeated
  // one would count as seen.
  const announcement = {id: isDialogOpen ? 7 : 8, html: '<p>News</p>'} as Announcement;
  act(() => void store.dispatch(announcementSuccessAction(announcement)));
  open('News');
  expect(isAsking()).toBe(false);
  fireEvent.press(screen.getByText('Close'));
  // The tab isn't opened again in between: closing the announcement must be enough to bring the
  // question.
  expect(isAsking()).toBe(true);
});
