/*
 * Checks how edits of the own profile are compared with the stored record, turned into a request
 * body, merged with a newer record and reported. Everything works on plain objects, without a
 * store or a request. Most forms are built with `editedFrom` and then overridden in single parts,
 * so an expected difference comes from the override alone.
 */
import type {AuthPayload} from '#/types/user';
import {editedFrom, follow, hasChanged, updateBody, withoutBase, type Edited} from './ownProfile';
import {saveReports} from './profileReports';

const record: AuthPayload = {
  image: 'https://example.com/a.png',
  about: 'Trader',
  socialLink: {socTwitter: 'ada'},
  specializations: {base: 3, additional: [1]},
  favoriteCoin: {id: 1, symbol: 'BTC'},
};
/**
 * Networks that the record lacks stand here as empty strings, the way `editedFrom` fills them in.
 */
const socials = {socLinkedIn: '', socTwitter: 'ada', socDiscord: '', socYoutube: '', socTelegram: ''};

// The last column is the whole body, so a part that wasn't changed must not turn up in it.
// Removing something is sent as an empty value instead of being left out: no main field is `base:
// 0`, no coin is `favoriteCoin: 0`.
test.each<[string, Partial<Edited>, object]>([
  ['nothing', {}, {}],
  ['a new picture', {image: 'data:image/png;base64,AA'}, {image: 'data:image/png;base64,AA'}],
  ['the about text cleared', {aboutMe: ''}, {about: ''}],
  [
    'another link',
    {socials: {...socials, socDiscord: 'ada1'}},
    {socialLink: {...socials, socDiscord: 'ada1'}},
  ],
  ['a link cleared', {socials: {...socials, socTwitter: ''}}, {socialLink: {...socials, socTwitter: ''}}],
  ['no main field of work', {mainSpecs: []}, {specializations: {base: 0, additional: [1]}}],
  ['further ones', {secondarySpecs: [1, 2]}, {specializations: {base: 3, additional: [1, 2]}}],
  ['another coin', {favCoin: {id: 5, symbol: 'SOL'}}, {favoriteCoin: 5}],
  ['the coin removed', {favCoin: null}, {favoriteCoin: 0}],
])('what is sent after %s', (_, changes, body) => {
  // A row with any override must count as changed, so its value has to differ from `record`.
  const edited = {...editedFrom(record), ...changes};
  expect(updateBody(edited, record)).toEqual(body);
  expect(hasChanged(edited, record)).toBe(Object.keys(changes).length > 0);
});

test.each([
  [' ada ', 'ada'],
  ['https://www.network.example/in/ada', 'ada'],
  ['Network.example/in/ada', 'ada'],
  ['https://example.com/ada', 'https://example.com/ada'],
])('of the link "%s" "%s" is kept', (typed, kept) => {
  expect(withoutBase(typed, 'https://network.example/in/')).toBe(kept);
});

test('a record without any of them has nothing to save', () => {
  // A coin without an id equals no coin, and an empty list of main fields equals the stored `[0]`,
  // as both are read as 0.
  expect(hasChanged(editedFrom({favoriteCoin: {}}), {})).toBe(false);
  expect(hasChanged({...editedFrom({}), mainSpecs: []}, {})).toBe(false);
});

test('only what the user has not touched follows the stored record', () => {
  // Links are merged one by one: Twitter still equals the old record and takes "new", while
  // Discord was changed from empty to "mine" and outlasts the stored "x".
  const edited = {...editedFrom(record), aboutMe: 'Mine', socials: {...socials, socDiscord: 'mine'}};
  const now = {
    ...record,
    about: 'Theirs',
    image: 'new.png',
    socialLink: {socTwitter: 'new', socDiscord: 'x'},
  };
  expect(follow(edited, editedFrom(record), editedFrom(now))).toMatchObject({
    aboutMe: 'Mine',
    image: 'new.png',
    socials: {socTwitter: 'new', socDiscord: 'mine'},
  });
});

test('a save tells of the links that the account had, in its order, and of a first field of work as a change', () => {
  // Twitter comes first here on purpose, and Telegram is missing. The expected reports follow this
  // order and have no entry for Telegram, though all three links were edited.
  const before: AuthPayload = {socialLink: {socTwitter: 'ada', socLinkedIn: 'ada'}};
  const edited = editedFrom(before);
  const links = {...edited.socials, socLinkedIn: 'ada1', socTwitter: 'ada1', socTelegram: 'ada1'};
  expect(
    saveReports({...edited, socials: links, mainSpecs: [5]}, before).map(({data}) => data),
  ).toMatchObject([
    {Action: 'Add Social', Result: 'Twitter'},
    {Action: 'Add Social', Result: 'Linked In'},
    {Main: true, Action: 'Change'},
  ]);
});
