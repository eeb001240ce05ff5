/*
 * Checks the pure helpers behind the search options: which chips the parameters give, what is left
 * when a chip is closed, which periods are accepted and what a closed sheet reports. The cases
 * spread their changes over the default parameters, so each names only what matters to it.
 */
import {AppConstants} from '#/constants/AppConstants';
import {chipsOf, reportsOf, withDate, type GroupType} from './searchParams';

/**
 * A date and time without a zone is read as local time. `dateText` formats in local time too, so
 * the expected days hold in whatever zone the tests run.
 */
const day = (date: string) => new Date(`${date}T00:00:00`).getTime() / 1000;
const [first, second] = [day('2026-03-01'), day('2026-03-02')];
const empty = AppConstants.selvarSearchParams;
/**
 * The index serves as the id: 1 is Trading, 2 is Analysis, and 9 lies beyond the end and so has no
 * name.
 */
const names = ['', 'Trading', 'Analysis'];
const texts = {lang: (key: string) => key, specName: (id: number) => names[id]};

test.each([
  ['a first day alone', 'params', {start_date: first}, ['01.03.2026 - ']],
  ['a last day alone', 'params', {end_date: second}, [' - 02.03.2026']],
  ['no day', 'params', {has_video: true}, ['selvar.search.video']],
  [
    'fields of work by their names; unknown ones are hidden',
    'specs',
    {specs: [1, 9, 2]},
    ['Analysis', 'Trading'],
  ],
  ['a post type that is no longer offered', 'post_types', {post_types: [7, 1]}, ['selvar.postType.free']],
] as [string, GroupType, object, string[]][])('%s', (_, type, params, expected) =>
  expect(chipsOf(type, {...empty, ...params}, texts).map(({text}) => text)).toEqual(expected),
);

// Chips are sorted by text, so Analysis, id 2, comes first. Closing it turns [1, 9, 2] into [1,
// 9]: the hidden 9 stays among the parameters although no chip shows it.
test('a closed chip takes away what it names, and nothing else', () => {
  const [analysis] = chipsOf('specs', {...empty, specs: [1, 9, 2]}, texts);
  expect(analysis!.without).toEqual({specs: [1, 9]});
  const [video, period] = chipsOf('params', {...empty, has_video: true, start_date: first}, texts);
  expect(video!.without).toEqual({has_video: false});
  expect(period!.without).toEqual({start_date: null, end_date: null});
});

// Only a start later than the end is refused, so a period of a single day passes. A refusal
// returns the old dates, with null for the end that was not set.
test.each([
  ['the same day twice', {start_date: first, end_date: null}, 'end_date', first, [first, first]],
  ['an end before the start', {start_date: second, end_date: null}, 'end_date', first, [second, null]],
  ['a start after the end', {start_date: null, end_date: first}, 'start_date', second, [null, first]],
] as const)('%s', (_, dates, end, picked, expected) => {
  const {start_date, end_date} = withDate(dates, end, picked);
  expect([start_date, end_date]).toEqual(expected);
});

test('the reports of a closed sheet name the video and the period', () => {
  const values = (params: object) => reportsOf('params', {...empty, ...params}).map(({Value}) => Value);
  expect(values({has_video: true, start_date: first, end_date: second})).toEqual([
    'with video',
    'both dates',
  ]);
  expect(values({end_date: second})).toEqual(['date end']);
  expect(values({})).toEqual([]);
});
