/*
 * Writes articles out as HTML for two readers: fullArticle adds the text to the item that lists
 * carry, and sourcePage makes the page that stands at the article's source. Both start from a
 * stub, take title and picture from newsItem and the text from writeBody, and wrap the result with
 * htmlPage. Nothing is stored here: the text is put together again at each request.
 */
import type {FullNewsItem, InfoLink} from '#/types/news';
import type {World} from '../../world';
import {between, fill, pick, shuffled} from '../chance';
import {writeArticle, type ArticleStub} from './articles';
import {editions} from './editions';
import {hasVideo, newsItem, relatedTo} from './records';

// Sizes are written so that the app can enlarge them.
const styles = `body{margin:0;padding:0 16px;font-family:Inter,system-ui,sans-serif;font-size: 16px;line-height:1.55;color:#1d2433;overflow-wrap:break-word}
.dark{color:#e4e8f1}h2{font-size: 20px;line-height:1.3;margin:28px 0 8px}p{margin:0 0 16px}a{color:#2f6fed}.dark a{color:#7aa7ff}
blockquote{margin:20px 0;padding:4px 16px;border-inline-start:4px solid #2f6fed;font-size: 18px;font-style:italic}
img,iframe{display:block;width:100%;border:0;border-radius:8px;margin:16px 0}iframe{aspect-ratio:16/9}li{margin-bottom:6px}ul{padding-inline-start:22px}`;

/** The body: paragraphs with headings, a quote, a list, a picture, and links to an explanation and a shop. */
function writeBody(world: World, host: string, stub: ArticleStub) {
  // Each draw moves this generator on, so an added or reordered draw changes the choices after it.
  // Its name holds only the article's id, so the app's reader and the source's page ask for the
  // same sequence.
  const random = world.random(`body ${stub.id}`);
  const texts = editions[stub.language].texts;
  const {summary, values} = writeArticle(world, stub);
  // Draws n and percent anew at each call, even for a text that names neither, so two paragraphs
  // of one article can give different figures. Both take precedence over entries of the same name
  // in values.
  const filled = (text: string) =>
    fill(text, {...values, n: between(random, 2, 12), percent: between(random, 13, 48)});
  // Article 1234 gets the link ids 12341 and 12342; the factor of ten keeps them apart from those
  // of article 1235.
  const info: InfoLink = {
    id: stub.id * 10 + 1,
    link: `${host}/site/terms/liquidity/`,
    mode: 'info',
    ...texts.term,
  };
  const shop: InfoLink = {
    id: stub.id * 10 + 2,
    link: `${host}/site/shops/${stub.id}/`,
    mode: 'commerce',
    text: values.exchange,
    title: values.exchange,
    description: '',
  };
  const links = [info, shop];
  // Given a string, replace changes only the first occurrence, so one call links each term at most
  // once, though several paragraphs may link the same one. The text has to be filled before, or
  // the exchange's name isn't in it yet.
  const linked = (text: string) =>
    links.reduce(
      (html, {text: words, link}) => html.replace(words, `<a href="${link}" target="_blank">${words}</a>`),
      text,
    );
  // Five to eight paragraphs, if the language has that many. The first four are laid out around a
  // heading and the quote, which leaves one to four for the end.
  const paragraphs = shuffled(random, texts.paragraphs)
    .slice(0, between(random, 5, 8))
    .map(text => `<p>${linked(filled(text))}</p>`);
  const [first, second] = shuffled(random, texts.headings).map(text => `<h2>${text}</h2>`);
  const facts = shuffled(random, texts.facts)
    .slice(0, 4)
    .map(text => `<li>${filled(text)}</li>`);
  // The order here is the order on the page. hasVideo has a generator of its own, so the frame
  // appears exactly when the list item is marked as having a video, and it uses up no draw of this
  // one.
  const parts = [
    `<p><b>${linked(summary)}</b></p>`,
    ...(hasVideo(world, stub) ? [`<iframe src="${host}/site/player/" allowfullscreen></iframe>`] : []),
    ...paragraphs.slice(0, 2),
    first,
    ...paragraphs.slice(2, 4),
    `<blockquote>${pick(random, texts.quotes)}</blockquote>`,
    ...(random() < 0.4 ? [`<img src="${host}/pictures/news/${stub.id}-2.jpg" alt="">`] : []),
    second,
    `<ul>${facts.join('')}</ul>`,
    ...paragraphs.slice(4),
  ];
  const body = parts.join('');
  // A term that occurs in neither the summary nor the chosen paragraphs was not linked, so its
  // address is missing from the body and it must not be announced as a link.
  return {body, links: links.filter(({link}) => body.includes(link))};
}

/** The whole page that shows a body. */
const htmlPage = (body: string, language: string) =>
  `<!doctype html><html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><style>${styles}</style></head><body class="#theme#">${body}</body></html>`;

/** What web sites show above the text; the app has a header of its own and takes it out. */
const pageHead = ({image, publication}: FullNewsItem, language: string) =>
  (image ? `<div class="qv-bigImage-wrap"><img src="${image}" alt=""></div>` : '') +
  `<p class="qv-time">${new Date(publication * 1000).toLocaleString(language)}</p>`;

/** An article with everything that its reader shows. */
export function fullArticle(world: World, host: string, stub: ArticleStub): FullNewsItem {
  const item = newsItem(world, host, stub);
  // Related articles come as plain list items, which carry a count of their own related ones but
  // not the articles, so this goes one level deep.
  const related = relatedTo(world, stub).map(each => newsItem(world, host, each));
  const {body, links} = writeBody(world, host, stub);
  // With four related articles similar holds the first two and similarMore is true; with two it is
  // false. An item without content gets neither text nor links.
  return {
    ...item,
    content: item.hasContent ? htmlPage(pageHead(item, stub.language) + body, stub.language) : '',
    advLinks: item.hasContent ? links : [],
    advertisings: [],
    related,
    similar: related.slice(0, 2),
    similarMore: related.length > 2,
  };
}

/** The player of a video platform, which stands in a frame of articles. */
export const playerPage = `<!doctype html><meta charset="utf-8"><style>
body{margin:0;height:100vh;display:grid;place-items:center;background:linear-gradient(#22303c,#0b1118);font:500 14px system-ui;color:#fff}
button{width:64px;height:64px;border:0;border-radius:50%;font-size:24px}</style>
<button onclick="this.textContent = this.textContent === '▶' ? '❚❚' : '▶'">▶</button>`;

/** The article's page on the web site of its source. */
export function sourcePage(world: World, host: string, stub: ArticleStub) {
  const {title, image, source} = newsItem(world, host, stub);
  const picture = image && `<img src="${image}" alt="">`;
  // hasContent is not consulted here, so the source shows a text even where the app receives none.
  const {body} = writeBody(world, host, stub);
  return htmlPage(
    `<p style="margin-top:16px"><b>${source}</b></p><h1>${title}</h1>${picture}${body}`,
    stub.language,
  );
}
