/*
 * Tests the news and comment routes through real requests to a served world. The clock is
 * testStart plus passed, so a test moves time by setting passed, and the world is reset before
 * each test. Most tests ask for a list, pick an article from it, act as a certain user and compare
 * what later requests report. The second argument of asking is the user's id; without it the
 * request comes from a guest.
 */
import type {CommentItem, CommentPage} from '#/types/comments';
import type {NewsItem, NewsPage} from '#/types/news';
import {asking, serveClients, testStart} from '../forTests';

const HOUR = 3_600_000;

let served: Awaited<ReturnType<typeof serveClients>>;
/**
 * Milliseconds since testStart. The clock reads it at each call, so an assignment takes effect
 * with the next request.
 */
let passed = 0;

beforeAll(async () => {
  // Another time than that of the client: signatures follow the real one.
  served = await serveClients({clock: () => testStart + passed});
});
afterAll(() => served.stop());
beforeEach(() => {
  passed = 0;
  served.world.reset();
});

const ids = (page: NewsPage) => page.items.map(({id}) => id);

test('news page without gaps, differ by language, and new ones come on top', async () => {
  const ask = asking(served.world);
  const [first, second] = [
    await ask<NewsPage>('GET articles/rubrics/-1/?page=1'),
    await ask<NewsPage>('GET articles/rubrics/-1/?page=2'),
  ];
  // Two pages of 20 with no article in both make 40 different ids. An overlap or a short page
  // would make the set smaller.
  expect(new Set([...ids(first), ...ids(second)]).size).toBe(40);
  const both = await ask<NewsPage>('GET articles/rubrics/-1/?page=1&langCodes=de');
  expect(both.total).toBeGreaterThan(first.total);

  passed = 2 * HOUR;
  const later = ids(await ask<NewsPage>('GET articles/rubrics/-1/?page=1'));
  // Tells how many articles have come on top since the first request. If it is 3, the 17 entries
  // after them must equal the first 17 of the old page, so nothing was reordered or lost.
  const known = later.indexOf(ids(first)[0]);
  expect(known).toBeGreaterThan(0);
  expect(later.slice(known)).toEqual(ids(first).slice(0, 20 - known));
});

// "bit" is found inside "bitcoin" when parts of words count, but a strict search wants the whole
// word and finds nothing.
test.each([
  ['searchQuery=bit&searchType=any', true],
  ['searchQuery=bit&searchType=strict', false],
  ['searchQuery=bitcoin&searchType=strict', true],
])('search %s', async (query, finds) => {
  const found = await asking(served.world)<NewsPage>(`GET articles/search/?${query}&searchLocation=title`);
  expect(found.total > 0).toBe(finds);
  // With no results this holds trivially, so the line above is what proves that something was
  // found.
  expect(found.items.every(item => /bit/i.test(item.title!))).toBe(true);
});

test('the comments served are as many as the article says, and one of them is mine', async () => {
  const ask = asking(served.world, 1);
  const hot = await ask<NewsPage>('GET articles/rubrics/0/');
  const {id} = hot.items.at(-1) as NewsItem;
  const mine = await ask<CommentItem>(`POST articles/${id}/comments/`, {content: 'Hello'});
  const {numberComments} = await ask<NewsItem>(`GET articles/${id}/`);

  const seen: CommentItem[] = [];
  for (let page = 1, more = true; more; page++) {
    const answer = await ask<CommentPage>(`GET articles/${id}/comments/?page=${page}&sortDir=asc`);
    seen.push(...answer.items);
    // The parentheses are needed: a statement that starts with a brace would be read as a block.
    // The value decides whether the loop asks for another page.
    ({more} = answer);
  }
  // Ids are compared through a set, so a comment served on two pages would not make up for a
  // missing one.
  expect(new Set(seen.map(comment => comment.id)).size).toBe(numberComments);
  // Pages run from old to new, so the comment just written has to be the very last.
  expect(seen.at(-1)).toMatchObject({id: mine.id, content: 'Hello', author: {nickname: 'Ada'}});
  const dates = seen.map(({date}) => date);
  expect(dates).toEqual([...dates].sort((a, b) => a - b));

  // Somebody answers, and the notification center tells so.
  await ask('GET start/?deviceToken=phone');
  // HOUR / 30 is 120,000 ms, or two minutes, and by then the answer is expected. The phone was
  // registered by the start request above, before the time moved on.
  passed = HOUR / 30;
  const [newest] = (await ask<CommentPage>(`GET articles/${id}/comments/?sortDir=desc`)).items;
  expect(newest.toComment?.id).toBe(mine.id);
  const {items} = await ask('GET notification-center/phone/?page=1');
  expect(items[0]).toMatchObject({type: 'comment', read: false, description: newest.content});
});

// The rows lie on both sides of the two limits: 15 minutes for deleting and 60 for editing. The
// last one is well within the time but comes from someone else.
test.each<[minutes: number, method: string, userId: number, end: string]>([
  [14, 'DELETE', 1, 'accepted'],
  [16, 'DELETE', 1, 'error.too_late'],
  [59, 'PUT', 1, 'accepted'],
  [61, 'PUT', 1, 'error.too_late'],
  [1, 'PUT', 2, 'error.forbidden'],
])('after %i minutes %s by user %i', async (minutes, method, userId, end) => {
  const {items} = await asking(served.world)<NewsPage>('GET articles/rubrics/0/');
  const path = `articles/${(items[3] as NewsItem).id}/comments/`;
  const {id} = await asking(served.world, 1)<CommentItem>(`POST ${path}`, {content: 'Hello'});
  passed = minutes * 60_000;
  const call =
    method === 'PUT' ? `PUT articles/comments/${id}/edit/` : `DELETE articles/comments/${id}/delete/`;
  const answer = await asking(served.world, userId)(call, {content: 'Changed'});
  // A successful answer has no code, so it is read as "accepted" and one comparison covers both
  // outcomes.
  expect(answer.code ?? 'accepted').toBe(end);
});

test('reactions count once for each person, and a banned user writes nothing', async () => {
  const [ada, carl] = [asking(served.world, 1), asking(served.world, 4)];
  const {items} = await ada<NewsPage>('GET articles/rubrics/1/');
  const {id, reactions: before = {}} = items[2] as NewsItem;
  await ada(`POST articles/${id}/reactions/like/`);
  await ada(`POST articles/${id}/reactions/love/`);
  const {reactions = {}} = await ada<NewsItem>(`GET articles/${id}/`);
  // The second reaction replaces the first. From 3 likes and 5 loves, the result must be 3 and 6,
  // not 4 and 6.
  expect([reactions.like ?? 0, reactions.love]).toEqual([before.like ?? 0, (before.love ?? 0) + 1]);
  expect((await ada('GET start/')).client.articleReactions).toEqual({love: [id]});
  // User 4 is the banned one: the text and the article are valid, so only the ban can cause this
  // refusal.
  const refused = await carl(`POST articles/${id}/comments/`, {content: 'Buy!'});
  expect(refused.code).toBe('error.add_comment_block_in_comment');
});
