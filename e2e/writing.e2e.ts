/*
 * Drives the post editor through a browser: writing, publishing, scheduling, drafts, dragging,
 * pictures, sign-out and lost connections. The helpers rest on one trait of the editor: a closed
 * block is a button and an open one a textbox, so `write` goes from the first to the second and
 * `rest` closes the block again. The scenarios sign in first, then reach the editor directly or
 * through the list of posts. Outcomes are read from the page and, where a screen or a list
 * matters, from the store, by polling. Waits for short-lived events are begun before the action
 * that causes them.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf} from './appStore';
import {carry, drag, goBack, lift, scroll, standing} from './phone';
import {becomes, until} from './until';
import {visit} from './visit';

/**
 * A string matches any part of the name, whatever its capitals, while a pattern with ^ holds the
 * start. With several matches the last in the document is taken, so 'Text' may also hit a block
 * whose own words contain it.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name}).last();
const field = (page: Page, name: string | RegExp) => page.getByRole('textbox', {name}).last();

async function openEditor(page: Page) {
  await openScreen(page, 'PostEditorScreen');
  await button(page, 'Title of the post').waitFor();
}

/** Writes in a block that is still closed, and leaves it open. */
async function write(page: Page, block: string | RegExp, text: string) {
  // The block must be closed and still empty: once it has text, its button is named by that text,
  // while its textbox keeps the first name. `fill` replaces whatever the field holds.
  await button(page, block).click();
  await field(page, block).fill(text);
}

/** A tap beside the blocks ends the editing. */
const rest = (page: Page) => page.mouse.click(6, 200);

async function begin(page: Page, title: string, preview: string) {
  await standing(button(page, 'Title of the post'));
  await write(page, 'Title of the post', title);
  await write(page, /^Announcement/, preview);
  await rest(page);
}

/**
 * Writes on in the open text, begins a mention and picks the author who is suggested for it. The keyboard stays open
 * meanwhile: what comes after the mention is typed without another tap.
 */
async function typeMention(page: Page, before: string, nickname: string, after: string) {
  await page.keyboard.type(`${before}@${nickname.slice(0, 3).toLowerCase()}`);
  await button(page, `@${nickname}`).click();
  await page.keyboard.type(after);
}

/** The message goes after two seconds. */
const isSent = (page: Page) => page.getByText('The post has been sent for publication').waitFor();

/**
 * Gives undefined as long as the store has no list, so callers ask with `?.` and go on polling.
 */
const titles = async (page: Page) =>
  ((await stateOf(page, 'selvar.selvar_post_list_payload.posts')) as {title: string}[] | undefined)?.map(
    ({title}) => title,
  );

visit('a post with a picked mention is written, published and read', async ({page}) => {
  await signIn(page, 'boris');
  await page.getByRole('tab', {name: 'Selvar', exact: true}).last().click();
  await button(page, 'Write a post').click();
  await button(page, 'Create a post').click();
  await begin(page, 'A calm year', 'Why I sleep well');
  await button(page, 'Text').click();
  await field(page, /^Enter|text/i).waitFor();
  await typeMention(page, 'Thanks to ', 'ada', ' for the idea');
  await button(page, 'Publish now').click();
  // The wait for the message begins before the tap on OK, so a message that goes again soon can't
  // slip by between two steps.
  await Promise.all([isSent(page), button(page, 'OK').click()]);
  await until(async () => (await stateOf(page, 'nav.current')) === 'SelvarPostSettingsScreen');
  await button(page, 'Published (1)').waitFor();
  await goBack(page);

  await page.getByRole('tab', {name: 'All posts', exact: true}).first().click();
  await page.getByRole('tab', {name: 'Selvar', exact: true}).last().click();
  await until(async () => (await titles(page))?.includes('A calm year'));
  await button(page, /^A calm year/).click();
  await page.getByRole('link', {name: '@ada'}).last().click();
  await until(async () => (await stateOf(page, 'nav.current')) === 'UserInfoScreen');
});

visit(
  'a text that is still open when its author leaves is there again, also on another phone',
  async ({page, openOtherPhone}) => {
    await signIn(page, 'boris');
    await openEditor(page);
    await write(page, 'Title of the post', 'Half a thought');
    await write(page, /^Announcement/, 'And the other half');
    // No `rest` comes before this: the announcement is still open, and its text has to be saved by
    // leaving alone.
    await goBack(page);
    // The other phone may look only after the save; otherwise it could ask for the drafts before
    // this one is there.
    await page.getByText('Draft saved').waitFor();

    const other = await openOtherPhone();
    await signIn(other, 'boris');
    await openScreen(other, 'SelvarPostSettingsScreen');
    await button(other, 'Drafts (1)').click();
    await button(other, /^Half a thought/).click();
    await button(other, 'And the other half').waitFor();
  },
);

visit('a chapter from another phone stays when a word is changed here', async ({page, openOtherPhone}) => {
  const openDraft = async (phone: Page) => {
    await button(phone, 'Drafts (1)').click();
    await button(phone, /^On two phones/).click();
    await button(phone, /^A short/).waitFor();
  };
  // What still slides in isn't met.
  const leave = async (phone: Page) => {
    await passTime(phone, 500);
    await goBack(phone);
    await until(async () => (await stateOf(phone, 'nav.current')) !== 'PostEditorScreen');
  };
  await signIn(page, 'boris');
  await openScreen(page, 'SelvarPostSettingsScreen');
  await button(page, 'Create a post').click();
  await begin(page, 'On two phones', 'A short announcement');
  await leave(page);
  // This phone opens the draft before the other one changes it, so it holds a version without the
  // second chapter. Opened later, it would simply load the chapter, and nothing would be tested.
  await openDraft(page);

  const other = await openOtherPhone();
  await signIn(other, 'boris');
  await openScreen(other, 'SelvarPostSettingsScreen');
  await openDraft(other);
  await button(other, 'Text').click();
  await other.keyboard.type('The second chapter');
  await leave(other);
  await other.getByText('Draft saved').waitFor();

  // Closed, the block goes by its text, "A short announcement"; once open, its field goes by
  // "Announcement". Hence the two different names for one block.
  await button(page, /^A short/).click();
  await field(page, /^Announcement/).fill('A longer announcement');
  await leave(page);
  await passTime(page, 500);
  await button(page, /^On two phones/).click();
  await button(page, 'The second chapter').waitFor();
  await button(page, 'A longer announcement').waitFor();
});

visit('blocks are dragged to another place and deleted by a swipe', async ({page}) => {
  await signIn(page, 'boris');
  await openEditor(page);
  await begin(page, 'In order', 'One after the other');
  for (const text of ['First', 'Second', 'Third']) {
    await button(page, 'Text').click();
    await page.keyboard.type(text);
    await rest(page);
    // Only a closed block has its text as the name of its button, and the steps below find the
    // blocks by these names.
    await button(page, text).waitFor();
  }
  const top = async (name: string) => (await button(page, name).boundingBox())!.y;
  const order = async () => {
    const places = await Promise.all(
      ['First', 'Second', 'Third'].map(async name => ({name, y: await top(name)})),
    );
    return places.sort((a, b) => a.y - b.y).map(({name}) => name);
  };
  const third = await lift(page, button(page, 'Third'));
  // The way is negative, which is up, and 10 pixels longer than the distance between the two tops.
  // With "First" at 300 and "Third" at 420 it is 300 - 420 - 10 = -130, so "Third" ends above
  // "First".
  await carry(page, third, (await top('First')) - (await top('Third')) - 10);
  await becomes(order, ['Third', 'First', 'Second']);
  // Without a finger, too.
  await button(page, 'Third').press('Alt+ArrowDown');
  await becomes(order, ['First', 'Third', 'Second']);
  await button(page, 'Third').press('Alt+ArrowUp');
  await becomes(order, ['Third', 'First', 'Second']);

  const {x, y, width, height} = await standing(button(page, 'First'));
  // The swipe starts 20 pixels inside the right edge, at half the height, and goes 120 to the
  // left. A block at x = 16 that is 358 wide is touched at 354 and let go at 234.
  const [end, middle] = [x + width - 20, y + height / 2];
  await drag(await page.context().newCDPSession(page), [end, middle], [end - 120, middle]);
  // Each block has one: title, preview, "Third" come first.
  await page.getByRole('button', {name: 'Delete'}).nth(3).click();
  await button(page, 'First').waitFor({state: 'hidden'});
  await button(page, 'Second').waitFor();
});

visit('what is being written stays above the toolbar, also on a low page', async ({page}) => {
  await page.setViewportSize({width: 390, height: 500});
  await signIn(page, 'boris');
  await openEditor(page);
  await begin(page, 'Low', 'Like above a keyboard');
  await button(page, 'Text').click();
  /** How much of the page is free above and below the open text. */
  const room = async () => {
    const [text, tool] = [
      await field(page, /^Enter/).boundingBox(),
      await button(page, 'Text').boundingBox(),
    ];
    // For a text at y = 100 that is 40 high, and a toolbar button at y = 200, this gives 44 above
    // and 200 - 100 - 40 = 60 below. A negative `below` means that the toolbar covers the end of
    // the text.
    return {above: text!.y - 56, below: tool!.y - text!.y - text!.height};
  };
  const isSeen = async () => (await room()).above >= 0 && (await room()).below > 0;
  await becomes(isSeen, true);
  await passTime(page, 1000);
  for (const line of ['One', 'Two', 'Three', 'Four', 'Five', 'Six', 'Seven', 'Eight', 'Nine', 'Ten']) {
    await page.keyboard.type(line);
    await page.keyboard.press('Enter');
    // Checked after each line, since the text grows with it and may pass the toolbar at any of
    // them.
    await becomes(isSeen, true);
  }

  // A text that is higher than the page is written on at its end.
  await field(page, /^Enter/).fill('Line after line\n'.repeat(40) + 'The end');
  await rest(page);
  await button(page, /^Line after line/).click();
  // The store is told directly that a keyboard is open. The cast lets the additional field
  // through, as `dispatch` is given a plain action type here.
  await dispatch(page, {type: 'SET_KEYBOARD', keyboard_visible: true} as {type: string});
  await passTime(page, 1000);
  // Only the lower edge counts now: a text higher than the page can't have its top in view while
  // its end is.
  await until(async () => (await room()).below > 0);
});

visit(
  'suggestions stand under their block, also when the page has moved before they come',
  async ({page, holdNext}) => {
    await signIn(page, 'boris');
    await openEditor(page);
    await begin(page, 'High', 'A text longer than the page');
    await button(page, 'Text').click();
    await field(page, /^Enter/).fill('Line after line\n'.repeat(40));
    await rest(page);
    await button(page, 'Hashtags').click();
    await passTime(page, 1000);
    // Both the hold and the wait for the request are set up before typing, or the search could be
    // sent, and even answered, unnoticed. Then the order matters: the request is out, the page
    // scrolls, and only after that does the answer come.
    const letGo = holdNext({path: '/hashtags/search/'});
    const asked = page.waitForRequest(/hashtags\/search/);
    await page.keyboard.type('bitcoi');
    await asked;
    await scroll(page, -200);
    letGo();
    const gap = async () => {
      const [chip, found] = [field(page, 'hashtag'), button(page, '#bitcoin')].map(thing =>
        thing.boundingBox(),
      );
      // Measured from top to top: a field at 200 and a suggestion at 240 give 40, which passes.
      // Zero or less would put the suggestion level with the field or above it, 60 or more too far
      // away.
      return (await found)!.y - (await chip)!.y;
    };
    await until(async () => (await gap()) > 0 && (await gap()) < 60);
  },
);

visit('a picture whose sending was not answered stands once', async ({page, loseAnswers, moveServers}) => {
  // A grey one of 650 x 400 pixels, which is the least.
  const makePicture = () => {
    const canvas = Object.assign(document.createElement('canvas'), {width: 650, height: 400});
    canvas.getContext('2d')!.fillRect(0, 0, 650, 400);
    return canvas.toDataURL().split(',')[1];
  };
  const pictures = page.getByRole('img', {name: 'Picture', exact: true});
  await signIn(page, 'boris');
  await openScreen(page, 'SelvarPostSettingsScreen');
  await button(page, 'Create a post').click();
  await begin(page, 'With a view', 'A short announcement');
  await goBack(page);
  await passTime(page, 1000);
  await button(page, 'Drafts (1)').click();
  await button(page, /^With a view/).click();

  await button(page, 'Picture').click();
  // Listened for before the tap, because the event isn't repeated for a listener that comes late.
  const chosen = page.waitForEvent('filechooser');
  await page.getByRole('button', {name: 'Picture', exact: true}).first().click();
  const buffer = Buffer.from(await page.evaluate(makePicture), 'base64');
  await (await chosen).setFiles({name: 'view.png', mimeType: 'image/png', buffer});
  await rest(page);
  await pictures.waitFor();
  // From here the PUT that saves the post gets no answer, so the app can't tell whether the
  // picture has arrived. Leaving the editor falls into this time.
  const getWell = await loseAnswers('**/posts/*/', 'PUT');
  await goBack(page);
  await getWell();
  await passTime(page, 1000);
  await button(page, /^With a view/).click();
  await pictures.waitFor();
  // It is known with the next save.
  moveServers(60_000);
  await passTime(page, 60_000);
  const addresses = () =>
    pictures.locator('img').evaluateAll(all => all.map(each => each.getAttribute('src')));
  // An address with /uploads/ shows that the picture now comes from the server. Counting earlier
  // would prove little, as a second copy could still appear with that save.
  await until(async () => (await addresses()).some(address => address?.includes('/uploads/')));
  assert.equal((await addresses()).length, 1);
});

visit('a post is scheduled, and published earlier', async ({page}) => {
  await signIn(page, 'boris');
  await openScreen(page, 'SelvarPostSettingsScreen');
  await button(page, 'Create a post').click();
  await begin(page, 'Tomorrow', 'Not before');
  await button(page, 'Schedule').click();
  await button(page, 'OK').click();
  // The pattern stops after the first digit of the minutes, so any time from 10:10 to 10:19 fits.
  // `\s` also accepts a no-break space.
  await page.getByText(/^Your post will be published:\s15\.06\.2026\s10:1/).waitFor();
  // The same button takes no second tap at once.
  await passTime(page, 500);
  await Promise.all([isSent(page), button(page, 'OK').click()]);

  const openAgain = async () => {
    await passTime(page, 1000);
    await button(page, /^Tomorrow/).click();
    await button(page, /^Not before/).waitFor();
  };
  await button(page, 'Published (1)').click();
  await openAgain();
  await button(page, 'Schedule').click();
  await button(page, 'Cancel').click();
  await button(page, 'Publish now').click();
  await page.getByText('Publish the post now?').waitFor();
  await Promise.all([isSent(page), button(page, 'OK').click()]);
  await openAgain();
  await button(page, 'Save').waitFor();
});

visit('the editor closes when its author signs out, and the next user sees nothing of it', async ({page}) => {
  await signIn(page, 'boris');
  await openEditor(page);
  await write(page, 'Title of the post', 'For my eyes only');
  await dispatch(page, {type: 'LOGOUT_REQUEST'});
  await until(async () => (await stateOf(page, 'nav.current')) !== 'PostEditorScreen');
  await signIn(page, 'new');
  await openScreen(page, 'SelvarPostSettingsScreen');
  await button(page, 'Create a post').waitFor();
  await passTime(page, 1000);
  // `count` doesn't wait, so the second passed before it gives late content its chance to show.
  // The pattern covers the title itself and a drafts button with any number.
  assert.equal(await page.getByText(/For my eyes only|Drafts \(/).count(), 0);
});

visit('what is written without a connection reaches the server when it is back', async ({page}) => {
  await signIn(page, 'boris');
  await openScreen(page, 'SelvarPostSettingsScreen');
  await button(page, 'Create a post').click();
  // The connection goes only once the editor has been asked for; the draft listed below is
  // therefore shown without the server's help.
  await page.context().setOffline(true);
  await write(page, 'Title of the post', 'From the train');
  await write(page, /^Announcement/, 'No net here');
  await goBack(page);
  await button(page, 'Drafts (1)').waitFor();
  // Registered while still offline, so that a save sent right after the connection returns is
  // caught. Only a PUT whose address ends in a numeric id counts, such as /posts/12/.
  const sent = page.waitForRequest(
    request => request.method() === 'PUT' && /\/posts\/\d+\/$/.test(request.url()),
  );
  await page.context().setOffline(false);
  assert.match((await sent).postData() ?? '', /No net here/);
  await button(page, 'Drafts (1)').waitFor();
});
