/*
 * Measures the time between showing a tab and leaving it, by a switch or by unmounting, and sends
 * it as a screen view.
 */
import {useEffect, useEffectEvent} from 'react';
import {utils} from '#/utils';
import {searchForms, searchTabs, type SearchTab} from './searchForms';
import type {useSelvarSearch} from './useSelvarSearch';

/** Reports to the analytics how long each tab was looked at, when it is left. */
export function useSearchViews({
  form,
  tab,
  hasSearched,
  hasRows,
}: Pick<ReturnType<typeof useSelvarSearch>, 'form' | 'tab' | 'hasSearched' | 'hasRows'>) {
  // `left` is passed in because the event reads the latest render, where `tab` is already the next
  // one. A form with its own name omits tab and results.
  const report = useEffectEvent((left: SearchTab, ViewInterval: number) => {
    const {report: name} = searchForms[form ?? 'everything'];
    const search = {
      Name: 'Selvar Search',
      Tab: searchTabs[left].report,
      Results: hasSearched ? String(hasRows) : 'none',
    };
    utils.eventReporter({
      analyticsEvent: 'ScreenView',
      data: {Language: utils.getLang(), ...(name ? {Name: name} : search), ViewInterval},
    });
  });
  useEffect(() => {
    const since = Date.now();
    return () => report(tab, Date.now() - since);
  }, [tab]);
}
