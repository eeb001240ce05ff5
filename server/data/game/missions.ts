/*
 * Keeps the table of missions and tells how far a user has come with each. Progress isn't stored
 * here: `statusOf` works it out at each call from the account, its posts, comments, follows and
 * reactions, and from the game's activity record. Two sets in that record belong to missions:
 * `visited` for pages whose button was tapped, and `rewarded` for rewards paid. `missionLists`
 * sorts the missions into the app's three lists, and `tapMission` asks the same `statusOf` before
 * it pays, so both judge a mission alike.
 */
import type {FarmingMission, FarmingMissionLists} from '#/types/farming';
import type {World} from '../../world';
import {written} from '../comments/thread';
import type {Account} from '../people/account';
import {accountOf} from '../people/accounts';
import {followedBy} from '../posts/follows';
import {postsWrittenBy} from '../posts/posts';
import {ownReactions} from '../reactions';
import {activityOf} from './activity';

type Kind = keyof FarmingMissionLists;
/** `progress` is 0 for nothing done yet, and 1 or more once the mission is fulfilled. */
type Mission = {
  kind: Kind;
  reward: number;
  /**
   * A share of the goal, which may exceed 1; `statusOf` ignores it where `page` is set.
   */
  progress?: (world: World, account: Account) => number;
  /** Fulfilled by a visit to this page. */
  page?: string;
};

const filled = (value: unknown) => (value ? 1 : 0);
const profile = ({user}: Account) => [
  user.image,
  user.about,
  user.favoriteCoin?.id,
  user.specializations?.base,
  Object.values(user.socialLink ?? {}).some(Boolean),
];

/**
 * Each key, with `PREFIX` before it, is the code that goes to the app and comes back with a tap;
 * it is also what `rewarded` and `visited` hold. Whoever renames one must look at the sample
 * users' activities and the translated names as well.
 */
const missions: Record<string, Mission> = {
  app: {kind: 'daily', reward: 5, progress: () => 1},
  news: {kind: 'daily', reward: 10, progress: (world, {user}) => activityOf(world, user.id).read / 5},
  reactions: {
    kind: 'daily',
    reward: 10,
    progress: (world, {user}) => Object.keys(ownReactions(world, 'article', user.id)).length / 3,
  },
  pin4coin: {
    kind: 'one-time',
    reward: 50,
    progress: (_, {settings}) => (settings?.pinned_coins?.length ?? 0) / 4,
  },
  chosenCoin: {kind: 'one-time', reward: 20, progress: (_, {user}) => filled(user.favoriteCoin?.id)},
  specialization: {
    kind: 'one-time',
    reward: 20,
    progress: (_, {user}) => filled(user.specializations?.base),
  },
  tgProfile: {kind: 'one-time', reward: 15, progress: (_, {user}) => filled(user.socialLink?.socTelegram)},
  xProfile: {kind: 'one-time', reward: 15, progress: (_, {user}) => filled(user.socialLink?.socTwitter)},
  inProfile: {kind: 'one-time', reward: 15, progress: (_, {user}) => filled(user.socialLink?.socLinkedIn)},
  fullProfile: {
    kind: 'one-time',
    reward: 100,
    // Five entries, so each filled one adds 0.2; four give 0.8, which isn't enough.
    progress: (_, account) => profile(account).filter(Boolean).length / profile(account).length,
  },
  share10: {
    kind: 'one-time',
    reward: 60,
    progress: (world, {user}) => activityOf(world, user.id).shared / 10,
  },
  invite3friends: {
    kind: 'one-time',
    reward: 150,
    progress: (world, {user}) => activityOf(world, user.id).friends.length / 3,
  },
  invite5friends: {
    kind: 'one-time',
    reward: 300,
    // Reads the same list as the mission for three: with 3 friends that one stands at 1 and this
    // one at 0.6.
    progress: (world, {user}) => activityOf(world, user.id).friends.length / 5,
  },
  channel: {kind: 'one-time', reward: 25, page: 'channel'},
  comments: {
    kind: 'selvar',
    reward: 15,
    progress: (world, {user}) => filled(written(world, 'post').some(({authorId}) => authorId === user.id)),
  },
  followAuthors: {
    kind: 'selvar',
    reward: 30,
    progress: (world, {user}) => followedBy(world, 'authors', user.id).length / 3,
  },
  firstPost: {
    kind: 'selvar',
    reward: 80,
    progress: (world, {user}) => filled(postsWrittenBy(world, user.id).some(({active}) => active)),
  },
};

const PREFIX = 'farming.missions.';

/** The names of missions that no app knows; they travel with the server's dictionary. */
export const missionNames: Record<string, Record<string, string>> = {
  en: {
    'farming.missions.channel': 'Visit our channel',
    'farming.missions.followAuthors': 'Follow 3 authors',
    'farming.missions.firstPost': 'Publish a post',
  },
  de: {
    'farming.missions.channel': 'Unseren Kanal besuchen',
    'farming.missions.followAuthors': '3 Autoren folgen',
    'farming.missions.firstPost': 'Beitrag veröffentlichen',
  },
  ru: {
    'farming.missions.channel': 'Заглянуть в наш канал',
    'farming.missions.followAuthors': 'Подписаться на 3 авторов',
    'farming.missions.firstPost': 'Опубликовать пост',
  },
  es: {
    'farming.missions.channel': 'Visita nuestro canal',
    'farming.missions.followAuthors': 'Sigue a 3 autores',
    'farming.missions.firstPost': 'Publica algo',
  },
  ar: {
    'farming.missions.channel': 'زر قناتنا',
    'farming.missions.followAuthors': 'تابع 3 مؤلفين',
    'farming.missions.firstPost': 'انشر منشورًا',
  },
};

function statusOf(world: World, account: Account, name: string): FarmingMission['status'] {
  const {rewarded, visited} = activityOf(world, account.user.id);
  // Comes first, because the progress behind a paid reward may stay at 1 or fall again, and
  // neither must reopen the mission.
  if (rewarded.has(name)) return 'completed';
  const {progress, page} = missions[name];
  const done = page ? filled(visited.has(name)) : (progress?.(world, account) ?? 0);
  if (done >= 1) return 'done';
  // An unvisited page has no status at all, while other unfulfilled missions are 'inProgress' even
  // at 0.
  return page ? undefined : 'inProgress';
}

export function missionLists(world: World, host: string, userId: number): FarmingMissionLists {
  const account = accountOf(world, userId)!;
  const lists: FarmingMissionLists = {daily: [], 'one-time': [], selvar: []};
  for (const [name, {kind, reward, page}] of Object.entries(missions)) {
    lists[kind].push({
      code: PREFIX + name,
      status: statusOf(world, account, name),
      link: page && `${host}/site/${page}/`,
      reward,
    });
  }
  return lists;
}

/** A tap on a mission's button: takes the reward of a fulfilled one, and notes the visit for others. */
export function tapMission(world: World, userId: number, code: string) {
  const name = code.replace(PREFIX, '');
  // Own keys only: a code such as 'constructor' would otherwise find something that every object
  // inherits.
  const mission = Object.hasOwn(missions, name) ? missions[name] : undefined;
  if (!mission) return;
  const activity = activityOf(world, userId);
  if (statusOf(world, accountOf(world, userId)!, name) === 'done') {
    // From here on `statusOf` says 'completed', so another tap pays nothing. For 'channel' the
    // first tap notes the visit, the second brings 25 points, and a third just adds the name to
    // `visited` again.
    activity.rewarded.add(name);
    activity.balance += mission.reward;
  } else if (mission.page) activity.visited.add(name);
}
