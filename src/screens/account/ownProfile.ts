import isEqual from 'fast-deep-equal';
import {AppConstants} from '#/constants/AppConstants';
import type {CoinMention} from '#/types/coins';
import type {AuthPayload, ProfileChanges, SocialLinks} from '#/types/user';

type Socials = Required<SocialLinks>;

/** What the user can change in his own profile. */
export type Edited = {
  /** An address, or a chosen picture as a data address. */
  image: string;
  aboutMe: string;
  socials: Socials;
  mainSpecs: number[];
  secondarySpecs: number[];
  favCoin: Partial<CoinMention> | null;
};

export function editedFrom(record: AuthPayload): Edited {
  const {image, about, socialLink, specializations, favoriteCoin} = record;
  const socials = AppConstants.userSocials.map(({key}) => [key, socialLink?.[key] ?? '']);
  return {
    image: image ?? '',
    aboutMe: about ?? '',
    socials: Object.fromEntries(socials) as Socials,
    mainSpecs: [specializations?.base ?? 0],
    secondarySpecs: specializations?.additional ?? [],
    favCoin: favoriteCoin?.id ? favoriteCoin : null,
  };
}

const bare = (address: string) => address.trim().replace(/^(https?:\/\/)?(www\.)?/i, '');

/** What is kept of a link: the part after the network's address, with which most people paste it. */
export const withoutBase = (text: string, baseURL: string) =>
  bare(text).toLowerCase().startsWith(bare(baseURL).toLowerCase())
    ? bare(text).slice(bare(baseURL).length)
    : text.trim();

/** The chosen field of work; 0 is none. */
const mainSpec = ([id = 0]: number[]) => id;

/** Which parts differ from the stored record. */
export function changesOf(edited: Edited, record: AuthPayload) {
  const stored = editedFrom(record);
  return {
    image: edited.image !== stored.image,
    about: edited.aboutMe !== stored.aboutMe,
    favourite: (edited.favCoin?.id ?? 0) !== (stored.favCoin?.id ?? 0),
    specs:
      mainSpec(edited.mainSpecs) !== mainSpec(stored.mainSpecs) ||
      !isEqual(edited.secondarySpecs, stored.secondarySpecs),
    socials: !isEqual(edited.socials, stored.socials),
  };
}

export const hasChanged = (edited: Edited, record: AuthPayload) =>
  Object.values(changesOf(edited, record)).some(Boolean);

/** The body of the request that saves all changes at once. */
export function updateBody(edited: Edited, record: AuthPayload): ProfileChanges {
  const changed = changesOf(edited, record);
  const {socials, image, aboutMe, mainSpecs, secondarySpecs, favCoin} = edited;
  return {
    ...(changed.socials && {socialLink: socials}),
    ...(changed.image && {image}),
    ...(changed.about && {about: aboutMe}),
    ...(changed.specs && {specializations: {base: mainSpec(mainSpecs), additional: secondarySpecs}}),
    ...(changed.favourite && {favoriteCoin: favCoin?.id ?? 0}),
  };
}

/** After the stored record changed: what the user hasn't touched since `old` follows it. */
export function follow(edited: Edited, old: Edited, stored: Edited): Edited {
  const merge = <T extends object>(mine: T, from: T, to: T) =>
    Object.fromEntries(
      Object.entries(mine).map(([key, value]) => {
        const field = key as keyof T;
        return [key, isEqual(value, from[field]) ? to[field] : value];
      }),
    ) as T;
  return {...merge(edited, old, stored), socials: merge(edited.socials, old.socials, stored.socials)};
}
