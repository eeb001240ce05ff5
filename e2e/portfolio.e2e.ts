/*
 * Drives the portfolio screen by mouse, touch and keyboard, and compares what is drawn with the
 * app's state, read through `stateOf`. Many visits start from a prepared phone: `holder` has five
 * coins and an empty second portfolio, `longFolio` has sixty coins, and `locked` has the passcode
 * on. Others start bare or sign in. Routes, held answers and waits for requests are set up before
 * the step that causes the request, since they would miss it otherwise.
 */
import assert from 'node:assert/strict';
import type {Locator, Page, Route} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {carry, drag, lift, phoneWith, savedRecord} from './phone';
import {drawnCards, watchFolioCards} from './redraws';
import {atRest, becomes, until} from './until';
import {visit} from './visit';

/**
 * The last match is taken because screens further back can stay in the document with labels of
 * their own.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true}).last();
const text = (page: Page, shown: string) => page.getByText(shown, {exact: true}).last();
/**
 * Measured from the upper edge of the window, so it shrinks as the page scrolls down. An element
 * that isn't visible has no box, and the call then throws.
 */
const top = async (locator: Locator) => (await locator.boundingBox())!.y;
const gone = (locator: Locator) => locator.last().waitFor({state: 'detached'});

async function openPortfolios(page: Page) {
  await whenStarted(page);
  await openScreen(page, 'Portfolio');
}

async function nameFolio(page: Page, name: string) {
  await page.getByRole('textbox').fill(name);
  await button(page, 'Ok').click();
}

/** The portfolios on this device, by their names. */
const names = async (page: Page) =>
  ((await stateOf(page, 'app.folio_all')) as {name: string}[]).map(({name}) => name);

/**
 * The coin's id also serves as its time of creation, so a higher id means a newer coin. The long
 * portfolio's checks rely on that.
 */
const purchase = (coinId: number) => ({
  created: coinId,
  purchases: [
    {
      uid: `p${coinId}`,
      name: 'Purchase',
      sale: false,
      price: 10,
      quantity: 1,
      createDate: 1,
      currency: 'USD',
    },
  ],
});
/**
 * Whole-number keys of an object are listed in ascending order, so the order in which coins are
 * passed is not kept; a wanted order has to come from `created` or a sort setting.
 */
const folio = (id: string, main: boolean, ...coins: number[]) => ({
  id,
  main,
  name: `Portfolio ${id}`,
  createdAt: main ? 1 : 2,
  updatedAt: 1,
  folio_coins: Object.fromEntries(coins.map(coin => [coin, purchase(coin)])),
});
/** Bitcoin, Ethereum, Tether, Solana and Cardano in one, nothing in the other. */
const holder = phoneWith({folio_all: [folio('A', true, 1, 2, 3, 4, 5), folio('B', false)]});

visit(
  'portfolios are made, renamed, become the main one and are deleted without an account',
  async ({page}) => {
    await openPortfolios(page);
    await button(page, 'Add portfolio').click();
    await nameFolio(page, 'Savings');
    await text(page, 'Savings').waitFor();
    // Closed right after: what was saved is on the device.
    await page.reload();
    // The reload has emptied the page's memory, so the name can only come from what was saved.
    await openPortfolios(page);
    await text(page, 'Savings').waitFor();

    await button(page, 'Add portfolio').click();
    await nameFolio(page, 'Fun');
    const menu = () => page.getByRole('button', {name: 'More actions'}).filter({visible: true}).last();
    await page.getByRole('heading', {name: 'Fun'}).waitFor();
    await passTime(page, 500);
    await menu().click();
    await text(page, 'Make the main').click();
    // The main portfolio moves to the front, although 'Savings' was made first.
    await becomes(() => names(page), ['Fun', 'Savings']);
    await passTime(page, 600);

    await menu().click();
    await text(page, 'Delete portfolio').click();
    await button(page, 'Ok').click();
    await gone(page.getByRole('heading', {name: 'Fun'}));
    await becomes(() => names(page), ['Savings']);
  },
);

visit(
  'a held coin is dragged to another place, and nothing opens or turns meanwhile',
  async ({page}) => {
    await openPortfolios(page);
    // A card's label begins with the name and a comma, which keeps it apart from its menu button,
    // labelled like 'Cardano: More actions'.
    const coin = (name: string) => page.getByRole('button', {name: new RegExp(`^${name},`)});
    await coin('Cardano').waitFor();
    await button(page, 'Hide').click();
    await passTime(page, 500);
    const order = async () => {
      const places = await Promise.all(['Cardano', 'Solana', 'Tether'].map(name => top(coin(name))));
      // Turns positions into ranks by counting how many of the three lie higher: tops of 500, 300
      // and 400 give 2, 0 and 1. Scrolling shifts all three alike and so leaves the ranks
      // unchanged.
      return places.map((_, index) => places.filter(place => place < places[index]).length);
    };
    const before = await order();
    await carry(page, await lift(page, coin('Cardano')), 110);
    await passTime(page, 600);
    assert.notDeepEqual(await order(), before);
    // The same screen and the same active portfolio show that the drag neither opened the coin nor
    // turned the page sideways.
    assert.equal(await stateOf(page, 'nav.current'), 'Portfolio');
    assert.equal(await stateOf(page, 'app.folio_active_id'), 'A');
    await text(page, 'Set by user').waitFor();
  },
  holder,
);

const byPrice = {
  sort_modal_currency: 'USD',
  sort_modal_period: 'hr24',
  sort_modal_sort: 'filter_price',
  order: 'desc',
};

visit(
  'a coin stays in the hand while newer prices bring another order',
  async ({page}) => {
    await openPortfolios(page);
    const card = page.getByRole('button', {name: /^Bitcoin,/});
    await card.waitFor();
    await button(page, 'Hide').click();
    await passTime(page, 3000);
    const held = await lift(page, card);
    const records = (await stateOf(page, 'portfolio.info_payload')) as Record<number, object>;
    // With this price Cardano, coin 5, would come first in the descending order by price.
    const info_payload = {...records, 5: {...records[5], priceUsd: 1_000_000}};
    await dispatch(page, {type: 'FOLIO_COINS_INFO_SUCCESS', info_payload} as {type: string});
    // The new price in the label proves that it reached the screen while Bitcoin was still held.
    await page.getByRole('button', {name: /^Cardano, \$ 1,000,000/}).waitFor();
    await carry(page, held, 100);
    // Cardano stands fourth, not first, so the drop is counted in the order from before the new
    // price. Bitcoin has landed behind Ethereum.
    await becomes(() => stateOf(page, 'app.folio_custom_order'), [2, 1, 4, 5, 3]);
  },
  phoneWith({folio_all: [folio('A', true, 1, 2, 3, 4, 5)], folio_active_sort: {A: byPrice}}),
);

const COINS = 60;
/**
 * The ids run from 1 to 60, so coin 60 is the newest and coin 1, Bitcoin, the oldest.
 */
const longFolio = phoneWith({
  folio_all: [folio('A', true, ...Array.from({length: COINS}, (_, place) => place + 1))],
});

/** Opens it, and returns the buttons of its drawn cards when no more of them come. */
async function openLongFolio(page: Page) {
  await openPortfolios(page);
  await button(page, 'Hide').click();
  // Each drawn card has one such button, so counting them counts the cards.
  const menus = page.getByRole('button', {name: /: More actions$/});
  await menus.nth(5).waitFor();
  await passTime(page, 1000);
  return menus;
}

/** The newest coin, which is the first one. */
async function firstCard(page: Page, menus: Locator) {
  // The label 'Name: More actions' yields the part before the colon, which then finds the card
  // whose label starts with 'Name,'.
  const name = (await menus.first().getAttribute('aria-label'))!.split(':')[0];
  return page.getByRole('button', {name: new RegExp(`^${name},`)});
}

visit(
  "a long portfolio's cards come as its reader nears them, also while he drags one",
  async ({page}) => {
    const menus = await openLongFolio(page);
    // Fewer than 30 of the 60 cards may be drawn at first; otherwise the visit would not show that
    // cards come later.
    assert.ok((await menus.count()) < COINS / 2);
    const ids = async () => (await stateOf(page, 'app.folio_custom_order')) as number[];

    const card = await firstCard(page, menus);
    const [x] = await lift(page, card);
    // Held near the lower edge, the card makes the page scroll under it, and the loop below keeps
    // that going until the end of the list is in sight.
    await page.mouse.move(x, 775, {steps: 10});
    const bottom = page.getByText('Add coin to portfolio').last();
    let looks = 0;
    await until(async () => {
      // No finger stands quite still; the page may have been too busy to notice where it came to rest.
      await page.mouse.move(x, 775 + (looks++ % 2));
      await page.clock.runFor(500);
      return (await top(bottom)) < 844;
    });
    await page.mouse.up();
    // The saved order must name all 60 coins, even those whose cards had not been drawn when the
    // drag began.
    await becomes(async () => (await ids()).length, COINS);
    // Counts down from 59 to 1, newest first: place 0 gives 59 and place 58 gives 1. The drag may
    // move coin 60 but must not disturb the rest.
    const others = Array.from({length: COINS - 1}, (_, place) => COINS - 1 - place);
    assert.deepEqual(
      (await ids()).filter(id => id !== COINS),
      others,
    );
    // An index above 50 means one of the last nine places. The exact one depends on where the
    // scrolling stopped.
    assert.ok((await ids()).indexOf(COINS) > COINS - 10);
    await page.getByRole('button', {name: /^Bitcoin,/}).waitFor();
  },
  longFolio,
);

visit(
  'who leaps far down a long portfolio stays there while its cards come',
  async ({page}) => {
    const menus = await openLongFolio(page);
    const drawn = await menus.count();
    const place = () => top(text(page, 'Portfolio A'));
    const start = await place();
    const WAY = 3000;
    // The wheel acts on what lies under the pointer, so the pointer is first put over the list.
    await page.mouse.move(195, 500);
    await page.mouse.wheel(0, WAY);
    await until(async () => (await menus.count()) > drawn);
    await passTime(page, 1000);
    // The title must have moved by exactly the 3000 pixels of the wheel. Cards that come above or
    // below must not push the reader away from his place.
    assert.equal(await atRest(place), start - WAY);
  },
  longFolio,
);

visit(
  'a card keeps the focus while the keyboard scrolls far away from it',
  async ({page}) => {
    const menus = await openLongFolio(page);
    // Found by its label and not by its number, since the fourth button may be another one once
    // more cards have come.
    const menu = page.getByLabel((await menus.nth(3).getAttribute('aria-label'))!).last();
    const start = await top(menu);
    await menu.focus();
    for (let pages = 1; pages <= 4; pages++) {
      await page.keyboard.press('PageDown');
      // The distance adds up: after the fourth key press the button must lie more than 2000 pixels
      // higher than at the start.
      await until(async () => start - (await top(menu)) > pages * 500);
      await passTime(page, 500);
    }
    // If the card had been taken out of the page while far away, the focus would have gone with
    // it.
    assert.ok(await menu.evaluate(element => element === document.activeElement));
  },
  longFolio,
);

visit(
  'a window that has grown is filled with cards',
  async ({page}) => {
    const menus = await openLongFolio(page);
    await page.setViewportSize({width: 390, height: 1300});
    await until(async () => (await menus.count()) > 10);
  },
  {...longFolio, viewport: {width: 390, height: 400}},
);

visit(
  'a card that the keyboard moves far down keeps the focus and stays in sight',
  async ({page}) => {
    const card = await firstCard(page, await openLongFolio(page));
    await card.focus();
    const MOVES = 30;
    for (let place = 1; place <= MOVES; place++) {
      await page.keyboard.press('Alt+ArrowDown');
      // The newest coin starts at index 0 and each key press takes it one place down. Waiting for
      // the index keeps the next press from overtaking the move.
      await becomes(
        async () => ((await stateOf(page, 'app.folio_custom_order')) as number[]).indexOf(COINS),
        place,
      );
      await page.clock.runFor(400);
    }
    await until(async () => (await top(card)) > 100 && (await top(card)) < 700);
    assert.ok(await card.evaluate(element => element === document.activeElement));
  },
  longFolio,
);

visit(
  'a portfolio comes to rest: then it asks for no more frames',
  async ({page}) => {
    await openPortfolios(page);
    await page.getByRole('button', {name: /^Cardano,/}).waitFor();
    // Wraps the page's own function so that each frame that runs is counted in the global
    // `frames`. The loop below sets that to 0 before each round.
    await page.evaluate(`{
      const ask = requestAnimationFrame;
      requestAnimationFrame = draw => ask(time => (frames++, draw(time)));
    }`);
    await until(async () => {
      await page.evaluate('globalThis.frames = 0');
      await passTime(page, 1000);
      // A second with frames is no failure yet; the round is repeated, which gives animations that
      // are still under way time to finish.
      return (await page.evaluate('frames')) === 0;
    });
  },
  holder,
);

visit(
  'portfolios page sideways, and a coin moves into another one',
  async ({page}) => {
    await openPortfolios(page);
    // By its role, since the market behind has such a label, too.
    await page.getByRole('button', {name: 'Solana: More actions'}).click();
    await text(page, 'Transfer coin').click();
    await page.getByText('Transfer portfolio', {exact: true}).click();
    await text(page, 'Portfolio B').click();
    await button(page, 'Ok').click();
    // Solana is coin 4: it leaves the first list and is all that the second one holds.
    await becomes(
      () => stateOf(page, 'app.folio_all.map(({folio_coins}) => Object.keys(folio_coins))'),
      [['1', '2', '3', '5'], ['4']],
    );
    await passTime(page, 600);
    // The finger goes 280 pixels to the left at an unchanged height, which brings the next
    // portfolio.
    await drag(await page.context().newCDPSession(page), [340, 600], [60, 600]);
    await page.getByRole('heading', {name: 'Portfolio B'}).waitFor();
    await becomes(() => stateOf(page, 'app.folio_active_id'), 'B');
  },
  holder,
);

visit('with an account, a change that was refused leaves everything in its place', async ({page}) => {
  await signIn(page, 'ada');
  await openScreen(page, 'Portfolio');
  await page.getByRole('heading', {name: 'Long term'}).waitFor();
  await passTime(page, 2000);
  const held = await names(page);

  // Only the making of a portfolio fails; reading the list goes through, so the names on the phone
  // can be compared.
  const refuse = (route: Route) =>
    route.request().method() === 'POST' ? route.fulfill({status: 500, json: {}}) : route.continue();
  await page.route('**/trevano/', refuse);
  await button(page, 'Add portfolio').click();
  await nameFolio(page, 'Not yet');
  await page.getByRole('alert').last().waitFor({state: 'attached'});
  await passTime(page, 1500);
  assert.equal(await page.getByRole('textbox').count(), 0);
  assert.deepEqual(await names(page), held);
  await page.unroute('**/trevano/', refuse);
  await button(page, 'Add portfolio').click();
  await nameFolio(page, ' Now ');
  // The spaces around the name are kept, so it is saved as typed.
  await becomes(() => names(page), [...held, ' Now ']);
});

visit(
  'a portfolio whose answer was lost is made once, and deleted, on the phone as in the account',
  async ({page, loseAnswers}) => {
    await signIn(page, 'ada');
    await openScreen(page, 'Portfolio');
    await page.getByRole('heading', {name: 'Long term'}).waitFor();
    await passTime(page, 2000);
    const held = await names(page);
    const getWell = await loseAnswers('**/trevano/', 'POST');
    await button(page, 'Add portfolio').click();
    await nameFolio(page, 'Once');
    await page.getByRole('heading', {name: 'Once'}).waitFor();
    // The exact list would also reveal a second 'Once', made by a repeated request.
    await becomes(() => names(page), [...held, 'Once']);
    await getWell();

    const getWellAgain = await loseAnswers('**/trevano/*/', 'DELETE');
    await passTime(page, 600);
    await page.getByRole('button', {name: 'More actions'}).filter({visible: true}).last().click();
    await text(page, 'Delete portfolio').click();
    await button(page, 'Ok').click();
    await becomes(() => names(page), held);
    await getWellAgain();
  },
);

visit(
  'a new price draws the card of its coin alone',
  async ({page, answerNext}) => {
    await watchFolioCards(page);
    await page.reload();
    await openPortfolios(page);
    await page.getByRole('button', {name: /^Solana,/}).waitFor();
    await passTime(page, 3000);
    // The result is dropped: this call takes away what was drawn while opening, so that the later
    // one tells of the new price alone.
    await drawnCards(page);
    const records = Object.values(
      (await stateOf(page, 'portfolio.info_payload')) as Record<number, {id: number}>,
    );
    // All coins are answered, but only Solana's price differs, so a redraw of any other card would
    // be needless.
    const body = records.map(coin => (coin.id === 4 ? {...coin, priceUsd: 12345} : coin));
    await answerNext({path: '/coins/?ids', body});
    const info_data = {ids: records.map(({id}) => id), currency: 'USD'};
    await dispatch(page, {type: 'FOLIO_COINS_INFO_REQUEST', info_data} as {type: string});
    await page.getByRole('button', {name: /^Solana, \$.12,345/}).waitFor();
    // The card may be drawn more than once; the set only asks that no other coin's card was.
    assert.deepEqual([...new Set(await drawnCards(page))], [4]);
  },
  holder,
);

visit(
  'a portfolio whose coins are not known yet is never worth nothing',
  async ({page}) => {
    await whenStarted(page);
    await page.route('**/coins/?ids*', route => route.abort());
    const reducer_params = {key: 'info_payload', value: {}};
    // Emptying the known prices leaves nothing older to show when the request for new ones fails.
    await dispatch(page, {type: 'PORTFOLIO_REDUCER_SET_PARAM', reducer_params} as {type: string});
    await openScreen(page, 'Portfolio');
    await passTime(page, 3000);
    await text(page, 'Connection error').waitFor();
    // The pattern matches a bare zero amount, with any one character after the dollar sign, and
    // the text of an empty portfolio. Both would be false while prices are missing.
    assert.equal(
      await page
        .getByText(/^\$.0$|is empty/)
        .filter({visible: true})
        .count(),
      0,
    );
    await page.unroute('**/coins/?ids*');
    await passTime(page, 500);
    await button(page, 'Try again').click();
    await page.getByRole('button', {name: /^Bitcoin, \$/}).waitFor();
  },
  phoneWith({folio_all: [folio('A', true, 1)]}),
);

visit(
  "the invitation to a first portfolio stands until the account's have come",
  async ({page, holdNext}) => {
    const invitation = page.getByText('Your Trevano is empty.').filter({visible: true});
    await openPortfolios(page);
    await invitation.waitFor();
    const letGo = holdNext({path: '/en/trevano/'});
    const asked = page.waitForRequest(request => request.url().includes('/en/trevano/'));
    await signIn(page, 'ada');
    await asked;
    // The request is on its way but its answer is held back, so this is the moment in which the
    // invitation could vanish too early.
    assert.equal(await invitation.count(), 1);
    letGo();
    await page.getByRole('heading', {name: 'Long term'}).waitFor();
  },
);

/**
 * This is JSON inside JSON: `pro` is turned into a string here and again as part of the whole
 * record.
 */
const pro = JSON.stringify({security_params: {pin_enabled: true}});
const locked = {
  record: JSON.stringify({...JSON.parse(savedRecord({folio_all: [folio('A', true, 1)]})), pro}),
};

visit(
  'with the lock on, neither names nor figures are drawn before the passcode',
  async ({page}) => {
    await openPortfolios(page);
    await becomes(() => stateOf(page, 'nav.current'), 'SecurityScreen');
    const drawn = page.getByText(/Portfolio A|Total balance/);
    assert.equal(await drawn.count(), 0);
    // The state is told directly that the passcode was right, so no digits are typed.
    await dispatch(page, {type: 'PRO_SET_PIN_ENTERED', correct_pin_entered: true} as {type: string});
    // The same locator now finds something, which shows that the count of 0 above was no mistake
    // in the pattern.
    await drawn.first().waitFor({state: 'attached'});
  },
  locked,
);
