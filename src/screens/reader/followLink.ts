import type {PageVisit} from '#/platform/drawing/pageView';
import type {FullNewsItem, InfoLink} from '#/types/news';

type Article = Pick<FullNewsItem, 'link' | 'hideContent' | 'advLinks'>;

/** What a link does: it loads in the page, shows its explanation, opens a shop or another site, or nothing. */
type LinkStep =
  | {type: 'load' | 'stay'}
  | {type: 'info' | 'shop'; entry: InfoLink; url: string}
  | {type: 'open'; url: string};

/** Phones write an address with escapes where a page may not. */
function decoded(url: string) {
  try {
    return decodeURI(url);
  } catch {
    return url;
  }
}

/** A site may redirect to its other name. */
const plain = (url: string) =>
  decoded(url)
    .toLowerCase()
    .replace(/^https?:\/\//, '')
    .replace(/^www\./, '')
    .replace(/\/$/, '');

/** The advertisement that a link of the article leads to. */
export const advertisedBy = ({advertisings}: Pick<FullNewsItem, 'advertisings'>, url: string) =>
  advertisings?.find(({link}) => link && decoded(url).startsWith(decoded(link)));

/** Decides what happens when the article's page wants to go somewhere. The article itself stays where it is. */
export function followLink(
  {link, hideContent, advLinks}: Article,
  isParsed: boolean,
  {url, isTapped}: PageVisit,
): LinkStep {
  if (!/^https?:\/\//i.test(url)) return {type: 'stay'};
  // What the text does by itself leads nowhere.
  if (isParsed && !isTapped) return {type: 'stay'};
  const entry = advLinks?.find(each => decoded(each.link) === decoded(url));
  if (entry) return {type: entry.mode === 'info' ? 'info' : 'shop', entry, url};
  if (isParsed) return {type: 'open', url};
  if (link && plain(link) === plain(url)) return {type: 'load'};
  // Sites whose text the app must not show lead through pages of their own: who agrees there goes on there.
  if (hideContent) return {type: 'load'};
  return isTapped ? {type: 'open', url} : {type: 'stay'};
}
