/*
 * Keeps the notifications of each device and writes them in the language of a request. A device
 * starts with sample entries; after that entriesOf is the one place that gathers news, from the
 * device's alerts, the account's reports and answers to comments. Reading, marking and removing
 * all go through it, so each of them also collects. Entries are stored without finished texts,
 * which notificationItem writes only when asked.
 */
import type {NotificationItem} from '#/types/notifications';
import {toPlainDecimal} from '#/utils/numbers/plainDecimal';
import {separatorsIn, thousandsFormatter} from '#/utils/numbers/separators';
import type {World} from '../../world';
import {parameterOf} from '../alerts/figures';
import {fill, pick} from '../chance';
import {answersTo} from '../comments/thread';
import {commentTexts} from '../comments/texts';
import {deviceOf} from '../devices';
import {languages} from '../offers';
import {accountOf} from '../people/accounts';
import type {Entry} from './entry';
import {accountReports, deviceReports, type Report} from './reports';
import {sampleEntries} from './samples';
import {notificationTexts} from './texts';

/**
 * What one device has been given, including entries that are hidden at the moment because their
 * account isn't signed in.
 */
type Center = {
  entries: Entry[];
  /**
   * Unix seconds of the last collection; the next search for answers starts from here.
   */
  collected: number;
  /** How many reports of each account this device has had. */
  told: Map<number, number>;
};

/**
 * One counter numbers the entries of all devices, so an id is not repeated between them.
 */
const makeCenters = () => ({lastId: 0, byDevice: new Map<string, Center>()});

function centerOf(world: World, device: string) {
  const centers = world.data(makeCenters);
  let center = centers.byDevice.get(device);
  if (!center) {
    // The samples come newest first, so for the very first device the newest gets id 1 and the
    // oldest id 58. Ids therefore don't follow time, and sorting has to use the timestamp.
    const entries = sampleEntries(world, deviceOf(world, device).since);
    center = {
      collected: world.seconds(),
      entries: entries.map(entry => ({...entry, id: ++centers.lastId})),
      told: new Map(),
    };
    centers.byDevice.set(device, center);
  }
  return center;
}

/** What concerns an account, and what this device hasn't been told of it. */
function accountNews(world: World, {collected, told}: Center, userId: number): Report[] {
  const reports = accountReports(world, userId);
  // An account's reports are only ever appended to, so a count is enough to mark the place: after
  // 3 told and with 5 present, the last two are fresh. Each device keeps its own count and so
  // tells every report itself.
  const fresh = reports.slice(told.get(userId) ?? 0);
  told.set(userId, reports.length);
  const answers = answersTo(world, userId, collected, world.seconds()).map(
    ({kind, authorId, date, text}): Report => ({
      timestamp: date,
      type: kind === 'article' ? 'comment' : 'selvar_comment',
      event: kind === 'article' ? 'comment' : 'selvar_comment',
      name: accountOf(world, authorId)?.user.nickname ?? '',
      text,
    }),
  );
  // The user id ties these entries to the account, so that entriesOf can hide them from anyone
  // else on the device.
  return [...fresh, ...answers].map(report => ({...report, userId}));
}

/**
 * The device's entries, the newest first, with what has happened since they were last asked for. What concerns an account
 * is only shown while its user is signed in. Whoever has registered on the device begins with none.
 */
export function entriesOf(world: World, device: string): Entry[] {
  const center = centerOf(world, device);
  const {userId} = deviceOf(world, device);
  const own = userId === null ? [] : accountNews(world, center, userId);
  // Asking for device reports also uses them up, since the alerts give only what is new since the
  // last look. They must be stored below, or they would be lost.
  const fresh = [...deviceReports(world, device), ...own].map(report => ({
    ...report,
    id: ++world.data(makeCenters).lastId,
    read: false,
  }));
  // Has to come after accountNews, which still needs the previous time as the start of its search.
  center.collected = world.seconds();
  center.entries = [...fresh, ...center.entries].sort((a, b) => b.timestamp - a.timestamp);
  const begin = accountOf(world, userId ?? 0)?.createdAt ?? 0;
  // An entry without an owner takes the current user as its default and always passes the second
  // test. One of user 7 passes only while 7 is signed in. The filter affects the answer alone;
  // hidden entries stay stored.
  return center.entries.filter(
    ({timestamp, userId: owner = userId}) => timestamp >= begin && owner === userId,
  );
}

export const hasUnread = (world: World, device: string) => entriesOf(world, device).some(({read}) => !read);

export function markRead(world: World, device: string, id?: number) {
  // The filtered list holds the stored objects themselves, so setting read here changes the
  // center. Without an id all visible entries are marked.
  for (const entry of entriesOf(world, device)) if (id === undefined || entry.id === id) entry.read = true;
}

export function removeEntries(world: World, device: string, id?: number) {
  // This call must come first, because it puts fresh entries into the center. Only visible entries
  // can be removed, so those of another account survive a removal without an id.
  const gone = new Set(entriesOf(world, device).filter(entry => id === undefined || entry.id === id));
  const center = centerOf(world, device);
  center.entries = center.entries.filter(entry => !gone.has(entry));
}

/** As the app writes amounts in this language. */
function amountText({amount, unit}: {amount: number; unit: string}, language: string) {
  const {analyticsName = ''} = languages.find(({code}) => code === language.toUpperCase()) ?? {};
  const write = (num: number, ending: string) =>
    thousandsFormatter({num: toPlainDecimal(num), ...separatorsIn(analyticsName)}) + ending;
  if (unit === 'percent') return write(Number(amount.toFixed(1)), '%');
  // Above a billion, 2340000000 USD becomes "2.3B USD". Otherwise six significant digits are kept,
  // so small prices don't shrink to zero: 64321.789 becomes 64321.8 before separators are set.
  return amount > 1e9
    ? write(Number((amount / 1e9).toFixed(1)), `B ${unit}`)
    : write(Number(amount.toPrecision(6)), ` ${unit}`);
}

export function notificationItem(world: World, entry: Entry, language: string): NotificationItem {
  const {id, read, timestamp, type, event, name, value, text} = entry;
  const {answers} = commentTexts[language] ?? commentTexts.en;
  // A numeric name is a market figure's id and is translated here. Comments from the samples have
  // no text, so one is picked by the entry's id rather than by the request.
  const values = {
    name: typeof name === 'number' ? parameterOf(name, language).name : name,
    value: value ? amountText(value, language) : '',
    text: text ?? pick(world.random(`notification ${id}`), answers),
  };
  const [title, description] = notificationTexts(event, language).map(each => fill(each, values));
  return {id, read, title, description, timestamp, type};
}
