import type {AdItem, NewsListItem} from '#/types/news';

const texts = [
  'Northgate: the first month of trading is on us',
  'A wallet as thin as a card. Now with free shipping',
  'Learn to read charts in ten evenings',
  'Crypto Days: two hundred speakers, one harbour',
];

/** The advertisements with the places of the lists where they may stand. */
export const adItems = (host: string): AdItem[] =>
  texts.map((title, at) => ({
    id: at + 1,
    link: `${host}/site/ads/${at + 1}/`,
    title,
    image: `${host}/pictures/ads/${at + 1}.jpg`,
    places: [
      {id: 100 + at * 10, rubricId: 0, place: 4 + at * 5, inMain: true, paragraph: 0},
      {id: 101 + at * 10, rubricId: 1 + at, place: 3 + at, inMain: false, paragraph: 3},
    ],
    memesPlaces: [{id: 102 + at * 10, place: 3 + at * 4}],
  }));

/** A page of news with an advertisement after its third item; each page has a place of its own. */
export function withAd(items: NewsListItem[], host: string, page: number): NewsListItem[] {
  if (items.length < 4) return items;
  const {id, title, link, image} = adItems(host)[page % texts.length];
  const ad = {id, title, link, image, type: 'advertising' as const, placeId: 1000 + page};
  return [...items.slice(0, 3), ad, ...items.slice(3)];
}
