import {useEffect, useEffectEvent} from 'react';
import {utils} from '#/utils';

/** Reports to the analytics, once, when the screen closes, how long it was open. */
export function useWholeView(properties: Record<string, string>) {
  const report = useEffectEvent((ViewInterval: number) =>
    utils.eventReporter({
      analyticsEvent: 'ScreenView',
      data: {...properties, Language: utils.getLang(), ViewInterval},
    }),
  );
  useEffect(() => {
    const since = Date.now();
    return () => report(Date.now() - since);
  }, []);
}
