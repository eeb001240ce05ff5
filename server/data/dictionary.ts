import type {RussianKey, ServerKey} from '#/translations';
import {account} from './texts/account';
import {game} from './texts/game';
import {general} from './texts/general';
import {posts} from './texts/posts';
import type {ServerText} from './texts/texts';

/** The names of missions that come and go with the server. */
type MissionKey = `farming.missions.${
  | 'pin4coin'
  | 'tgProfile'
  | 'xProfile'
  | 'inProfile'
  | 'fullProfile'
  | 'chosenCoin'
  | 'specialization'
  | 'share10'
  | 'invite3friends'
  | 'invite5friends'}`;

/** What the app's own tables lack. */
const texts: Record<RussianKey, ServerText> & Record<ServerKey | MissionKey, Required<ServerText>> = {
  ...general,
  ...account,
  ...posts,
  ...game,
};

const inLanguage = (column: number) =>
  Object.fromEntries(
    Object.entries(texts).flatMap(([key, text]) => {
      const own = text[column];
      return own === undefined ? [] : [[key, own]];
    }),
  );

/** By lower-case language code, as the start answer brings them. */
export const dictionary = {
  en: inLanguage(0),
  de: inLanguage(1),
  es: inLanguage(2),
  ar: inLanguage(3),
  ru: inLanguage(4),
};
