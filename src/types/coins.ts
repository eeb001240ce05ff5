/** The periods over which a coin's change is known. */
export type ChangePeriod = '1h' | '24h' | '7d' | '1m' | '3m' | '6m' | '1y';

type Changes = {[P in ChangePeriod as `percentChange${P}`]: number};

/** What the price in US dollars was when the period began. */
type StartPrices = {[P in ChangePeriod as `price${P}Usd`]: number};

/** The figures in the currency that the request named; their fields carry it as suffix, such as `priceEur`. */
type FiguresByCurrency = {[figure in `${'price' | 'marketCap' | 'volume24h'}${Capitalize<string>}`]?: number};

export type CoinItem = FiguresByCurrency &
  Changes &
  StartPrices & {
    id: number;
    name: string;
    symbol: string;
    image: string;
    /** By market capitalisation; not every coin has one. */
    rank: number | null;
    /** Still traded. */
    active: boolean;
    /** Unix seconds of the figures: a newer record replaces an older one. */
    lastUpdated: number;
    priceUsd: number;
    marketCapUsd: number;
    volume24hUsd: number;
    circulatingSupply: number;
    totalSupply: number;
    /** Missing where a coin knows no limit. */
    maxSupply: number | null;
    description: string;
  };

/** What other records say about a coin that they mention. */
export type CoinMention = {id: number; symbol: string; image?: string};

/** One page of coins as the server answers it. */
export type CoinPage = {items: CoinItem[]; page: number; pages: number; more: boolean};

/** Which page of coins is asked for; the server has its own defaults. */
export type CoinsQuery = {
  page?: number;
  page_size?: number;
  currency?: string;
  sort_by: CoinSortField;
  sort_dir: SortDirection;
};

/** The pages loaded so far as one, with what they were asked for in. The start brings the largest coins. */
export type HeldCoins = Partial<CoinPage> & Partial<Pick<CoinsQuery, 'currency' | 'sort_by' | 'sort_dir'>>;

export type CoinSearchQuery = {query: string; currency: string; searchCoinType?: string};

export type CoinInfoQuery = {ids: number[]; currency?: string};

export type CoinsById = Record<number, CoinItem>;

export type CurrencyItem = {
  /** The code, such as "USD". */
  name: string;
  symbol: string;
  /** What one unit is worth in US dollars. */
  priceUsd: number;
};

export type CurrencyList = {items: CurrencyItem[]};

/** Figures of the whole market; an absent one reads as 0. */
export type GlobalFigures = {
  totalMarketCapUsd?: number;
  totalVolume24hUsd?: number;
  /** Change of the total capitalisation in percent. */
  marketChangePercent?: number;
  volumeChangePercent?: number;
  /** Percent of the total capitalisation. */
  btcDominance?: number;
  ethDominance?: number;
  btcDominanceChangePercent?: number;
};

export type SortDirection = 'asc' | 'desc';

export type CoinSortField =
  | 'cmcRank'
  | 'marketCap'
  | 'volume24h'
  | 'circulatingSupply'
  | 'usd'
  | 'name'
  | `percentChange${ChangePeriod}`;

export type ChartType = 'line' | 'candle';

export type ChartInterval = 'all' | '1y' | '6m' | '3m' | 'monthly' | 'weekly' | 'daily' | 'hourly';

/** Which chart is asked for, and under which coordinates it is kept. */
export type ChartQuery = {id: number; type: ChartType; interval: ChartInterval; currency?: string};

/** `timestamp` is in unix seconds here and below. */
export type LinePoint = {timestamp: number; price: number; MarketCap: number; Volume24h: number};

export type CandlePoint = {timestamp: number; open: number; high: number; low: number; close: number};

export type ChartData = LinePoint[] | CandlePoint[];

export type ChartAnswer = {values: ChartData};

export type ExchangeSortField = 'rating' | 'price' | 'volume' | 'name';

export type ExchangesQuery = {
  coin_id: number;
  currency: string;
  sortBy: ExchangeSortField;
  sortDir: SortDirection;
};

export type ExchangePriceRow = {
  id: number;
  name: string;
  image: string;
  /** In the requested currency, like the volume. */
  price: number;
  volume24h: number;
  website: string;
};
