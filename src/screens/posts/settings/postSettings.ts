import isEqual from 'fast-deep-equal';
import {appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';
import type {SelvarParams} from '#/types/settings';
import {utils} from '#/utils';

// Each change starts from what is stored at that moment: fetched settings may have come since the screen was drawn.

const stored = () => store.getState().app.selvar_params;
const change = (changed: Partial<SelvarParams>) =>
  store.dispatch(appReducerSetParam({key: 'selvar_params', value: {...stored(), ...changed}}));

export function togglePictures() {
  const no_pictures = !stored()?.no_pictures;
  change({no_pictures});
  utils.eventReporter({
    analyticsEvent: 'ChangeSettings',
    data: {
      Group: 'Selvar',
      Subgroup: 'Appearance',
      Item: 'Dispalay posts without pictures',
      Value: no_pictures,
    },
  });
}

export function orderTabs(tabs: {key: number}[]) {
  const tab_order = tabs.map(({key}) => key);
  if (!isEqual(tab_order, stored()?.tab_order)) change({tab_order});
}
