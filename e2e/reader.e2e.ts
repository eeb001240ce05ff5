/*
 * Plays through the news reader with articles made up here, which are given as the server's next
 * answer before the screen opens. The text of an article lies in an iframe, so the visits look
 * inside the frame for words and links, and measure the frame itself for scrolling and height.
 * They cover links, pictures, bookmarks without a connection, failed answers, the language,
 * reports and articles whose HTML is unusual. The helper read() does the common opening and
 * returns once the word 'liquidity' is drawn.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, passTime, whenStarted} from './appStore';
import {goBack, phoneLooking, scroll} from './phone';
import {atRest, until} from './until';
import {visit, type Visit} from './visit';

const host = 'http://localhost:4100';

/**
 * Thirty paragraphs make the article longer than the screen. They are numbered from 0, so
 * 'Paragraph 29' is its end.
 */
const paragraphs = Array.from(
  {length: 30},
  (_, n) => `<p>Paragraph ${n} tells a little more of the story.</p>`,
);
/**
 * The same link stands in the article's text and in its advLinks. That match is what makes a tap
 * show the description where another link opens a page.
 */
const term = {
  id: 71,
  link: `${host}/site/terms/%D0%BA/`,
  mode: 'info',
  title: 'Liquidity',
  description: 'How fast it sells.',
};
const next = {
  id: 8,
  title: 'The next story',
  link: `${host}/site/news/8/`,
  publication: 1,
  hasContent: true,
  relatedCount: 0,
};
/**
 * Takes over the fields of the next story and replaces those that differ; the link and the
 * publication stay those of `next`.
 */
const article = {
  ...next,
  id: 7,
  title: 'The first story',
  relatedCount: 1,
  related: [next],
  advLinks: [{...term, text: 'liquidity'}],
  content: `<!doctype html><body class="#theme#"><p>It needs <a href="${term.link}" target="_blank">liquidity</a> and
    <a href="${host}/site/other/">another site</a>.</p><img src="${host}/pictures/news/7.jpg" width="100%">
    ${paragraphs.join('')}`,
};

const text = (page: Page) => page.frameLocator('iframe').last();
/**
 * Where the frame begins on the page. The frame is as high as its article and moves as a whole, so
 * this number falls while one reads on.
 */
const topOf = async (page: Page) => (await page.locator('iframe').last().boundingBox())!.y;

/** Opens the article with a text of ours, as from a list. */
async function read({page, answerNext}: Visit, params: object = {item: article}, content = article.content) {
  await whenStarted(page);
  // The answer must be ready before the screen asks for it. Any content given here needs the word
  // 'liquidity', which the last step waits for, and params replace the default entirely: without
  // an `item` the article can come from this answer alone.
  await answerNext({path: '/articles/7/', body: {...article, content}});
  await openScreen(page, 'ReadNewsScreen', {article_id: 7, ...params});
  await text(page).getByText('liquidity').waitFor();
}

visit(
  'an article stays where it is while its links and pictures are looked at, and leads to the next',
  async visited => {
    const {page, answerNext} = visited;
    await read(visited);
    await passTime(page, 800);
    // Measured after the article has come to rest, to be compared once the term, the link and the
    // picture have been opened and closed.
    const top = await atRest(() => topOf(page));

    await text(page).getByText('liquidity').click();
    await page.getByText('How fast it sells.').waitFor();
    await page.getByText('Close', {exact: true}).click();
    await page.getByText('How fast it sells.').waitFor({state: 'detached'});

    const opened = page.context().waitForEvent('page');
    await text(page).getByText('another site').click();
    assert.equal((await opened).url(), `${host}/site/other/`);
    await (await opened).close();
    // The opened page has been closed again, so a second one from the same tap would still be
    // counted here.
    assert.equal(page.context().pages().length, 1, 'one tap opens one page');

    await text(page).locator('img').click();
    const picture = page.getByRole('img').last();
    await picture.locator('img').waitFor();
    await picture.click();
    await picture.locator('img').waitFor({state: 'detached'});
    assert.equal(await topOf(page), top);

    // Wheel and finger over the text scroll the whole article, to its very end.
    await page.mouse.move(195, 600);
    await page.mouse.wheel(0, 5000);
    await text(page).getByText('Paragraph 29').waitFor();
    await answerNext({path: '/articles/8/', body: {...next, content: '<p>And so it went on.</p>'}});
    await page.getByText(next.title).click();
    await text(page).getByText('And so it went on.').waitFor();
    // The frame of the next story goes away, and the last frame is again that of the first one.
    await goBack(page);
    await text(page).getByText('Paragraph 29').waitFor();
  },
);

visit('a bookmarked article is read without a connection, also after a restart', async visited => {
  const {page} = visited;
  await read(visited);
  await page.getByLabel('Add to bookmarks').last().click();
  await page.getByLabel('Remove from bookmarks').last().waitFor();
  await passTime(page, 1000);
  // Cuts off the ports 4100 to 4109, the server's among them, before the reload. Whatever is shown
  // afterwards must have been stored on the phone.
  await page.context().route(/:410\d\//, route => route.abort());
  await page.reload();
  await whenStarted(page);
  // Only the id is given, so neither the title nor the text can come from the parameters.
  await openScreen(page, 'ReadNewsScreen', {article_id: 7});
  await text(page).getByText('Paragraph 0').waitFor();
});

visit(
  'an article that is gone says so, and a touch leads back; one that comes later is shown',
  async visited => {
    const {page, answerNext} = visited;
    const sorry = page.getByText('This material is unavailable');
    await whenStarted(page);
    await answerNext({path: '/articles/7/', status: 410});
    await openScreen(page, 'ReadNewsScreen', {article_id: 7});
    // The apology itself is what is touched, and its disappearance shows that the screen has been
    // left.
    await sorry.click();
    await sorry.waitFor({state: 'detached'});

    await answerNext({path: '/articles/7/', status: 500});
    await openScreen(page, 'ReadNewsScreen', {article_id: 7});
    await sorry.waitFor();
    // The failed screen is still open. The same article is opened again without an `item`, and its
    // answer has to take the place of the apology.
    await read(visited, {toComments: false});
    await sorry.waitFor({state: 'detached'});

    const other = 261440;
    await answerNext({path: `/articles/${other}/`, status: 500});
    await openScreen(page, 'ReadNewsScreen', {article_id: other});
    await sorry.waitFor();
    // Goes offline and back at once. The return of the connection alone has to make the screen ask
    // again, and the prepared 500 is used up by then.
    for (const isOffline of [true, false]) await page.context().setOffline(isOffline);
    await sorry.waitFor({state: 'detached'});
  },
);

visit(
  'the date of an article follows the language',
  async visited => {
    await read(visited);
    // The article made up here has no date, so the beginning of Unix time is drawn, written the
    // German way.
    await visited.page.getByText('1. Januar 1970 00:00').waitFor();
    assert.equal(await visited.page.locator('html').getAttribute('lang'), 'de');
  },
  phoneLooking({}, 'DE'),
);

visit('a picture that comes late moves nothing that is being read', async visited => {
  const {page, holdNext} = visited;
  const letGo = holdNext({path: 'late.png'});
  // The picture gets the address that is held back above, so the article is drawn and measured
  // without it.
  await read(visited, {item: article}, article.content.replace('/news/7.jpg', '/avatars/late.png'));
  await atRest(() => topOf(page));
  await scroll(page, 1200);
  const line = text(page).getByText('Paragraph 15');
  const placeOf = async () => (await line.boundingBox())!.y;
  const [place, top] = [await placeOf(), await topOf(page)];
  letGo();
  // The picture arrives above the line being read and makes the article longer. If it adds 300
  // pixels, a frame that began at -1000 has to move to -1300, while a line at 400 stays at 400.
  // Two pixels are allowed for rounding.
  await until(async () => (await topOf(page)) < top - 100);
  await until(async () => Math.abs((await placeOf()) - place) < 2);
});

visit('a report that was not accepted is there when the sheet is opened again', async visited => {
  const {page, answerNext} = visited;
  await read(visited);
  const openForm = async () => {
    // The comments have their own.
    await page.getByLabel('More actions', {exact: true}).first().click();
    await page.getByText('Report problem').click();
  };
  await openForm();
  await page.getByRole('radio').last().click();
  await page.getByText('Forward', {exact: true}).click();
  // Looked for in the last dialog at each use, so the same locator serves the first sheet and the
  // one opened later.
  const problem = page.getByRole('dialog').last().getByRole('textbox');
  await problem.fill('The figures are of last year.');

  await answerNext({path: '/feedback/article/', status: 500});
  // Waits for the refusal itself, so that the sheet is not opened again before the answer is in.
  const refused = page.waitForResponse(answer => answer.url().includes('/feedback/article/'));
  await page.getByText('Send', {exact: true}).click();
  await refused;
  // The sheet closes although the report was refused, which leaves the kept text as the only trace
  // of it.
  await problem.waitFor({state: 'detached'});
  await passTime(page, 1000);

  await openForm();
  // No reason is chosen this time: the one picked before must still be set for the form to go on.
  await page.getByText('Forward', {exact: true}).click();
  assert.equal(await problem.inputValue(), 'The figures are of last year.');
  const sent = page.waitForRequest(request => request.url().includes('/feedback/article/'));
  await page.getByText('Send', {exact: true}).click();
  // Checks what is really sent, as the field could show the text while the request left it out.
  assert.equal((await sent).postDataJSON().message, 'The figures are of last year.');
  await problem.waitFor({state: 'detached'});
});

visit('an article with unusual parts keeps its height, and its links lead out', async visited => {
  const {page} = visited;
  const elsewhere = `${host}/site/other/`;
  // The first part is as high as its viewport, and here that is the frame. Were the frame fitted
  // to its content plainly, each new height would make the part higher again. The links to data,
  // to a part of the page and within a drawing are those that a simple handling of links would
  // miss.
  const content = `<!doctype html><body>
    <div style="height:100vh">liquidity</div><a href="data:text/html,gone">data</a> <a href="#part">part</a>
    <svg><a href="${elsewhere}"><text y="20">drawn</text></a></svg>`;
  await read(visited, {item: article}, content);
  const heightOf = async () => (await page.locator('iframe').last().boundingBox())!.height;
  const height = await atRest(heightOf);
  // Neither link leads to a page of its own, so both taps must leave the height and the number of
  // pages alone.
  for (const link of ['data', 'part']) await text(page).getByText(link, {exact: true}).click();
  await passTime(page, 800);
  assert.equal(await atRest(heightOf), height, 'a part as high as the screen lets nothing grow');
  assert.equal(page.context().pages().length, 1);

  const opened = page.context().waitForEvent('page');
  // In SVG the href of a link is an object and not a string, so a link in a drawing needs its own
  // care to lead anywhere.
  await text(page).getByText('drawn').click();
  assert.equal((await opened).url(), elsewhere);
  await text(page).getByText('liquidity').waitFor();
});

visit(
  'what an article does by itself leads nowhere, and one that breaks off is read like others',
  async visited => {
    const {page} = visited;
    const elsewhere = `${host}/site/other/`;
    // The script taps a link by itself at once and tries to leave after a second. The textarea is
    // never closed, so whatever is added behind the content would be swallowed as its text.
    const content = `<!doctype html><body><p>liquidity</p><a id="out" href="${elsewhere}">another site</a>
    <script>
      out.click();
      setTimeout(() => (location.href = '${elsewhere}'), 1000);
    </script>
    ${paragraphs.join('')}<textarea>`;
    await read(visited, {item: article}, content);
    // Three seconds are well beyond the timer of one second in the article.
    await passTime(page, 3000);
    assert.equal(page.context().pages().length, 1);
    // It has its height.
    await until(async () => (await page.locator('iframe').last().boundingBox())!.height > 800);

    const opened = page.context().waitForEvent('page');
    // A real tap on the very link that the script clicked in vain must still open its page, and
    // the article has to remain in the frame.
    await text(page).getByText('another site').click();
    assert.equal((await opened).url(), elsewhere);
    await text(page).getByText('liquidity').waitFor();
  },
);
