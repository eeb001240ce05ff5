/*
 * Serves the memes of a language and keeps each device's reactions to them. The counts sent are a
 * base drawn from the meme's own random sequence plus the reactions stored in this world, so a new
 * reaction shows in the next list.
 */
import type {MemeItem, MemeReaction} from '#/types/memes';
import type {World} from '../../world';
import {between} from '../chance';
import {memeTexts} from './texts';

/** Each device's reactions, by meme id. */
const makeReactions = () => new Map<string, Record<number, MemeReaction>>();

export const memeReactionsOf = (world: World, device: string) => world.data(makeReactions).get(device) ?? {};

export function reactToMeme(world: World, device: string, id: number, reaction?: MemeReaction) {
  // Takes out the earlier reaction first: a device has at most one per meme, and none is left when
  // `reaction` is missing.
  const {[id]: _before, ...others} = memeReactionsOf(world, device);
  world.data(makeReactions).set(device, reaction ? {...others, [id]: reaction} : others);
}

/**
 * The order counts, as it is part of the ids: place 3 in the second language has id 2003, which
 * `captionOf` splits into index 1 and place 3. So a language has room for 1000 memes.
 */
const languages = Object.keys(memeTexts);
/** A meme's id tells its language and its place. */
const idOf = (language: string, place: number) => (languages.indexOf(language) + 1) * 1000 + place;

/** What the picture of a meme shows. */
export function captionOf(id: number) {
  const language = languages[Math.floor(id / 1000) - 1];
  const found = memeTexts[language]?.[id % 1000];
  return found && {text: found[0], mood: found[2], language};
}

export function memesIn(world: World, host: string, language: string): MemeItem[] {
  const given = [...world.data(makeReactions).values()];
  const own = language in memeTexts ? language : 'en';
  return memeTexts[own].map(([, title], place) => {
    const id = idOf(own, place);
    const random = world.random(`meme ${id}`);
    const count = (kind: MemeReaction) => given.filter(reactions => reactions[id] === kind).length;
    return {
      id,
      title,
      image: `${host}/pictures/memes/${id}.png`,
      numLikes: between(random, 12, 480) + count('like'),
      numDislikes: between(random, 0, 40) + count('dislike'),
    };
  });
}
