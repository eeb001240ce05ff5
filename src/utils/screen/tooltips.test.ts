/*
 * Runs the tooltip code against the app's real store: which tooltips suit a state, what box
 * cacheLayoutDimensions reports for a target, and when the hints of a screen come due. State goes
 * in through dispatched actions and comes out through selectors or getState(). The store is not
 * reset between tests, so what one leaves there is still there for the next.
 */
import type {View} from 'react-native';
import {FEED, LATEST_TAB} from '#/constants/newsLists';
import {windowSize} from '#/platform/device/device';
import {selectors} from '#/store/selectors';
import {appReducerMassImport, setTooltipSeenAction} from '#/store/slices/app';
import {navRouteSetAction} from '#/store/slices/nav';
import {store} from '#/store/store';
import type {Folio} from '#/types/folio';
import {isTooltipSeen, tooltipDisplayConditions} from '../storeNow';
import {cacheLayoutDimensions} from './tooltips';

// Runs the step at once, so the box is in the store by the time cacheLayoutDimensions returns and
// the tests need not wait.
jest.mock('#/platform/drawing/afterTransition', () => ({afterTransition: (step: () => void) => step()}));

const folio = (coins: number) =>
  ({folio_coins: Object.fromEntries(Array.from({length: coins}, (_, id) => [id + 1, {}]))}) as Folio;

const names = [
  'NewsSliderTooltip',
  'NewsSrcTooltip',
  'FolioCreateTooltip',
  'FolioAddCoinTooltip',
  'FolioCoinDragTooltip',
];
// The expected lists keep the order of names, since filter does. The drag hint has an upper limit:
// it suits 5 coins and no longer 6.
test.each([
  ['latest news, no portfolio', LATEST_TAB, [], ['NewsSliderTooltip', 'FolioCreateTooltip']],
  ['the own feed, an empty portfolio', FEED, [folio(0)], ['NewsSrcTooltip', 'FolioAddCoinTooltip']],
  ['5 coins', 0, [folio(5)], ['FolioAddCoinTooltip', 'FolioCoinDragTooltip']],
  ['6 coins', 0, [folio(6)], ['FolioAddCoinTooltip']],
  ['two portfolios', 0, [folio(1), folio(1)], ['FolioAddCoinTooltip']],
])('what suits %s', (_, news_tab_key, folio_all, suitable) => {
  store.dispatch(appReducerMassImport({news_tab_key, folio_all}));
  expect(names.filter(tooltipDisplayConditions)).toEqual(suitable);
  expect(tooltipDisplayConditions('LangChangeTooltip')).toBe(true);
});

const {height: bottom, width: page} = windowSize();
// The last column is the reported pageX, or null when nothing may reach the store. Each target is
// 30 wide: at -4 its middle is at 11, still on page 0, so -4 is raised to 0. A pageY equal to the
// screen's height still counts as on the screen.
test.each<[string, number, number, number | null]>([
  ['on the screen', 8, 20, 8],
  ['that begins left of it', -4, 0, 0],
  ['at its end', 0, bottom, 0],
  ['two pages further', 2 * page + 8, 20, 8],
  ['above it', 0, -10, null],
  ['below it', 0, bottom + 1, null],
  ['without a place', NaN, 0, null],
])('a target %s', (name, pageX, pageY, reported) => {
  const view = {
    measure: (tell: (...box: number[]) => void) => tell(1, 2, 30, 40, pageX, pageY),
  } as unknown as View;
  cacheLayoutDimensions(view, name);
  expect(store.getState().tooltips.tooltips_dimensions[name]).toEqual(
    reported === null ? undefined : {x: 1, y: 2, width: 30, height: 40, pageX: reported, pageY},
  );
});

// A null view returns before anything is measured, which must not mark the tooltip as seen.
test('a tooltip is seen once it was dismissed', () => {
  cacheLayoutDimensions(null, 'NewsSrcTooltip');
  expect(isTooltipSeen('NewsSrcTooltip')).toBe(false);
  store.dispatch(setTooltipSeenAction(['NewsSrcTooltip']));
  expect(isTooltipSeen('NewsSrcTooltip')).toBe(true);
});

test('the hints of a screen are due together: once all are measured, and until all are seen', () => {
  const due = () => selectors.dueHints(store.getState());
  const measure = (name: string) =>
    cacheLayoutDimensions(
      {measure: (tell: (...box: number[]) => void) => tell(1, 2, 30, 40, 8, 20)} as unknown as View,
      name,
    );
  store.dispatch(navRouteSetAction('Settings'));
  measure('LangChangeTooltip');
  expect(due()).toEqual([]);
  measure('LayoutSettingsTooltip');
  expect(due()).toEqual(['LangChangeTooltip', 'LayoutSettingsTooltip']);
  store.dispatch(setTooltipSeenAction(['LangChangeTooltip']));
  expect(due()).toHaveLength(2);
  store.dispatch(setTooltipSeenAction(['LayoutSettingsTooltip']));
  expect(due()).toEqual([]);
  store.dispatch(navRouteSetAction('MemeScreen'));
  expect(due()).toEqual([]);
});
