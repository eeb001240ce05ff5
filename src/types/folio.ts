/** Portfolios made on the device have a text, account portfolios an integer; each travels back in its own type. */
export type FolioId = string | number;

/** One buy or sale of a coin. */
export type FolioTransaction = {
  /** Unique within its coin: a text made on the device, or the account's number. */
  uid: string | number;
  name: string;
  /** False is a buy. */
  sale: boolean;
  /** Of one coin, in `currency`. */
  price: number;
  /** Always positive. */
  quantity: number;
  /** Milliseconds, like all times here. */
  createDate: number;
  /** An upper-case code. */
  currency: string;
};

export type FolioCoin = {
  /** When the coin came into this portfolio. */
  created: number;
  /** In the order they were added. */
  purchases: FolioTransaction[];
};

/** The coins that a portfolio holds, by coin id. */
export type FolioCoins = Record<number, FolioCoin>;

export type Folio = {
  id: FolioId;
  /** True for exactly one portfolio of a list. */
  main: boolean;
  name: string;
  createdAt: number;
  /** The last change of content; 0 when it isn't known. */
  updatedAt: number;
  folio_coins: FolioCoins;
};

/** How one portfolio is shown. */
export type FolioSort = {
  sort_modal_currency: string;
  sort_modal_period: string;
  sort_modal_sort: string;
  order: 'asc' | 'desc';
};

/** A transaction as the server answers it; its times are unix seconds. */
export type ApiTransaction = Omit<FolioTransaction, 'uid' | 'createDate'> & {
  id: number;
  coinId: number;
  date: number;
};

/** A transaction as it is sent. */
export type WireTransaction = Omit<ApiTransaction, 'id' | 'coinId'>;

/** An account portfolio as the server answers it; its times are unix seconds. */
export type ApiFolio = {
  id: number;
  main: boolean;
  name: string;
  date?: number;
  createdAt?: number;
  updatedAt?: number | null;
  transactions?: ApiTransaction[] | null;
};

/** Adds transactions to a coin, or takes the one with `uid` away. */
export type TransactionsUpdate = {
  folioId?: FolioId;
  coinId: number;
  transactions?: FolioTransaction[];
  /** When the coin came into the portfolio, if it is new there. */
  created?: number;
  deleteTransaction?: boolean;
  uid?: FolioTransaction['uid'];
};

export type CoinRemoval = {folioId?: FolioId; coinRemoveId: number};
