/*
 * Carries out the changes of the news settings: each function reads the stored value, works out
 * the new one, dispatches it and, except for the order of the tabs, reports it. The choosing
 * functions receive a function instead of a finished list and leave the rules to languagesAfter
 * and hiddenTabsAfter; a null from these ends the change before anything is stored or reported.
 */
import isEqual from 'fast-deep-equal';
import {settingsNewsParamsAction, settingsNotifParamsAction} from '#/store/slices/app';
import {store} from '#/store/store';
import type {NewsTab} from '#/types/news';
import {utils} from '#/utils';
import {hiddenTabsAfter, languagesAfter} from './newsSettings';

// Each change starts from what is stored at that moment: fetched settings may have come since the screen was drawn.

const report = (Subgroup: string, Item: string, Value: string | boolean) =>
  utils.eventReporter({analyticsEvent: 'ChangeSettings', data: {Group: 'News', Subgroup, Item, Value}});

export function togglePictures() {
  const value = !store.getState().app.news_params.no_pictures;
  store.dispatch(settingsNewsParamsAction({field: 'no_pictures', value}));
  report('Appearance', 'Dispalay news without pictures', value);
}

/** The news are asked for in the new languages when the settings close. */
export function chooseLanguages(choose: (stored: string[]) => string[]) {
  const params = store.getState().app.notif_params;
  const stored = params.languages ?? [];
  const change = languagesAfter(stored, choose(stored));
  if (!change) return;
  // The other notification parameters are sent along, as this action takes the record and not a
  // single field.
  store.dispatch(settingsNotifParamsAction({...params, languages: change.value}));
  // Picking all starts from at least one language, so with five supported ones, going from one to
  // all changes four.
  const isAll = change.changed.length === utils.getSupportedLangs().length - 1;
  report('Languages', change.Item, isAll ? 'all' : utils.langCode2Name(change.changed[0] ?? ''));
}

export function chooseHiddenTabs(choose: (stored: number[]) => number[], tabCount: number) {
  const stored = store.getState().app.news_params.excluded_tabs;
  const change = hiddenTabsAfter(stored, choose(stored));
  if (!change) return;
  store.dispatch(settingsNewsParamsAction({field: 'excluded_tabs', value: change.value}));
  const isAll = change.changed.length === tabCount - 2;
  report('Tabs', change.Item, isAll ? 'all' : utils.rubricIds2Name(change.changed, true).toLowerCase());
}

export function orderTabs(tabs: NewsTab[]) {
  const value = tabs.map(({key}) => key);
  // A tab dropped where it was taken from leaves the order equal, and nothing is dispatched.
  if (isEqual(value, store.getState().app.news_params.tab_order)) return;
  store.dispatch(settingsNewsParamsAction({field: 'tab_order', value}));
}
