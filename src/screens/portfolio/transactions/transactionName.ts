import type {TextKey} from '#/translations';

/** The name of a transaction. Old ones bear a mark in its place, and are called by their number. */
export const transactionName = (name: string, number: number, lang: (key: TextKey) => string) =>
  name === 'folio_purchase_placeholder' ? `${lang('portfolio.transaction')} ${number}` : name;
