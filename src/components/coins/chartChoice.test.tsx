/*
 * Runs `useChartChoice` on the real store and taps the period already chosen, which must call
 * `ask` once after a failure and otherwise not at all.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {store} from '#/store/store';
import {useChartChoice} from './chartChoice';

const inApp = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>;

test.each([
  ['asks again for a chart that has failed', true, 1],
  ['does nothing for one that is there', false, 0],
])('the chosen period, tapped again, %s', (_, hasFailed, times) => {
  const ask = jest.fn();
  const {result} = renderHook(() => useChartChoice({hasFailed, ask}), {wrapper: inApp});
  // The period is read from the hook itself, so the test holds whichever one the store starts
  // with.
  act(() => result.current.onChangePeriod(result.current.chartSettings.period));
  expect(ask).toHaveBeenCalledTimes(times);
});
