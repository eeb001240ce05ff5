import {settings} from '#/settings';

const {linkedIn, twitter, discord, youtube, telegram} = settings.socialNetworks;

const benefit = <K extends 'news' | 'reactions' | 'comments' | 'folio'>(kind: K) =>
  ({
    header: `user.loginBenefit.${kind}.header`,
    descr: `user.loginBenefit.${kind}.descr`,
    icon: `benefit_${kind}`,
  }) as const;

export const account = {
  /** `key` is also the field of the user's links; the handle is appended to `baseURL`. */
  userSocials: [
    {
      key: 'socLinkedIn',
      icon: 'linkedin',
      iconSize: 18,
      marginRight: 19,
      translation: 'user.linkedIn',
      baseURL: `${linkedIn}/in/`,
    },
    {
      key: 'socTwitter',
      icon: 'twitter',
      iconSize: 20,
      marginRight: 18,
      translation: 'user.twitter',
      baseURL: `${twitter}/`,
    },
    {
      key: 'socDiscord',
      icon: 'discord',
      iconSize: 20,
      marginRight: 18,
      translation: 'user.discord',
      baseURL: `${discord}/users/`,
    },
    {
      key: 'socYoutube',
      icon: 'youtube',
      iconSize: 20,
      marginRight: 18,
      translation: 'user.youtube',
      baseURL: `${youtube}/`,
    },
    {
      key: 'socTelegram',
      icon: 'telegram',
      iconSize: 20,
      marginRight: 18,
      translation: 'user.telegram',
      baseURL: `${telegram}/`,
    },
  ],
  loginBenefits: {
    news: benefit('news'),
    reactions: benefit('reactions'),
    comments: benefit('comments'),
    folio: benefit('folio'),
  },
} as const;
