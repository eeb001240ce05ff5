/*
 * Checks that a holding of one bitcoin, shown in bitcoin, stays worth exactly one when the dollar
 * price moves and when the servers can't be reached. The portfolio is laid into the phone
 * beforehand, and the newer price is a changed copy of the coin in the store.
 */
import {portfolio} from '#/constants/portfolio';
import type {CoinItem} from '#/types/coins';
import {openScreen, passTime, stateOf, whenStarted} from './appStore';
import {goBack, phoneWith} from './phone';
import {becomes} from './until';
import {visit} from './visit';

const purchase = {uid: 'p1', name: '', sale: false, price: 0.5, quantity: 1, createDate: 1, currency: 'BTC'};
/** One bitcoin, bought for half a bitcoin, and shown in bitcoin. */
const inBitcoin = phoneWith({
  folio_all: [
    {
      id: 'A',
      main: true,
      name: 'Savings',
      createdAt: 1,
      updatedAt: 1,
      folio_coins: {1: {created: 1, purchases: [purchase]}},
    },
  ],
  folio_active_sort: {A: {...portfolio.folioBaseSort, sort_modal_currency: 'BTC'}},
});

visit(
  'one bitcoin is worth one bitcoin, also after a newer price and without the server',
  async ({page, answerNext}) => {
    const card = page.getByRole('button', {name: /^Bitcoin, ₿ 1,/}).last();
    await whenStarted(page);
    await openScreen(page, 'Portfolio');
    await card.waitFor();
    await passTime(page, 3000);
    const held = (await stateOf(page, 'portfolio.info_payload[1]')) as CoinItem;
    // Dearer by 5 percent and 60 later, so it counts as newer than what is held.
    const newer = {...held, lastUpdated: held.lastUpdated + 60, priceUsd: held.priceUsd * 1.05};
    await answerNext({path: '/coins/?ids', body: [newer]});
    await card.click();
    await becomes(() => stateOf(page, 'portfolio.info_payload[1].priceUsd'), newer.priceUsd);
    // What it has gained.
    await page.getByText('₿ 0.5', {exact: true}).first().waitFor();
    await goBack(page);
    await card.waitFor();

    // From now on the card has to come from what the phone has kept.
    await page.context().route(/:410\d\//, route => route.abort());
    await page.reload();
    await whenStarted(page);
    await openScreen(page, 'Portfolio');
    await card.waitFor();
  },
  inBitcoin,
);
