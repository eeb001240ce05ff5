import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {utils} from '#/utils';

type Properties = Record<string, string | number | boolean>;

/**
 * Reports to the analytics how long a screen was looked at, each time it loses the focus; one with several pages tells the
 * shown one as its `Category`, and each page is reported when it is left.
 */
export function useScreenView(properties: Properties) {
  const isFocused = useIsFocused();
  const {Category} = properties;
  const report = useEffectEvent((left: typeof Category, ViewInterval: number) =>
    utils.eventReporter({
      analyticsEvent: 'ScreenView',
      data: {
        Language: utils.getLang(),
        ...properties,
        ...(left !== undefined && {Category: left}),
        ViewInterval,
      },
    }),
  );
  useEffect(() => {
    if (!isFocused) return;
    const since = Date.now();
    return () => report(Category, Date.now() - since);
  }, [isFocused, Category]);
}
