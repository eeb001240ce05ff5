/*
 * Runs the offline download hook against the real store and checks when it starts by itself. Only
 * the download call is mocked, so what starts it is the store's state passing through the hook's
 * own effects.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {newsLatestSuccessAction} from '#/store/slices/news';
import {proSetOfflineAction} from '#/store/slices/pro';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {useOfflineDownload} from './useOfflineDownload';

// The mock resolves without calling doneCallback, so a started download stays 'running' for the
// rest of the test.
jest.mock('#/utils/files/offlineArticles', () => ({
  ...jest.requireActual('#/utils/files/offlineArticles'),
  downloadOfflineNews: jest.fn(() => Promise.resolve()),
}));

const wrapper = ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

test('whoever chooses that articles are saved by themselves has it done with the next news, and once', async () => {
  const listed = (...articles: number[]) => newsLatestSuccessAction({0: {rubricId: 0, articles}});
  const change = (action: {type: string}) =>
    act(async () => {
      // The hook starts in a timer of 0 ms; waiting 10 ms inside act lets that timer fire before
      // the next step.
      store.dispatch(action);
      await utils.asyncDelay(10);
    });
  store.dispatch({type: 'ONLINE'});
  store.dispatch(listed(1));
  renderHook(useOfflineDownload, {wrapper});
  await change(proSetOfflineAction({enabled: true, type: 'load_auto'}));
  await change(listed(1));
  expect(utils.downloadOfflineNews).not.toHaveBeenCalled();
  await change(listed(1, 2));
  await change(listed(1, 2, 3));
  expect(utils.downloadOfflineNews).toHaveBeenCalledTimes(1);
});
