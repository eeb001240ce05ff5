import type {HashtagValue} from '#/types/selvar';
import type {PickedTag} from './blockEditor';

/** A hashtag under edit. */
export type Chip = {
  uid: string;
  /** Without its sign. */
  text: string;
  /** The known hashtag that it was. */
  known?: HashtagValue;
};

export const LONGEST = 32;
const rule = /^\w{0,32}$/;

const withoutSign = (value: string) => value.replace('#', '');

export const chipOf = (uid: string, known?: HashtagValue): Chip => ({
  uid,
  text: withoutSign(known?.value ?? ''),
  known,
});

/** The chip with a typed text, if a hashtag can be called so. */
export const withTyped = (chip: Chip, text: string): Chip => (rule.test(text) ? {...chip, text} : chip);

export const withHashtag = ({uid}: Chip, {id, value}: PickedTag): Chip =>
  chipOf(uid, {id, type: 'hashtag', value});

/** A chip that says something else than the known hashtag isn't that one any more. */
export const hashtagOf = ({text, known}: Chip): HashtagValue =>
  known && withoutSign(known.value) === text ? {...known, value: text} : {id: null, value: text};
