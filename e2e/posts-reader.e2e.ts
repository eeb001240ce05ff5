/*
 * Plays through the post reader in a page driven by Playwright: reading, commenting, following
 * tags, arriving from pushes and notifications, failing answers and blocking an author. The visits
 * mostly open the reader straight by its screen name with one shared post, and take that post's
 * heading as the sign that it is drawn or gone. What they check comes partly from the page and
 * partly from the app's store through stateOf. Listeners, held answers and prepared answers have
 * to be in place before the step that sends the request, or that request goes by unnoticed.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf, whenDrawn, whenStarted} from './appStore';
import {goBack, scrollFor} from './phone';
import {becomes, until} from './until';
import {visit} from './visit';

/** A post with every kind of block. */
const item = {id: 50225};
/**
 * Has to be the title that the server gives to post 50225, since the visits recognise the open
 * post by this heading.
 */
const title = 'A small guide to big words';

/** The title of the first post below a hashtag. */
async function firstTitle(page: Page): Promise<string> {
  // The store is asked again until the title is there. The `?.` covers the time before the payload
  // has any posts, and String turns the untyped result into text for the locators.
  return String(await until(() => stateOf(page, 'selvar.selvar_hashtag_posts_payload.posts?.[0].title')));
}

/**
 * A screen that has been covered can stay in the document, so one name may match several times.
 * The last match belongs to the screen opened latest.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', {name, exact: true}).last();
const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();

visit('a post is read, looked at and commented on, and counts as one view', async ({page}) => {
  const views: string[] = [];
  // Listens from before the sign-in, so a view that is sent too early is caught as well.
  page.on('request', request => request.url().endsWith('/view/') && views.push(request.url()));
  await signIn(page, 'ada');
  await openScreen(page, 'SelvarReadPostScreen', {item});
  await heading(page, title).waitFor();

  const picture = button(page, 'Picture');
  await picture.scrollIntoViewIfNeeded();
  await picture.click();
  // The last element with the image role is the enlarged picture. Its inner img shows that it has
  // loaded, and the same img being detached shows that the second click has closed it.
  const opened = page.getByRole('img').last();
  await opened.locator('img').waitFor();
  await opened.click();
  await opened.locator('img').waitFor({state: 'detached'});

  await page.getByPlaceholder('Your comment').last().fill('Now I know what a node is.');
  await passTime(page, 1000);
  await button(page, 'Send').click();
  await page.getByText('Now I know what a node is.', {exact: true}).last().waitFor();
  // Reading, enlarging the picture and commenting must not have sent a view yet. This has to be
  // checked before goBack, as the view is expected on leaving.
  assert.deepEqual(views, []);
  await goBack(page);
  await heading(page, title).waitFor({state: 'detached'});
  await until(() => views.length);
  // The first view ends the wait above. One more second gives a repeated view time to turn up,
  // which the count of exactly 1 would then reveal.
  await passTime(page, 1000);
  assert.equal(views.length, 1);
});

visit('who has read a post as a guest sees whom he follows after signing in', async ({page}) => {
  // Used twice, as a guest and after signing in, so that the second opening meets whatever the
  // first one has left in the store.
  const open = async () => {
    await openScreen(page, 'SelvarReadPostScreen', {item});
    await heading(page, title).waitFor();
    await passTime(page, 1000);
  };
  await whenStarted(page);
  await open();
  await goBack(page);
  await passTime(page, 1000);
  await signIn(page, 'ada');
  await open();
  // Merely opening the post again has to fill the list of followed authors. No list of posts is
  // opened in between that could have done it.
  await becomes(() => stateOf(page, 'selvar.user_subscriptions.authors.length > 0'), true);
});

visit('the comments of a long post come when its reader is near them', async ({page, holdNext}) => {
  const asked: string[] = [];
  page.on('request', request => request.url().includes('/comments/') && asked.push(request.url()));
  await whenStarted(page);
  await openScreen(page, 'SelvarReadPostScreen', {item});
  await heading(page, title).waitFor();
  await signIn(page, 'ada');
  await passTime(page, 1000);
  // The post has been open for a second, signed in and not scrolled, and its comments must not
  // have been asked for.
  assert.deepEqual(asked, []);
  // The request goes out but its answer is kept back, so the number in the heading cannot come
  // from the loaded comments. The pattern wants a first digit from 1 to 9: "Comments (12):" fits,
  // "Comments (0):" does not.
  const letGo = holdNext({path: '/comments/'});
  await scrollFor(
    page,
    300,
    until(() => asked.length),
  );
  // They are counted before they have come.
  await page.getByText(/^Comments \([1-9]\d*\):$/).waitFor();
  letGo();
});

visit('the tags of a post lead to others like it, and back', async ({page}) => {
  await signIn(page, 'ada');
  await openScreen(page, 'SelvarReadPostScreen', {item});
  const tag = page.getByRole('link', {name: '#Staking', exact: true});
  await tag.scrollIntoViewIfNeeded();
  await tag.click();
  await heading(page, '#Staking').waitFor();
  await button(page, 'Subscribe').click();
  // The changed label is the sign that the subscription has been taken over.
  await button(page, 'Unsubscribe').waitFor();

  // Another post opens in the same reader, and another tag in the same list.
  const next = await firstTitle(page);
  await page.getByText(next, {exact: true}).first().click();
  await heading(page, next).waitFor();
  // A second reader lying over the first would bring a second comment field, so a count of one
  // proves that the same reader was used again.
  assert.equal(await page.getByPlaceholder('Your comment').count(), 1);
  await goBack(page);
  await heading(page, title).waitFor({state: 'detached'});
});

visit('a post that a push opens leaves the comment that was begun under another one', async ({page}) => {
  await signIn(page, 'ada');
  await openScreen(page, 'SelvarReadPostScreen', {item});
  // A locator is looked up anew at each use. This one therefore reads the field of whichever post
  // is shown at that moment, which the two checks below rely on.
  const comment = page.getByPlaceholder('Your comment').last();
  await comment.fill('Now I know');
  // Opens post 50230 over 50225 while a comment is half written. Its field has to be empty, and
  // going back has to bring the draft out again, so drafts must be kept apart by post.
  await openScreen(page, 'SelvarReadPostScreen', {item: {id: item.id + 5}, toComments: true});
  await becomes(() => comment.inputValue(), '');
  await goBack(page);
  await becomes(() => comment.inputValue(), 'Now I know');
});

visit(
  'a tapped notification leads to the comments of its post, also right after the start',
  async ({page}) => {
    // Waits only for the first drawing, unlike the visits that use whenStarted, so that the screen
    // is asked for as early as possible.
    await whenDrawn(page);
    await openScreen(page, 'SelvarReadPostScreen', {item, toComments: true});
    const comments = page.getByText(/^Comments \(\d+\)/).last();
    await comments.waitFor();
    // The heading counts as reached when its top is at most 200 pixels below the top of the page.
    // An element that isn't visible has no box, which is why the wait for it comes first.
    const areThere = async () => (await comments.boundingBox())!.y <= 200;
    await until(areThere);

    // Another one, while this post is read.
    await scrollFor(page, -1000, heading(page, title).click({trial: true}));
    await passTime(page, 500);
    // The parameters are the same as the first time, yet the reader has to jump again. The scroll
    // up to the title has made areThere false beforehand, otherwise the wait below would prove
    // nothing.
    await openScreen(page, 'SelvarReadPostScreen', {item, toComments: true});
    await until(areThere);
  },
);

visit('a tapped notification shows the new comment of a post that is open', async told => {
  const {page, openOtherPhone} = told;
  await signIn(page, 'ada');
  await openScreen(page, 'SelvarReadPostScreen', {item, toComments: true});
  await page
    .getByText(/^Comments \(\d+\)/)
    .last()
    .waitFor();

  const other = await openOtherPhone();
  await signIn(other, 'boris');
  const comment = {action: 1, post_id: item.id, text: 'News for Ada.'};
  // Sends the comment through the store of the other phone, without its screens. The cast lets the
  // additional field past the check of the action's type, which names only `type`.
  await dispatch(other, {type: 'SELVAR_COMMENT_ACTION_REQUEST', selvar_comment_action_data: comment} as {
    type: string;
  });
  // The payload is keyed by post id. Once the other phone holds comments for this post, Ada's
  // phone may ask; asking sooner could bring a list without the new one.
  await until(() => stateOf(other, `selvar.selvar_comments_payload[${item.id}].items.length`));

  await openScreen(page, 'SelvarReadPostScreen', {item, toComments: true});
  const written = page.getByText(comment.text, {exact: true});
  // boundingBox waits until the comment is in the document, so this covers both its arrival and
  // its place within the upper 800 pixels.
  await until(async () => (await written.boundingBox())!.y < 800);
});

visit('a post is read whatever its answers lack', async ({page, answerNext}) => {
  // Null stands wherever the reader might expect a value: avatar, date, image, reactions, a whole
  // block, the words of a quote, an entry of a list.
  const author = {id: 7, nickname: 'Nell', avatar: null};
  const post = {id: 99, title: 'Gaps', date: null, image: null, numComments: 1, reactions: null, author};
  const blocks = [
    null,
    {type: 'quote', value: {quote: null, author: 'Anon'}},
    {type: 'marked_list', value: [null, 'An entry']},
    {type: 'text', value: 'The end', text_values: null},
  ];
  const comments = [{id: 1, date: 1, text: 'No face', author, reactions: null, toComment: null}];
  await signIn(page, 'ada');
  await answerNext({path: '/posts/99/comments/', body: {comments, more: false, total: 1}});
  await answerNext({path: '/posts/99/', body: {...post, text: {title: 'Gaps', blocks}}});
  await openScreen(page, 'SelvarReadPostScreen', {item: {id: 99}});
  // Each text stands beside a gap, so seeing it proves that the gap did not stop the drawing. "An
  // entry" follows a null entry, and "No face" is by an author without an avatar.
  for (const text of ['Gaps', 'Anon', 'An entry', 'The end', 'No face'])
    await page.getByText(text, {exact: true}).last().waitFor();
});

visit('the post that was opened last is shown, and one that failed is tried again', async visited => {
  const {page, answerNext, holdNext} = visited;
  const sorry = page.getByText('This material is unavailable');
  await whenStarted(page);
  // Keeps back the answer for the first post until the second one is on the screen, so that the
  // two arrive in reverse order.
  const letGo = holdNext({path: '/posts/50225/'});
  await openScreen(page, 'SelvarReadPostScreen', {item});
  await page.getByLabel('Back').last().waitFor();
  await answerNext({path: '/posts/50260/', status: 500});
  await openScreen(page, 'SelvarReadPostScreen', {item: {id: 50260}});
  await sorry.waitFor();
  // Asks for the failed post once more. The prepared 500 served one request only, so this time the
  // real post comes and the apology has to go.
  await openScreen(page, 'SelvarReadPostScreen', {item: {id: 50260}, toComments: true});
  await page.getByText('Mining in a flat: please do not').waitFor();
  await sorry.waitFor({state: 'detached'});
  letGo();
  await passTime(page, 1000);
  // count() doesn't wait, hence the second that passes after letGo. The late answer for 50225 must
  // not replace the post that was opened last.
  assert.equal(await heading(page, title).count(), 0);
});

visit('whose author is blocked in the reader, their posts are gone', async ({page}) => {
  await signIn(page, 'ada');
  await openScreen(page, 'SelvarPostsScreen', {type: 'hashtags', item: {id: 4, name: 'staking'}});
  // The title is read from the store while the list is shown, and the same locator later proves
  // that the card has left the list.
  const card = page.getByText(await firstTitle(page), {exact: true});
  await card.click();
  await page.getByLabel('More actions', {exact: true}).first().click();
  await page.getByText('Ignore', {exact: true}).click();
  await page.getByText('Block this user?').waitFor();
  await button(page, 'Ok').click();
  await heading(page, '#Staking').waitFor();
  await card.waitFor({state: 'detached'});
});
