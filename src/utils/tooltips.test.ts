/*
 * Checks in which states of the app a tooltip may show, and what is dispatched once a target has
 * been measured. Both parts use the real store with one of its methods spied on; each case
 * restores the method at its end.
 */
import {windowSize} from '#/platform/device';
import {store} from '#/store/store';
import {cacheLayoutDimensions, tooltipDisplayConditions} from './tooltips';

const folio = (coins: number) => ({
  folio_coins: Object.fromEntries(Array.from({length: coins}, (_, index) => [index, {}])),
});

test.each([
  ['NewsSliderTooltip', {news_tab_key: -5000}, true],
  ['NewsSliderTooltip', {news_tab_key: 0}, false],
  ['NewsSrcTooltip', {news_tab_key: -1000}, true],
  ['FolioCreateTooltip', {folio_all: []}, true],
  ['FolioCreateTooltip', {folio_all: [folio(0)]}, false],
  ['FolioAddCoinTooltip', {folio_all: [folio(0)]}, true],
  ['FolioCoinDragTooltip', {folio_all: [folio(0)]}, false],
  ['FolioCoinDragTooltip', {folio_all: [folio(5)]}, true],
  ['FolioCoinDragTooltip', {folio_all: [folio(6)]}, false],
  ['FolioCoinDragTooltip', {folio_all: [folio(1), folio(1)]}, false],
  ['LangChangeTooltip', {}, true],
])('%s with %j: %p', (name, app, expected) => {
  const state = store.getState();
  // Only the app fields named in the case differ from the real state.
  const getState = jest
    .spyOn(store, 'getState')
    .mockReturnValue({...state, app: {...state.app, ...app}} as never);
  expect(tooltipDisplayConditions(name)).toBe(expected);
  getState.mockRestore();
});

test.each([
  ['stands on the screen', [0, 0, 40, 40, -3, 100], {pageX: 0, pageY: 100}],
  ['stands above it', [0, 0, 40, 40, 10, -1], undefined],
  ['stands below it', [0, 0, 40, 40, 10, windowSize().height + 1], undefined],
  ['has no size yet', [0, 0, undefined, undefined, 10, 10], undefined],
])('a target that %s', async (_, measured, expected) => {
  const dispatch = jest.spyOn(store, 'dispatch');
  // The stub reports at once, in the order of React Native's measure: x, y, width, height, pageX,
  // pageY.
  cacheLayoutDimensions(
    {measure: (report: (...sizes: unknown[]) => void) => report(...measured)} as never,
    'T',
  );
  await new Promise(resolve => setTimeout(resolve, 50));
  const [action] = dispatch.mock.calls.map(([each]) => each as {type: string});
  // Without its outer braces, the expected text can be found inside a larger object. The measured
  // pageX of -3 is expected as 0.
  if (expected) expect(JSON.stringify(action)).toContain(JSON.stringify(expected).slice(1, -1));
  else expect(action).toBeUndefined();
  dispatch.mockRestore();
});
