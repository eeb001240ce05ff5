import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {utils} from '#/utils';

type Properties = Record<string, string | number | boolean>;

/** Reports to the analytics how long a screen was looked at, each time it loses the focus. */
export function useScreenView(properties: Properties) {
  const isFocused = useIsFocused();
  const report = useEffectEvent((ViewInterval: number) =>
    utils.eventReporter({
      analyticsEvent: 'ScreenView',
      data: {Language: utils.getLang(), ...properties, ViewInterval},
    }),
  );
  useEffect(() => {
    if (!isFocused) return;
    const since = Date.now();
    return () => report(Date.now() - since);
  }, [isFocused]);
}
