/*
 * Describes the settings an account carries from device to device, from sort orders to theme and
 * tabs. ExportedSettings joins the smaller records above it, and importing compares each of its
 * members with the app's initial value by outer kind alone: list, object, text, number or boolean.
 */
import type {FolioSort} from './folio';

/** The sort of the market list. */
export type MarketSort = {
  order: 'asc' | 'desc';
  sort_modal_period: string;
  sort_modal_currency: string;
  sort_modal_sort: string;
};

export type ChartSettings = {type: 'line' | 'candle'; collapsed: boolean; period: string; filter: string};

export type RowSort = {order: 'asc' | 'desc' | null; sort_by: string};

export type StyleParams = {
  is_large_cards: boolean;
  is_detailed_mkap: boolean;
  is_detailed_folio: boolean;
  dark_theme: boolean;
  /** Follows the device's theme. */
  system_theme: boolean;
  main_screen: 'News' | 'Coins' | 'Folio' | 'Selvar';
  font_size: number;
};

export type NewsParams = {tab_order: number[]; excluded_tabs: number[]; no_pictures: boolean};
export type SelvarParams = {tab_order: number[]; no_pictures: boolean};

/** The settings that travel with the user's account. */
export type ExportedSettings = {
  /**
   * The import looks no deeper than the list itself, so a list of texts here would also be taken
   * over.
   */
  sources_picked: number[];
  search_recent: string[];
  active_sort: MarketSort;
  chart_settings: ChartSettings;
  exchanges_settings: RowSort;
  pinned_coins: number[];
  folio_active_sort: Record<string, FolioSort>;
  purchases_sort: RowSort;
  style_params: StyleParams;
  news_params: NewsParams;
  global_alerts_generated: boolean;
  folio_stats_collapsed: boolean;
  selvar_params: SelvarParams;
};
