import type {World} from '../../world';
import {coinValue, globalValue, parameterIds} from '../alerts/figures';
import {between, pick, type Random} from '../chance';
import {makeCoins} from '../market';
import {accountOf} from '../people/accounts';
import {crowdIds} from '../people/crowd';
import type {Entry} from './entry';
import {HOUR} from '../times';

const COUNT = 57;

type Sample = Omit<Entry, 'id' | 'read' | 'timestamp'>;

const direction = (random: Random) => (random() < 0.5 ? 'rose' : 'fell');
const somebody = (world: World, random: Random) => accountOf(world, pick(random, crowdIds))!.user.nickname;

/** One entry of each type, with the figures of its time. */
const kinds: ((world: World, random: Random, time: number) => Sample)[] = [
  (world, random, time) => {
    const {id, name} = pick(random, world.data(makeCoins).slice(0, 10));
    const value = {amount: coinValue(world, id, 'USD')(time), unit: 'USD'};
    return {type: 'coin', event: direction(random), name, value};
  },
  (world, random) => ({type: 'comment', event: 'comment', name: somebody(world, random)}),
  (world, random, time) => {
    const id = pick(random, parameterIds);
    const value = {amount: globalValue(world, id)(time), unit: id > 2 ? 'percent' : 'USD'};
    return {type: 'global', event: direction(random), name: id, value};
  },
  (world, random) => ({type: 'selvar_follower', event: 'selvar_follower', name: somebody(world, random)}),
  (world, random, time) => {
    // Every device has these samples, so they tell of nobody's portfolio: this one holds a bitcoin.
    const value = {amount: coinValue(world, 1, 'USD')(time), unit: 'USD'};
    return {type: 'trevano', event: direction(random), name: 'Trevano 1', value};
  },
  (world, random) => ({type: 'selvar_comment', event: 'selvar_comment', name: somebody(world, random)}),
];

/** What a device has received before it was first seen here: some pages, the newest entries unread. */
export function sampleEntries(world: World, since: number): Omit<Entry, 'id'>[] {
  const random = world.random('notifications');
  let timestamp = since - 600;
  const entries = Array.from({length: COUNT}, (_, at) => {
    const entry = {...kinds[at % kinds.length](world, random, timestamp), timestamp, read: at > 6};
    timestamp -= between(random, 2 * HOUR, 20 * HOUR);
    return entry;
  });
  return [...entries, {type: 'personal', event: 'personal', name: '', timestamp, read: true}];
}
