/*
 * Walks through recording, changing, moving and deleting portfolio transactions, by taps in the
 * app and checks on its store. `purchases` reduces the stored portfolios to bare quantities, and
 * `becomes` waits until these match what a visit expects. Some visits sign in through
 * `openPortfolios`, others start from `savings`, a portfolio kept on the phone. Where an answer is
 * lost or another phone interferes, the quantities are read beforehand and the expected result is
 * built from them.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import type {CoinItem} from '#/types/coins';
import {dispatch, openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {phoneWith, smallPhone} from './phone';
import {becomes} from './until';
import {visit} from './visit';

/**
 * In these three, `last` picks the match that comes latest in the page, so that a screen behind
 * with the same words neither gets the tap nor makes the locator ambiguous. `exact` has no effect
 * on a regular expression.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true}).last();
const text = (page: Page, shown: string | RegExp) => page.getByText(shown, {exact: true}).last();
const field = (page: Page, label: string | RegExp) => page.getByRole('textbox', {name: label}).last();

async function saveAgain(page: Page) {
  // A tap right after another one counts as part of it.
  await passTime(page, 500);
  await button(page, 'Save').click();
}

async function openPortfolios(page: Page) {
  await signIn(page, 'ada');
  await openScreen(page, 'Portfolio');
  // Callers read the stored portfolios right after this, so those of the account have to be there
  // first.
  await page.getByRole('heading', {name: 'Long term'}).waitFor();
  // Phone and account are compared shortly after; an answer that is lost just then opens the choice.
  await passTime(page, 3000);
}

type Purchase = {quantity: number};
/** The quantities of a coin's transactions in each of the portfolios. */
async function purchases(page: Page, coinId: number) {
  const folios = (await stateOf(page, 'app.folio_all')) as {
    folio_coins: Record<number, {purchases: Purchase[]} | undefined>;
  }[];
  // One list for each portfolio, in the order of the store. A portfolio without the coin gives an
  // empty list, just like one whose transactions of it are all gone. Sales look like purchases
  // here, since only the quantity is kept.
  return folios.map(({folio_coins}) => folio_coins[coinId]?.purchases.map(({quantity}) => quantity) ?? []);
}

visit(
  'a newcomer makes a portfolio, records a purchase and finds it again after a restart',
  async ({page}) => {
    await whenStarted(page);
    await openScreen(page, 'Portfolio');
    await button(page, 'Add portfolio').click();
    await page.getByRole('textbox').fill('Savings');
    await button(page, 'Ok').click();
    await button(page, 'Add coin').click();
    await field(page, 'Search by coin').fill('cardano');
    await text(page, 'Cardano (ADA)').click();

    await field(page, /^Quantity/).fill('0.5');
    await field(page, 'Price for 1 unit:').fill('3');
    // 0.5 units at 3 each. The total shows that both fields have been taken in before the save.
    await text(page, '1.5 USD').waitFor();
    await button(page, 'Save').click();
    const card = page.getByRole('button', {name: /^Cardano,/});
    await card.waitFor();
    await page.reload();
    await whenStarted(page);
    await openScreen(page, 'Portfolio');
    await card.waitFor();
    await becomes(() => purchases(page, 5), [[0.5]]);
  },
);

visit('a save whose answer was lost stays on the screen, and is stored once', async ({page, loseAnswers}) => {
  await openPortfolios(page);
  const [coin] = ((await stateOf(page, 'coins.coins_list_payload.items')) as {id: number}[]).slice(-1);
  const before = await purchases(page, coin.id);
  await openScreen(page, 'FolioTransactionScreen', {item: coin});
  await field(page, /^Quantity/).fill('2');

  // The server carries out this POST, but the phone sees a failed request. So the purchase of 2
  // may be stored already while the screen still offers it for saving.
  const getWell = await loseAnswers(`**/coins/${coin.id}/`, 'POST');
  await button(page, 'Save').click();
  await page.getByRole('alert').last().waitFor({state: 'attached'});
  assert.equal(await field(page, /^Quantity/).inputValue(), '2');
  // Waits for the first lost answer before it takes the route off, so the next save gets through.
  await getWell();

  await field(page, /^Quantity/).fill('3');
  await saveAgain(page);
  await page.getByText('New transaction').waitFor({state: 'detached'});
  // The second save has to replace the first, not add to it: [[1], []] would become [[1, 3], []],
  // and [[1, 2, 3], []] would mean that the purchase was stored twice.
  await becomes(() => purchases(page, coin.id), [[...before[0], 3], ...before.slice(1)]);
});

/** Opens the transactions of Bitcoin in the first portfolio. */
async function openBitcoin(page: Page) {
  const [{id}] = (await stateOf(page, 'app.folio_all')) as {id: number | string}[];
  const [item] = (await stateOf(page, 'coins.coins_list_payload.items')) as object[];
  await openScreen(page, 'FolioCoinInfoScreen', {item, page: 2, folioEditId: id});
  await text(page, 'Add transaction').waitFor();
}

visit(
  'a changed transaction moves to another portfolio, though the answer to the move is lost',
  async ({page, loseAnswers}) => {
    await openPortfolios(page);
    const [long, trading, ...others] = await purchases(page, 1);
    await openBitcoin(page);
    await text(page, '0.15').click();
    await page.getByRole('button', {name: /^Change: Trevano/}).click();
    // By their roles, since the screen behind has such headings, too.
    await button(page, 'Trevano Long term').click();
    await page.getByRole('radio', {name: 'Trading'}).click();
    await field(page, /^Quantity/).fill('0.01');

    // Only the PUT of the move loses its answer. The transaction has then changed its portfolio on
    // the server, while the phone still takes it to be in the old one, and the second save has to
    // cope with that.
    const getWell = await loseAnswers('**/transfer/', 'PUT');
    await button(page, 'Save').click();
    await page.getByRole('alert').last().waitFor({state: 'attached'});
    assert.equal(await field(page, /^Quantity/).inputValue(), '0.01');
    await getWell();
    await button(page, 'Save').click();
    await page.getByText(/^Edit «/).waitFor({state: 'detached'});
    // With [0.15, 2] and [1] before, this expects [2] and [1, 0.01]. The filter drops every 0.15,
    // so the first portfolio must hold that quantity just once. The other portfolios have to stay
    // as they were.
    const moved = [long.filter(quantity => quantity !== 0.15), [...trading, 0.01], ...others];
    await becomes(() => purchases(page, 1), moved);
  },
);

/**
 * Two units bought at 9 USD. The visit about selling depends on that quantity, and other visits
 * copy the purchase to fill the form for editing, so a change here reaches them as well.
 */
const savings = {
  id: 'A',
  main: true,
  name: 'On this phone',
  createdAt: 1,
  updatedAt: 1,
  folio_coins: {
    1: {
      created: 1,
      purchases: [
        {uid: 'a', name: 'First', sale: false, price: 9, quantity: 2, createDate: 1, currency: 'USD'},
      ],
    },
  },
};
const saver = phoneWith({folio_all: [savings]});

visit(
  'nobody sells more than there is, and the coin leaves with its last transaction',
  async ({page}) => {
    await whenStarted(page);
    await openScreen(page, 'Portfolio');
    await openBitcoin(page);
    await button(page, 'Add transaction').click();
    await page.getByRole('radio', {name: 'Sale'}).click();
    // Too much by the seventh decimal only: a check that rounds would let it pass. Exactly 2,
    // which leaves nothing, is accepted below.
    await field(page, /^Quantity/).fill('2.0000001');
    await button(page, 'Save').click();
    await text(page, /cannot be negative/).waitFor({state: 'attached'});
    await field(page, /^Quantity/).fill('2');
    await saveAgain(page);
    await text(page, 'Transaction 2').waitFor();

    // The purchase covers the sale, so that goes first.
    const remove = async (name: string) => {
      await page.getByRole('button', {name: `${name}: More actions`}).click();
      await text(page, 'Delete transaction').click();
    };
    await remove('First');
    await passTime(page, 500);
    // Without the purchase the balance would be 0 - 2, so no question to confirm may appear.
    // `count` doesn't wait, hence the time that passes first.
    assert.equal(await button(page, 'Ok').count(), 0);
    await remove('Transaction 2');
    await button(page, 'Ok').click();
    await text(page, 'Transaction 2').waitFor({state: 'detached'});
    await remove('First');
    await button(page, 'Ok').click();
    await button(page, 'Add transaction').waitFor({state: 'detached'});
    await becomes(() => stateOf(page, 'nav.current'), 'Portfolio');
    // The portfolio itself stays, now with no transactions of the coin.
    await becomes(() => purchases(page, 1), [[]]);
  },
  saver,
);

visit(
  "a typed price takes the place of today's, and a stored amount keeps its digits",
  async ({page}) => {
    await whenStarted(page);
    const [item] = (await stateOf(page, 'coins.coins_list_payload.items')) as CoinItem[];
    await openScreen(page, 'FolioTransactionScreen', {item});
    await field(page, /^Quantity/).click();
    await page.keyboard.type('.5');
    const price = field(page, 'Price for 1 unit:');
    await price.click();
    await passTime(page, 100);
    // A newer price for the same coin. The price field has the focus but nothing typed in it yet,
    // so it still has to follow to 12,345.
    const records = {[item.id]: {...item, lastUpdated: item.lastUpdated + 60, priceUsd: 12345}};
    const reducer_params = {key: 'info_payload', value: records};
    await dispatch(page, {type: 'PORTFOLIO_REDUCER_SET_PARAM', reducer_params} as {type: string});
    await becomes(() => price.inputValue(), '12,345');
    await passTime(page, 100);
    // Typed without clearing the field: the digits must replace 12,345, not join it. The total
    // proves it, as 0.5 x 99,000 is 49,500.
    await page.keyboard.type('99000');
    await text(page, '49,500 USD').waitFor();
    await passTime(page, 500);
    await field(page, /^Quantity/).click();
    // On the second visit to the field the price is the user's own, so typing at its end adds to
    // it.
    await field(page, 'Price for 1 unit:').click();
    await page.keyboard.press('End');
    await page.keyboard.type('.25');
    await becomes(() => field(page, 'Price for 1 unit:').inputValue(), '99,000.25');

    const editable = {...savings.folio_coins[1].purchases[0], quantity: 12.3456789};
    await openScreen(page, 'FolioTransactionScreen', {item: {id: 2}, editable, uid: 'a', isEdit: true});
    await passTime(page, 1000);
    await field(page, /^Quantity/).click();
    await page.keyboard.press('End');
    await page.keyboard.press('Backspace');
    // Backspace takes away just the 9 of 12.3456789. Had the form rounded the stored amount, other
    // digits would be left.
    await becomes(() => field(page, /^Quantity/).inputValue(), '12.345678');
  },
  saver,
);

visit(
  'whoever signs in chooses among the portfolios of phone and account',
  async ({page}) => {
    await whenStarted(page);
    const auth_data = {email: 'ada@example.com', password: 'Password1'};
    await dispatch(page, {type: 'AUTH_REQUEST', auth_data} as {type: string});
    await text(page, 'Portfolio select').waitFor();
    await page.getByRole('checkbox', {name: 'On this phone'}).click();
    // These taps turn the boxes over: the phone's portfolio is taken along and Trading is given
    // up, which the app wants confirmed.
    await page.getByRole('checkbox', {name: 'Trading'}).click();
    await button(page, 'Save').click();
    await text(page, 'Portfolio Removal').waitFor();
    await text(page, 'Trading').waitFor();
    await button(page, 'Apply').click();
    await text(page, 'Portfolio Removal').waitFor({state: 'detached'});

    const names = (path: string) =>
      stateOf(page, path).then(list => (list as {name: string}[]).map(({name}) => name).sort());
    const kept = ['For the children', 'Long term', 'On this phone'];
    await becomes(() => names('app.folio_all'), kept);
    // Set up before the sync is sent, or a quick answer could be missed.
    const answered = page.waitForResponse(answer => answer.url().endsWith('/trevano/') && answer.ok());
    await dispatch(page, {type: 'FOLIO_REQUEST', folio_data: {action_type: 'sync'}} as {type: string});
    await answered;
    await becomes(() => names('trevano.folio_payload'), kept);
    assert.equal(await text(page, 'Portfolio select').count(), 0);
  },
  saver,
);

visit('a transaction that another phone has moved is changed where it stands now', async told => {
  const {page, openOtherPhone} = told;
  await openPortfolios(page);
  const [long, trading, ...others] = await purchases(page, 1);
  await openBitcoin(page);
  await text(page, '0.15').click();
  await field(page, /^Quantity/).fill('0.01');

  const other = await openOtherPhone();
  await openPortfolios(other);
  type Held = {id: number; folio_coins: Record<number, {purchases: {uid: number; quantity: number}[]}>};
  const [from, to] = (await stateOf(other, 'app.folio_all')) as Held[];
  const moved = from.folio_coins[1].purchases.find(({quantity}) => quantity === 0.15)!;
  const transaction_data = {
    coinId: 1,
    folioId: from.id,
    recieverFolioId: to.id,
    transactionId: moved.uid,
    action_type: 'transaction_transfer',
  };
  await dispatch(other, {type: 'FOLIO_TRANSACTION_REQUEST', transaction_data} as {type: string});
  await passTime(other, 1000);

  // The form was opened before the other phone moved the transaction, so this save still names the
  // old portfolio and ends in an alert. The next one has to find the transaction in its new place.
  await button(page, 'Save').click();
  await page.getByRole('alert').last().waitFor({state: 'attached'});
  await passTime(page, 1000);
  await saveAgain(page);
  await page.getByText(/^Edit «/).waitFor({state: 'detached'});
  const now = [long.filter(quantity => quantity !== 0.15), [...trading, 0.01], ...others];
  await becomes(() => purchases(page, 1), now);
});

visit(
  'on a small phone with large letters, price and total are shown whole',
  async ({page}) => {
    await whenStarted(page);
    const [item] = (await stateOf(page, 'coins.coins_list_payload.items')) as object[];
    const editable = {
      ...savings.folio_coins[1].purchases[0],
      price: 6_000_000.25,
      quantity: 1234,
      currency: 'RUB',
    };
    await openScreen(page, 'FolioTransactionScreen', {item, editable, uid: 'a', isEdit: true});
    // 1234 x 6,000,000.25 = 7,404,000,308.5.
    const total = text(page, '7,404,000,308.5 RUB');
    await total.waitFor();
    const price = field(page, 'Price for 1 unit:');
    await becomes(() => price.inputValue(), '6,000,000.25');
    // Content wider than its box has a `scrollWidth` above the `clientWidth`, which means that
    // digits are cut off.
    for (const shown of [price, total])
      assert.ok(await shown.evaluate(({scrollWidth, clientWidth}) => scrollWidth <= clientWidth));
  },
  smallPhone,
);
