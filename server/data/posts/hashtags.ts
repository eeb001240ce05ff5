import type {SelvarHashtag} from '#/types/selvar';
import type {World} from '../../world';

const known = [
  'bitcoin',
  'ethereum',
  'defi',
  'staking',
  'mining',
  'wallets',
  'security',
  'beginners',
  'portfolio',
  'taxes',
  'onchain',
  'patience',
  'stablecoins',
  'nft',
  'nodes',
  'mistakes',
  'fees',
  'opensource',
];

/** Every hashtag that has been used; authors bring new ones. */
const makeHashtags = (): SelvarHashtag[] => known.map((name, at) => ({id: at + 1, name}));

export const hashtags = (world: World) => world.data(makeHashtags);
export const KNOWN_HASHTAGS = known.length;

/** The hashtag with this name, with or without its "#". */
export function hashtagNamed(world: World, value: string) {
  const name = value.replace(/^#/, '').trim().toLowerCase();
  const all = hashtags(world);
  let found = all.find(each => each.name.toLowerCase() === name);
  if (!found) {
    found = {id: all.length + 1, name};
    all.push(found);
  }
  return found;
}
