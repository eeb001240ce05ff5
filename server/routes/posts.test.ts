/*
 * Runs posts, feeds, tags, points and polls through the routes as different users of one server.
 * Each test starts from a reset world at the same moment and moves the clock through `passed`,
 * which the server reads anew on every call. Several requests in a test depend on the state left
 * by those before them, so their order matters.
 */
import type {FullPost, SelvarPostPage} from '#/types/selvar';
import {asking, serveClients, testStart} from '../forTests';

/**
 * In milliseconds like the test clock, whereas the dates of posts are in seconds.
 */
const HOUR = 3_600_000;

let served: Awaited<ReturnType<typeof serveClients>>;
let passed = 0;

beforeAll(async () => {
  served = await serveClients({clock: () => testStart + passed});
});
afterAll(() => served.stop());
beforeEach(() => {
  passed = 0;
  served.world.reset();
});

test('a post appears at its date once it is published, with its pictures and hashtags', async () => {
  // Boris is signed in as account 2; the guest has no account and therefore sees public posts
  // only.
  const [boris, guest] = [asking(served.world, 2, 'posts'), asking(served.world, undefined, 'posts')];
  const {id} = await boris('POST posts/', {title: 'Tomorrow'});
  // The picture is sent as data and the hashtag without an id, so saving has to store the one and
  // number the other.
  const text = {
    title: 'Tomorrow',
    announcement: null,
    image: {value: 'data:image/png;base64,aGk='},
    hashtags: {value: [{id: null, value: '#fresh'}]},
    blocks: [{type: 'text', value: 'Hello'}],
  };
  // `testStart` is in milliseconds, so it is divided by 1000; the post is due 3600 seconds, one
  // hour, after the start.
  await boris(`PUT posts/${id}/`, {
    draft: true,
    price: null,
    tariffId: null,
    text,
    date: testStart / 1000 + 3600,
  });
  await boris(`PUT posts/${id}/publish/`);
  const found = async () => (await guest<SelvarPostPage>('GET posts/?page=1&q=tomorrow')).posts;
  // Published but not yet due: the post is missing from the search, and its own address answers as
  // if it did not exist.
  expect(await found()).toEqual([]);
  expect((await guest(`GET posts/${id}/`)).code).toBe('error.not_found');

  // Two hours after the start is one hour past the post's date.
  passed = 2 * HOUR;
  // The picture sent as data must come back as an http address.
  expect(await found()).toMatchObject([
    {id, author: {nickname: 'Boris'}, image: expect.stringMatching(/^http/)},
  ]);
  const [tag] = await guest('GET hashtags/search/?q=fresh');
  expect((await guest<SelvarPostPage>(`GET posts/hashtags/${tag.id}/?page=1`)).posts).toHaveLength(1);
  // By now account 1 can read the post but has not written it, so the answer is forbidden rather
  // than not found.
  expect((await asking(served.world, 1, 'posts')(`DELETE posts/${id}/`)).code).toBe('error.forbidden');
});

test('the feed follows whom the user follows', async () => {
  const boris = asking(served.world, 2, 'posts');
  const feed = async () => (await boris<SelvarPostPage>('GET posts/my-selvar/?page=1')).posts;
  // Following nobody gives an empty feed, not a selection of other posts.
  expect(await feed()).toEqual([]);
  await boris('POST subscriptions/authors/1/');
  const posts = await feed();
  expect(posts.length).toBeGreaterThan(0);
  expect(new Set(posts.map(({author}) => author.nickname))).toEqual(new Set(['Ada']));
  // The count is taken while Boris still follows, so after he stops it must be exactly one lower.
  const {selvarNumFollowers} = await asking(served.world)('GET account/1/profile/');
  await boris('DELETE subscriptions/authors/1/');
  expect((await asking(served.world)('GET account/1/profile/')).selvarNumFollowers).toBe(
    selvarNumFollowers - 1,
  );
});

test('each tag of a post leads to posts that hold it', async () => {
  const guest = asking(served.world, undefined, 'posts');
  const {posts} = await guest<SelvarPostPage>('GET posts/?page=1');
  const {id, text} = await guest<FullPost>(`GET posts/${posts[0].id}/`);
  // Only text blocks carry tags; the others contribute an empty list.
  const tags = text.blocks.flatMap(block => (block.type === 'text' ? (block.text_values ?? []) : []));
  const ticker = tags.find(({type}) => type === 'ticker')!;
  const same = await guest<SelvarPostPage>(`GET posts/tickers/${ticker.id}/?page=1`);
  expect(same.posts.map(post => post.id)).toContain(id);
});

test('points are claimed once in a cycle, and a code counts once', async () => {
  const [ada, boris] = [asking(served.world, 1), asking(served.world, 2)];
  const before = (await ada('GET farming/')).info;
  const {info} = await ada('POST farming/');
  // Balances can be fractions, so they are compared approximately.
  expect(info.balance).toBeCloseTo(before.balance + before.statistics.claim);
  expect((await ada('POST farming/')).code).toBe('error.claim');
  // Five hours are enough for the next claim to be accepted.
  passed = 5 * HOUR;
  expect((await ada('POST farming/')).info.balance).toBeGreaterThan(info.balance);
  const use = () => boris(`GET farming/?referralCode=${info.referralCode}`);
  // The elements are evaluated from left to right, so the first use counts and the second does
  // not. Below, the referrals have grown by one, not two.
  expect([(await use()).successReferralCode, (await use()).successReferralCode]).toEqual([true, false]);
  expect((await ada('GET farming/')).info.referrals).toHaveLength(before.referrals.length + 1);
});

test('an answered poll shows its results with the own pick', async () => {
  const ask = asking(served.world);
  const {survey} = await ask('GET surveys/2/?deviceToken=phone');
  const [question] = survey.questions;
  // Answers are lists of answer ids under the question's id. Picking the one at index 1 gives
  // false, true, false in the results.
  const answers = {[question.id]: [question.answers[1].id]};
  const {results} = await ask('POST surveys/2/', {answers, deviceToken: 'phone'});
  const shown = results.questions[0].answers;
  expect(shown.map(({checked}: {checked: boolean}) => checked)).toEqual([false, true, false]);
  expect(shown.reduce((sum: number, {percent}: {percent: number}) => sum + percent, 0)).toBeCloseTo(100);
  expect((await ask('GET surveys/2/?deviceToken=phone')).results).toEqual(results);
  // Another device token is another person, who still gets the questions.
  expect((await ask('GET surveys/2/?deviceToken=other')).survey).toBeDefined();
});
