import type {UserData} from '#/types/user';
import type {World} from '../../world';
import {coinMention} from '../coinRecords';
import type {Account} from './account';
import {makeCrowd} from './crowd';
import {DAY} from '../times';

/** Days after which a deleted account is gone for good. */
export const DAYS_TO_RESTORE = 30;
const SAMPLE_PASSWORD = 'Password1';

const emptyUser = (id: number, nickname: string, email: string): UserData => ({
  id,
  nickname,
  email,
  image: '',
  about: '',
  socialLink: {},
  specializations: {base: 0, additional: []},
  favoriteCoin: null,
  blocked: null,
  service: null,
  serviceOrdersCount: 0,
});

export const newAccount = (
  world: World,
  id: number,
  nickname: string,
  email: string,
  password?: string,
): Account => ({user: emptyUser(id, nickname, email), createdAt: world.seconds(), rating: 0, password});

/** One sample user for each case; the README names them. The first is whom a sign-in without a choice brings. */
function samples(world: World): Account[] {
  const sample = (
    id: number,
    nickname: string,
    user: Partial<UserData> = {},
    more: Partial<Account> = {},
  ) => ({
    ...newAccount(world, id, nickname, `${nickname.toLowerCase()}@example.com`, SAMPLE_PASSWORD),
    createdAt: world.seconds() - (id * 71 + 40) * DAY,
    rating: 70 - id * 8,
    ...more,
    user: {...emptyUser(id, nickname, `${nickname.toLowerCase()}@example.com`), ...user},
  });
  return [
    sample(1, 'Ada', {
      image: '/pictures/avatars/1.png',
      about: 'Long-term holder. Writes about wallets, patience and good coffee.',
      socialLink: {socTwitter: 'ada_holds', socTelegram: 'ada_holds', socLinkedIn: 'ada-example'},
      specializations: {base: 2, additional: [3, 6]},
      favoriteCoin: {id: 1},
      service: {
        name: 'Portfolio check',
        price: 60,
        description: 'One hour in which we go through your portfolio, coin by coin, and write down a plan.',
      },
      serviceOrdersCount: 3,
    }),
    sample(2, 'Boris', {socialLink: {socTelegram: 'boris'}}),
    // Signed up through a provider and has not chosen a name yet.
    sample(3, '', {email: 'new@example.com'}, {rating: 0}),
    sample(
      4,
      'Carl',
      {
        image: '/pictures/avatars/4.png',
        blocked: {permanent: false, comment_blocking_date: world.seconds() + 3 * DAY},
        profileStatus: {title: 'You cannot comment for three days', reason: 'Advertising in comments'},
      },
      {banned: true},
    ),
    sample(5, 'Dora', {}, {closed: 'blocked'}),
    sample(6, 'Emil', {image: '/pictures/avatars/6.png'}, {closed: 'deleted'}),
    sample(7, 'Mona', {image: '/pictures/avatars/7.png', about: 'Moderator'}, {moderator: true, rating: 80}),
  ];
}

/** Everybody who has an account, by id. */
export const accounts = (world: World) =>
  new Map([...samples(world), ...makeCrowd(world)].map(account => [account.user.id, account]));

export const accountOf = (world: World, id: number) => world.data(accounts).get(id);

export const accountByEmail = (world: World, email = '') =>
  [...world.data(accounts).values()].find(({user}) => user.email === email.trim().toLowerCase());

export const nextAccountId = (world: World) => Math.max(...world.data(accounts).keys()) + 1;

/** A picture of ours under the address that the client uses; others as they are. */
export const absolute = (host: string, picture = '') => (picture.startsWith('/') ? host + picture : picture);

/** The record that its owner's app gets. */
export function userData(world: World, host: string, {user}: Account): UserData {
  const coin = user.favoriteCoin?.id ? coinMention(world, host, user.favoriteCoin.id) : undefined;
  return {...user, image: absolute(host, user.image), favoriteCoin: coin ?? null};
}
