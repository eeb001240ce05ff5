/*
 * Follows authors through the lists of their own posts: drafts, published ones and spam. The first
 * visit uses the posts that the server has for its user, the others prepare the server's pages
 * themselves so that counts and order are known. The links into the lists carry the counts in
 * their names, which makes them the measure of what the app has loaded.
 */
import type {Page} from 'playwright-core';
import {openScreen, passTime, signIn, stateOf} from './appStore';
import {drag, goBack, standing} from './phone';
import {becomes} from './until';
import {visit} from './visit';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name}).last();

/** The names of the ways into the lists, with their counts. */
const links = (page: Page) => page.getByRole('button', {name: /\(\d+\)$/}).allTextContents();

visit(
  'authors find their posts in three lists, delete a draft by a swipe, and open a post in the editor',
  async ({page}) => {
    await signIn(page, 'ada');
    await page.getByRole('tab', {name: 'Selvar', exact: true}).last().click();
    await button(page, 'Write a post').click();
    await button(page, 'Drafts (1)').click();

    const {x, y, width, height} = await standing(button(page, /^Notes for a talk/));
    // The swipe starts 40 pixels inside the right edge and goes 120 to the left: on a row from 0
    // to 390 it runs from 350 to 230. It uncovers the button that deletes.
    const end = x + width - 40;
    await drag(await page.context().newCDPSession(page), [end, y + height / 2], [end - 120, y + height / 2]);
    await button(page, 'Delete').click();
    await button(page, 'OK').click();
    await page.getByText('No drafts').waitFor();
    await goBack(page);
    // The server lists it no more, or it would be back.
    await passTime(page, 1000);
    // A list without posts has no link at all, so the drafts vanish from the names and don't
    // appear with a zero.
    await becomes(() => links(page), ['Published (3)', 'Spam (1)']);

    await button(page, 'Spam (1)').click();
    await button(page, /^Buy my course/).click();
    await becomes(() => stateOf(page, 'nav.current'), 'SelvarDraftsScreen');
    await goBack(page);

    await button(page, 'Published (3)').click();
    await button(page, /^Patience/).waitFor();
    // Written in capitals to show that the search takes `Good coffee` all the same.
    await page.getByLabel('Search posts').last().fill('COFFEE');
    await button(page, /^Patience/).waitFor({state: 'hidden'});
    await button(page, /^Good coffee/).click();
    await passTime(page, 1000);
    await becomes(() => stateOf(page, 'nav.current'), 'PostEditorScreen');
  },
);

visit('own posts come page by page, and stand while the server fails', async ({page, answerNext}) => {
  // Without `active` a post counts as a draft. The one with `active: true` below is the published
  // one.
  const post = (id: number) => ({
    id,
    text: {title: `Post ${id}`, blocks: []},
    date: '14.06.2026 10:00:00',
    updatedAt: '14.06.2026 10:00:00',
  });
  // Page 1 has two answers, used in this order: the first time it succeeds, the next time it
  // fails.
  const answers = [
    {path: '/account/posts/?page=1', body: {posts: [post(1)], more: true}},
    {path: '/account/posts/?page=2', body: {posts: [post(2), post(3)], more: true}},
    {path: '/account/posts/?page=3', body: {posts: [{...post(4), active: true}], more: false}},
    {path: '/account/posts/?page=1', status: 500},
  ];
  // Each answer is registered before the next one, which keeps the two for page 1 in order.
  for (const answer of answers) await answerNext(answer);
  await signIn(page, 'ada');
  await openScreen(page, 'SelvarPostSettingsScreen');
  await button(page, 'Published (1)').click();
  await goBack(page);
  await passTime(page, 1000);
  // Posts 1, 2 and 3 are drafts and 4 is published. These counts need all three pages, and they
  // must outlast the refused question for page 1.
  await becomes(() => links(page), ['Drafts (3)', 'Published (1)']);
});

visit(
  'a search that is pasted while the drafts are being measured finds its draft',
  async ({page, answerNext}) => {
    // Adding 10 to the place keeps the seconds at two digits, from 10 to 39, so each post has its
    // own time and `Post 29` is the latest.
    const posts = Array.from({length: 30}, (_, place) => ({
      id: place + 1,
      text: {title: `Post ${place}`, blocks: []},
      date: '14.06.2026 10:00:00',
      updatedAt: `14.06.2026 10:00:${place + 10}`,
    }));
    await answerNext({path: '/account/posts/?page=1', body: {posts, more: false}});
    await signIn(page, 'ada');
    await openScreen(page, 'SelvarPostSettingsScreen');
    await button(page, 'Drafts (30)').click();
    const search = page.getByLabel('Search posts').last();
    await search.fill('Post 25');
    await button(page, /^Post 29/).waitFor({state: 'hidden'});

    // The browser has measured all rows, and the page hears of it only when its list is short again.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
    // While the clock stands, emptying the field brings the whole list back, and the second search
    // follows before the page's timers can run.
    await search.fill('');
    // A new observer reports once after the next layout, even if no size has changed. It isn't
    // bound to the paused clock, so it tells when the browser has measured.
    await page.evaluate(
      () => new Promise<void>(measured => new ResizeObserver(() => measured()).observe(document.body)),
    );
    await search.fill('Post 25');
    // Gives the waiting timers 100 milliseconds in a controlled way before time runs freely again.
    // The draft must then be there to be clicked.
    await page.clock.runFor(100);
    await page.clock.resume();
    await button(page, /^Post 25/).click();
    await becomes(() => stateOf(page, 'nav.current'), 'PostEditorScreen');
  },
);
