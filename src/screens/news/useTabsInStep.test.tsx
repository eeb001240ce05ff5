/*
 * Checks that a stored tab key unknown to the first list of tabs survives mounting and is turned
 * to once the list contains it.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {FEED, LATEST_TAB} from '#/constants/newsLists';
import {appNewsTabSetAction} from '#/store/slices/app';
import {store} from '#/store/store';
import type {NewsTab} from '#/types/news';
import {useTabsInStep} from './useTabsInStep';

const wrapper = ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
const tabs = [FEED, LATEST_TAB].map(key => ({key}) as NewsTab);

test('a stored tab that is missing at the start stays stored, and opens when it comes', () => {
  // Stored before the hook mounts, so key 7 is the starting state and not a change to follow.
  store.dispatch(appNewsTabSetAction(7));
  const pager = {current: {goToPage: jest.fn()}};
  const {rerender} = renderHook(({now}: {now: NewsTab[]}) => useTabsInStep(now, pager, 0), {
    initialProps: {now: tabs},
    wrapper,
  });
  expect(pager.current.goToPage).not.toHaveBeenCalled();
  expect(store.getState().app.news_tab_key).toBe(7);
  // The count goes from 2 to 3, which wakes the hook; key 7 stands at index 2.
  act(() => rerender({now: [...tabs, {key: 7} as NewsTab]}));
  expect(pager.current.goToPage).toHaveBeenCalledWith(2);
});
