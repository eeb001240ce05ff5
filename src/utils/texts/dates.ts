import dayjs from 'dayjs';
import ar from 'dayjs/locale/ar';
import de from 'dayjs/locale/de';
import es from 'dayjs/locale/es';
import ru from 'dayjs/locale/ru';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import type {TextKey} from '#/translations';

dayjs.extend(localizedFormat);

// Used by name: a release leaves out modules that nothing is taken from.
const locales: Record<string, ILocale | undefined> = {ar, de, es, ru};

const MINUTES_IN_DAY = 24 * 60;
const MINUTES_IN_YEAR = 365 * MINUTES_IN_DAY;

/** Month names and long dates follow this language from now on; one without a date locale changes nothing. */
export const setDateLocale = (languageCode: string) => {
  const code = languageCode.toLowerCase();
  dayjs.locale(locales[code] ?? code);
};

export const currentSeconds = () => Math.floor(Date.now() / 1000);

/** Minutes, with their fraction, since a time in unix seconds. */
export const timeFrom = (seconds: number) => (currentSeconds() - seconds) / 60;

type Age = {translation: TextKey | null; value: string};

/** How old something is: minutes and hours with their unit, later the date itself. */
export function time2String(minutes: number, seconds: number): Age {
  if (minutes < 60) {
    // The device's clock may be behind the server's.
    const value = String(Math.max(0, Math.round(minutes)));
    return {translation: 'date.converted.count.minutes', value};
  }
  if (minutes < MINUTES_IN_DAY)
    return {translation: 'date.converted.count.hours', value: String(Math.floor(minutes / 60))};
  const format = minutes > MINUTES_IN_YEAR ? 'll' : 'DD MMM HH:mm';
  return {translation: null, value: dayjs.unix(seconds).format(format)};
}

export const timeOfDay = (seconds: number) => dayjs.unix(seconds).format('HH:mm');

/** A day and its time, in the words of the language. */
export const longDate = (seconds: number) => dayjs.unix(seconds).format('LLL');

/** The day alone. */
export const longDay = (seconds: number) => dayjs.unix(seconds).format('LL');

const twoDigits = (n: number) => String(n).padStart(2, '0');

/** Seconds since midnight as "HH:mm", without a date, so that days with a clock change read right too. */
export function stamp2time<T>(seconds: T): T | string {
  if (typeof seconds !== 'number') return seconds;
  const minutes = Math.floor(seconds / 60);
  return `${twoDigits(Math.floor(minutes / 60) % 24)}:${twoDigits(minutes % 60)}`;
}

/** The time moved by the device's offset from UTC; without one, the current time. All in seconds. */
export const getOffsetTimestamp = (seconds?: number) =>
  seconds ? seconds - new Date().getTimezoneOffset() * 60 : currentSeconds();
