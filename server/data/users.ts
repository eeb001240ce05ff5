import type {UserData} from '#/types/user';

const user = (id: number, nickname: string, more: Partial<UserData> = {}): UserData => ({
  id,
  nickname,
  email: `${nickname.toLowerCase()}@example.com`,
  about: '',
  socialLink: {},
  specializations: {base: 0, additional: []},
  favoriteCoin: null,
  blocked: null,
  service: null,
  serviceOrdersCount: 0,
  ...more,
});

/** The people who have an account, by id. The first one is whom a sign-in without a choice brings. */
export const users = () =>
  new Map(
    [
      user(1, 'Ada', {about: 'Long-term holder', favoriteCoin: {id: 1, symbol: 'BTC', image: ''}}),
      user(2, 'Boris', {socialLink: {socTelegram: 'boris'}}),
      // Signed up through a provider and has not chosen a name yet.
      user(3, '', {email: 'new@example.com'}),
    ].map(record => [record.id, record]),
  );
