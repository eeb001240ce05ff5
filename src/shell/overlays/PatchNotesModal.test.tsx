/*
 * Checks who gets the note about the changed calculation: a portfolio that existed on arrival at
 * the tab counts, one added afterwards does not. The note needs a text, so one is put into the
 * translations first.
 */
import {act} from '@testing-library/react-native';
import {draw} from '#/components/forTests';
import {modalLayer} from '#/components/frames/openFrames';
import {appReducerSetParam, appStartedSetAction, folioAllSetAction} from '#/store/slices/app';
import {navRouteSetAction} from '#/store/slices/nav';
import {store} from '#/store/store';
import {translations} from '#/translations';
import type {Folio} from '#/types/folio';
import {PatchNotesModal} from './PatchNotesModal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// In English it comes from the server.
Object.assign(translations.EN, {'patchNotes.folio': 'Sales now lower the balance.'});

const folio = {id: 'A', name: 'First', folio_coins: {}} as Folio;

test.each([
  ['had a portfolio when he came to the tab', [folio], true],
  ['makes his first one right after coming there', [], false],
])('who %s is told that they are counted in another way: %s', (_, before, isTold) => {
  // Two starts, because the note is held back up to a count of one. The store outlives each case,
  // so the seen flag is reset as well.
  store.dispatch(appStartedSetAction(2));
  store.dispatch(appReducerSetParam({key: 'folio_patch_note_seen', value: false}));
  store.dispatch(folioAllSetAction(before));
  store.dispatch(navRouteSetAction('Portfolio'));
  draw(<PatchNotesModal />);
  act(() => void store.dispatch(folioAllSetAction([folio])));
  // Well past the delay of 500 ms.
  act(() => jest.advanceTimersByTime(1000));
  expect(modalLayer.frames().some(({isOpen}) => isOpen)).toBe(isTold);
});
