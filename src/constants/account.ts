/*
 * Holds the tables for a user's social links and for the benefits of logging in, with translation
 * keys and icon names in place of texts and images. The base addresses are built from the settings
 * when the module loads. `as const satisfies` keeps the literal types and still lets the compiler
 * check each entry.
 */
import type {IconName} from '#/icons/names';
import {settings} from '#/settings';
import type {TranslationKey} from '#/translations';
import type {SocialLinks} from '#/types/user';

const {linkedIn, twitter, discord, youtube, telegram} = settings.socialNetworks;

type SocialNetwork = {
  /** The field of the user's links that holds the handle. */
  key: keyof SocialLinks;
  icon: IconName;
  iconSize: number;
  marginRight: number;
  translation: TranslationKey;
  /** The handle is appended to it. */
  baseURL: string;
};

type Benefit = {header: TranslationKey; descr: TranslationKey; icon: IconName};

/**
 * Builds all three keys from one word: `news` gives `user.loginBenefit.news.header` and
 * `benefit_news`. A kind that lacks a translation or an icon doesn't compile.
 */
const benefit = <K extends 'news' | 'reactions' | 'comments' | 'folio'>(kind: K) =>
  ({
    header: `user.loginBenefit.${kind}.header`,
    descr: `user.loginBenefit.${kind}.descr`,
    icon: `benefit_${kind}`,
  }) as const satisfies Benefit;

/**
 * Each `baseURL` ends with a slash because the handle follows directly; some networks need a path
 * before it, such as `/in/` or `/users/`.
 */
export const account = {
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
  ] as const satisfies readonly SocialNetwork[],
  loginBenefits: {
    news: benefit('news'),
    reactions: benefit('reactions'),
    comments: benefit('comments'),
    folio: benefit('folio'),
  },
} as const;
