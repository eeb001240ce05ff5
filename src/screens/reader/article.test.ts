/*
 * Checks the rules of the reader that need no screen: when the server is asked, how a card and a
 * file are joined, whether the text or the source's page is shown, how that page is rewritten, and
 * where a link leads. The functions are called directly with small objects, and most cases stand
 * in tables whose first column or values make the name of the test. No state is shared but the
 * constants, which the cases copy and don't change.
 */
import type {FullNewsItem} from '#/types/news';
import {isParsed, mustAsk, prepareArticle} from './article';
import {articlePage} from './articlePage';
import {advertisedBy, followLink} from './followLink';
import {isArticleLink} from './suggestion';

/**
 * Its values differ from those of the cards below, so that a result shows which side it came from.
 * The cast allows the other fields to be absent.
 */
const file = {id: 7, title: 'Title', relatedCount: 2, numberComments: 5, hideContent: true} as FullNewsItem;

// The columns are the name, whether there is a file, how the article was opened, and the expected
// answer. A `relatedCount` of 0 is knowledge and needs no request; only a missing one does.
describe('the server is asked for an article', () => {
  it.each([
    ['that has a file, by its card', true, {item: {id: 7, relatedCount: 3}}, false],
    ['whose card tells of no related ones', true, {item: {id: 7, relatedCount: 0}}, false],
    ['without a file', false, {item: {id: 7, relatedCount: 3}}, true],
    ['that a push opens', true, {item: {id: 7, relatedCount: 3}, NotifyMarker: true}, true],
    ['that was pushed', true, {item: {id: 7, relatedCount: 3}, wasNotification: true}, true],
    ['whose card knows nothing of related ones', true, {item: {id: 7}}, true],
    ['known by its id alone', true, {}, true],
  ])('%s', (_, hasFile, opened, asks) => expect(mustAsk(hasFile, opened)).toBe(asks));
});

// The card's `false` must win over the file's `true`, which `||` in place of `??` would lose.
// Comments take the larger number: max(0, 5) is 5.
it('what the card knew is joined with the file', () => {
  expect(prepareArticle(file, {item: {id: 7, relatedCount: 3, hideContent: false}})).toMatchObject({
    relatedCount: 3,
    numberComments: 5,
    hideContent: false,
  });
  // The file says 2 related articles, yet 0 is expected, because that number is taken from the
  // card alone. Comments are max(6, 5), and `hideContent` falls back to the file.
  expect(prepareArticle(file, {item: {id: 7, numberComments: 6}})).toMatchObject({
    relatedCount: 0,
    numberComments: 6,
    hideContent: true,
  });
});

// Whatever stands where a list belongs, the reader gets an array it can walk through. Entries that
// lack what they need, such as the link that has only an id, are dropped along with the nulls.
it.each([
  ['lack its parts', {content: null, related: null, advLinks: null}],
  ['have records in place of its lists', {related: {1: {id: 1}}, advLinks: {}, advertisings: {}}],
  ['have gaps in its lists', {related: [null], advLinks: [null, {id: 1}], advertisings: [null]}],
])('an article may %s', (_, parts) => {
  const odd = {...file, ...parts} as unknown as FullNewsItem;
  expect(prepareArticle(odd, {})).toMatchObject({
    content: '',
    related: [],
    advLinks: [],
    advertisings: [],
  });
});

// An article with a link but no content can't be shown as text, even to someone signed in. Without
// a link there is no page to fall back on, so the text is shown though `hasContent` is false.
// Hidden content needs both the text and a signed-in reader.
it.each([
  [{link: 'https://a.test', hasContent: true}, false, true],
  [{link: 'https://a.test', hasContent: false}, true, false],
  [{link: '', hasContent: false}, false, true],
  [{link: 'https://a.test', hasContent: true, hideContent: true}, false, false],
  [{link: 'https://a.test', hasContent: true, hideContent: true}, true, true],
])('%j, signed in %s: the text itself is shown: %s', (article, isSignedIn, shown) => {
  expect(isParsed(article, isSignedIn)).toBe(shown);
});

describe('an article page', () => {
  const page = (content: string, fontScale = 1, isDark = false) => articlePage(content, {fontScale, isDark});

  // 14 × 1.2 is 16.8 and 17 × 1.2 is 20.4, both rounded up, to 17 and 21. The second input equals
  // the first result on purpose: replacing one size after the other would turn that 17 into 21 as
  // well. Sizes without a semicolon right after `px`, or in `em`, are left alone, and so is
  // everything at a scale of 0.9.
  it('has the font size of the user, each size scaled once', () => {
    expect(page('font-size: 14px;font-size:17px;', 1.2)).toContain('font-size: 17px;font-size:21px;');
    expect(page('font-size:14px}font-size: 1.5em;', 1.2)).toContain('font-size:14px}font-size: 1.5em;');
    expect(page('font-size: 14px;', 0.9)).toContain('font-size: 14px;');
  });

  // Just the first placeholder is replaced, so the one in `<i>` stays. Removing `target` leaves
  // its two surrounding spaces, which the expected text repeats.
  it('is dark where it asks for the theme, and opens no windows', () => {
    const content = '<body class="#theme#"><i class="#theme#"></i><a target="_blank" href="#">';
    expect(page(content, 1, true)).toContain('<body class="dark"><i class="#theme#"></i><a  href="#">');
    expect(page(content)).toContain('<body class="#theme#">');
  });

  // The styles have to come right after the doctype. Put at the end, they would fall into the
  // comment that this page leaves open. The pattern's `.*` also needs them to be on one line.
  it('has a colour that can be read, and stays', () => {
    const content = '<!doctype html><meta http-equiv="refresh" content="0;url=https://a.test"><p>Text<!--';
    expect(page(content)).toMatch(
      /^<!doctype html><style>:where\(html\){color:#1d2433}.*<\/style><p>Text<!--$/,
    );
  });

  // One unit counts as 8px: 100vh gives 800px and 2.5dvh gives 20px. The `12vh` in the image's
  // address follows a slash, which the pattern doesn't accept before a number, so the address
  // survives.
  it('has no part that grows with the view', () => {
    const content = '<i style="height:100vh;top:calc(1px + 2.5dvh)"><img src="https://a.test/12vh.jpg">';
    expect(page(content)).toContain(
      '<i style="height:800px;top:calc(1px + 20px)"><img src="https://a.test/12vh.jpg">',
    );
  });
});

// The rows give the article, whether its text is shown, the address, whether it was tapped, and
// the step expected from `followLink`. Their outcome depends on the order of its checks: an entry
// of `advLinks` is looked up before the source's own address and before the rule for hidden texts.
describe('a link', () => {
  const info = {
    id: 1,
    link: 'https://a.test/t/%D0%BA/',
    mode: 'info' as const,
    text: '',
    title: '',
    description: '',
  };
  const shop = {...info, id: 2, link: 'https://shop.test/?to=a', mode: 'commerce' as const};
  const article = {link: 'http://www.a.test/news/7/', advLinks: [info, shop]};
  const hidden = {...article, hideContent: true};
  const own = 'https://a.test/news/7';
  const other = 'https://b.test/x%20y';

  // In the malformed case `decodeURI` throws for `%E0`; the address is then compared as it stands,
  // matches no entry and opens once in the browser.
  it.each([
    ['its explanation', article, true, info.link, true, 'info'],
    ['its explanation, written without escapes', article, true, 'https://a.test/t/к/', true, 'info'],
    ['a shop', article, false, shop.link, true, 'shop'],
    ['another site in the browser', article, true, other, true, 'open'],
    ['nothing when the text leaves by itself', article, true, other, false, 'stay'],
    ['no shop by itself either', article, true, shop.link, false, 'stay'],
    ['the source in the browser', article, true, own, true, 'open'],
    ['the source page itself', article, false, own, false, 'load'],
    [
      'the source page that phones write with escapes',
      {link: 'https://a.test/к'},
      false,
      'https://a.test/%D0%BA',
      false,
      'load',
    ],
    ['a tapped link of the source page in the browser', article, false, other, true, 'open'],
    ['nothing when the source page leaves by itself', article, false, other, false, 'stay'],
    ['pages on the way to a hidden text', hidden, false, other, false, 'load'],
    ['what is tapped on that way', hidden, false, other, true, 'load'],
    ['nothing but web pages', hidden, false, 'intent://x', true, 'stay'],
    [
      'no malformed address twice',
      {...article, advLinks: [{...info, link: '%E0'}]},
      true,
      'https://%E0',
      true,
      'open',
    ],
  ])('opens %s', (_, opened, parsed, url, isTapped, type) => {
    const step = followLink(opened, parsed, {url, isTapped});
    expect(step.type).toBe(type);
    // 'load' and 'stay' carry no address. Where there is one, it must be the address as it came
    // and not the decoded form used for comparing.
    if ('url' in step) expect(step.url).toBe(url);
  });
});

// Every address begins with an empty string, so without the check for a link the first entry would
// win each time. The longer address with `&from=b` still belongs to the second one, while the bare
// shop address is too short to match.
test('a link belongs to the advertisement that it begins with', () => {
  const advertisings = [
    {link: '', placeId: 1},
    {link: 'https://shop.test/?to=a', placeId: 2},
  ];
  expect(advertisedBy({advertisings}, 'https://shop.test/?to=a&from=b')?.placeId).toBe(2);
  expect(advertisedBy({advertisings}, 'https://shop.test/')).toBeUndefined();
  expect(advertisedBy({}, 'https://shop.test/')).toBeUndefined();
});

// Nothing is trimmed or lowered before the check: a space or line break at the end and a scheme in
// capitals are refused. `a.bc` passes where `a.b` doesn't.
describe('the link of a suggestion', () => {
  it.each([...['a.bc', '1.2.3.4', 'https://a.test/x?y=[1]&z=(2)', 'http://a.b.c', '..ab', 'a..b']])(
    'may be %j',
    text => expect(isArticleLink(text)).toBe(true),
  );
  it.each([
    ...[
      '',
      'a.b',
      'ab.c',
      'word',
      'ftp://a.test/x',
      'HTTPS://a.test',
      'a.test/%20',
      'a.test/x y',
      'a.test ',
      'a.test\n',
    ],
    ...['биткоин.рф', 'https://', '.ab'],
  ])('can not be %j', text => expect(isArticleLink(text)).toBe(false));

  // The text has 100,001 characters and fails at the very last one, the worst case for a pattern
  // that goes back and tries again from each dot.
  it('is checked at once, however long it is', () => {
    const start = Date.now();
    expect(isArticleLink(`${'a.'.repeat(50_000)} `)).toBe(false);
    expect(Date.now() - start).toBeLessThan(200);
  });
});
