// Days are written "YYYY-MM-DD", and months are counted from year 0 on, so that both can be compared and stepped.

export type CalendarDay = {date: string; day: number; isDisabled: boolean; isToday: boolean};

const DAY = /^(\d{4})-(\d{2})-(\d{2})$/;
const twoDigits = (n: number) => String(n).padStart(2, '0');

const daysIn = (month: number) => new Date(Math.floor(month / 12), (month % 12) + 1, 0).getDate();

/** The parts of a day's text; null when there is no such day. */
export function parseDay(text = '') {
  const [, year, month, day] = (DAY.exec(text) ?? []).map(Number);
  if (!month || month > 12) return null;
  const count = year * 12 + month - 1;
  return day >= 1 && day <= daysIn(count) ? {month: count, day} : null;
}

export const dayText = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

export const monthOf = (date: Date) => date.getFullYear() * 12 + date.getMonth();

/** "03.2024" */
export const monthTitle = (month: number) => `${twoDigits((month % 12) + 1)}.${Math.floor(month / 12)}`;

/** The month in weeks that begin on Monday; null stands for the days of its neighbours. */
export function weeksOf(month: number, {today, minDate = ''}: {today: string; minDate?: string}) {
  const first = new Date(Math.floor(month / 12), month % 12, 1);
  const before = (first.getDay() + 6) % 7;
  const weeks = Math.ceil((before + daysIn(month)) / 7);
  return Array.from({length: weeks}, (_week, week) =>
    Array.from({length: 7}, (_day, weekday): CalendarDay | null => {
      const day = week * 7 + weekday - before + 1;
      if (day < 1 || day > daysIn(month)) return null;
      const date = dayText(new Date(first.getFullYear(), first.getMonth(), day));
      return {date, day, isDisabled: date < minDate, isToday: date === today};
    }),
  );
}

/** The unix time in seconds of a local day and time, on days with a clock change too. */
export function secondsAt(date: string, hour = 0, minute = 0) {
  const [year, month, day] = date.split('-').map(Number);
  return new Date(year, month - 1, day, hour, minute).getTime() / 1000;
}
