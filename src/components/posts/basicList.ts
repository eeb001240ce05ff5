import type {TextKey} from '#/translations';

/** Lists that begin with some of their rows. */
type PinningList = 'top_authors' | 'top_hashtags' | 'personal';

const titles: Record<PinningList, {pinned: TextKey; rest: TextKey}> = {
  top_authors: {pinned: 'selvar.AOD', rest: 'selvar.allAuthors'},
  top_hashtags: {pinned: 'selvar.topHashtags', rest: 'selvar.allHashtags'},
  personal: {pinned: 'selvar.subscribed', rest: 'selvar.allAuthors'},
};

export type Entry<Item> = {title: TextKey} | {item: Item};

/** The rows in the order of the screen: the pinned ones first, each group below its title. */
export function entriesOf<Item extends {id: number | string}>(
  data: Item[],
  {subtype, type, fixed = []}: {subtype?: string; type: string; fixed?: (number | string)[]},
): Entry<Item>[] {
  const group = (title: TextKey, items: Item[]): Entry<Item>[] =>
    items.length ? [{title}, ...items.map(item => ({item}))] : [];
  if (!subtype || !Object.hasOwn(titles, subtype)) return data.map(item => ({item}));
  const {pinned, rest} = titles[subtype as PinningList];
  const isPinned = ({id}: Item) => fixed.includes(id);
  return [
    ...group(pinned, data.filter(isPinned)),
    ...group(
      type === 'hashtags' ? 'selvar.allHashtags' : rest,
      data.filter(item => !isPinned(item)),
    ),
  ];
}
