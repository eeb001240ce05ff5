import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {dictionary} from '../../server/data/dictionary';
import {translations} from './index';

const {RU, ...others} = translations;
const russian: Record<string, string> = RU;
const tables = {
  ...others,
  ...Object.fromEntries(Object.entries(dictionary).map(([code, table]) => [`the server's ${code}`, table])),
};

/** What the code puts something else in place of, and what it draws in its own way. */
const marksOf = (text: string) => (text.match(/\[\w+\]|<\/?[bg]>/g) ?? []).sort().join();

// Texts that do without an address, or with more than the Russian one.
const free = ['user.changePassTooltip', 'farming.sharing', 'interactions.tooFrequent'];

test.each(Object.entries(tables))(
  'every text of %s has words and the marks of the Russian one',
  (_, table) => {
    const wrong = Object.entries(table).filter(
      ([key, text]) => !text.trim() || (!free.includes(key) && marksOf(text) !== marksOf(russian[key] ?? '')),
    );
    expect(wrong).toEqual([]);
  },
);

const names =
  /Quorvin|Trevano|Selvar|CoinMarketCap|Market Cap\b|Dominance|ChatGPT|Google|Apple|Dropbox|iCloud/g;

test.each([['RU', RU], ...Object.entries(tables)])(
  'every text of %s keeps the names as they are',
  (_, table) => {
    const english: Record<string, string> = {...dictionary.en, ...others.EN};
    const wrong = Object.entries(table).filter(([key, text]) =>
      english[key]?.match(names)?.some(name => !text.includes(name)),
    );
    expect(wrong).toEqual([]);
  },
);

test('the tables hold 823 and 534 texts in one order', () => {
  const keys = Object.keys(RU);
  expect(keys).toHaveLength(823);
  for (const table of Object.values(others)) {
    expect(Object.keys(table)).toHaveLength(534);
    expect(Object.keys(table)).toEqual(keys.filter(key => key in table));
  }
});

// Names in the form of keys that are none: the server's problem codes and a text variant of its own.
const serverCode = /^(error\.\w+|newspreview\.access\.auth)$/;

// The compiler checks the keys of direct look-ups; this finds those in plain texts and behind casts, too.
test('every key that the code names has a text', () => {
  const families = new Set(Object.keys(RU).map(key => key.split('.')[0]));
  const source = join(__dirname, '..');
  const unknown = readdirSync(source, {recursive: true, encoding: 'utf8'})
    .filter(file => /(?<!\.test)\.tsx?$/.test(file) && !file.startsWith('translations'))
    .flatMap(file => readFileSync(join(source, file), 'utf8').match(/(?<=(['"`]))\w+(\.\w+)+(?=\1)/g) ?? [])
    .filter(key => families.has(key.split('.')[0]) && !serverCode.test(key))
    .filter(key => !(key in RU || `${key}.plural` in RU || key in dictionary.ru));
  expect(unknown).toEqual([]);
});
