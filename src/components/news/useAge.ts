import {useSyncExternalStore} from 'react';
import {useApp} from '#/components/useApp';
import {utils} from '#/utils';

const MINUTE = 60_000;

const watchers = new Set<() => void>();
let clock: ReturnType<typeof setInterval> | undefined;

/** One clock for all ages on the screen; it stands still while nothing shows one. */
function eachMinute(onMinute: () => void) {
  watchers.add(onMinute);
  clock ??= setInterval(() => watchers.forEach(tell => tell()), MINUTE);
  return () => {
    watchers.delete(onMinute);
    if (watchers.size) return;
    clearInterval(clock);
    clock = undefined;
  };
}

/** How old a publication is, in words that stay true while they are shown. */
export function useAge(publication: number) {
  const {lang} = useApp();
  return useSyncExternalStore(eachMinute, () => {
    if (!Number(publication)) return '';
    const {value, translation} = utils.time2String(utils.timeFrom(publication), publication);
    return translation ? `${value} ${lang(translation)}` : value;
  });
}
