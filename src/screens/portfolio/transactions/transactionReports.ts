/*
 * Puts together the analytics events about adding and editing transactions. They all go through
 * `report`, which adds the language before handing them to `utils.eventReporter`.
 */
import {reportedCoin} from '#/components/coins/coinActions';
import type {CoinItem} from '#/types/coins';
import type {FolioTransaction} from '#/types/folio';
import {utils} from '#/utils';

const report = (analyticsEvent: string, data: Record<string, string>) =>
  utils.eventReporter({analyticsEvent, data: {...data, Language: utils.getLang()}});

export const editorName = (isEdit: boolean) => (isEdit ? 'Edit Purchase' : 'Add Purchase');

export const reportOpening = (coin: Partial<CoinItem>, from: string) =>
  report('CoinAction', {Type: 'Tap', Action: 'Add', Screen: from, Coin: reportedCoin(coin)});

export const reportNameEdit = (isEdit: boolean) => report('EditPurchaseName', {Screen: editorName(isEdit)});

type Saved = {
  coin: Partial<CoinItem>;
  transactions: FolioTransaction[];
  isEdit: boolean;
  /** The portfolio didn't hold the coin before. */
  isNew: boolean;
  /** The editor was opened for this one transaction. */
  isSingle: boolean;
};

/**
 * Adding sends two events, `CoinAction` and then `PurchaseAction`; editing sends only the second.
 */
export function reportSave({coin, transactions, isEdit, isNew, isSingle}: Saved) {
  const Coin = reportedCoin(coin);
  const Screen = isNew ? 'Add Coin' : 'Add Purchase';
  if (!isEdit) report('CoinAction', {Type: 'Apply', Action: 'Add', Screen, Coin});
  const place = isEdit ? {Action: 'Edit', Screen: editorName(true)} : {Action: 'Add', Screen};
  // Goes before `place` when `isSingle` is set, even for an edit. The first transaction decides
  // between the two words, and an empty list counts as 'Buy'. The currencies are joined in order
  // with repeats, as in 'USD,USD,BTC'.
  const single = {Action: transactions[0]?.sale ? 'Sell' : 'Buy', Screen: 'Coin Transactions'};
  report('PurchaseAction', {
    Type: 'Apply',
    ...(isSingle ? single : place),
    Currency: transactions.map(({currency}) => currency).join(),
    Coin,
  });
}
