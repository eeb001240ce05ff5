/** A level pair or a change pair is in use; the other pair is 0. */
export type AlertLevels = {
  /** Notify when the figure rises above this level. */
  above: number;
  below: number;
  /** Notify when the figure has risen by this amount. */
  aboveDx: number;
  belowDx: number;
  /** Code of the levels' currency. */
  currency: string;
  /** 1 notifies once, 0 every time. */
  quantity: 0 | 1;
};

/** The same as the editor sends it: a typed value is the text as it was typed, a side without one is empty. */
export type SentAlert = Record<'above' | 'below' | 'aboveDx' | 'belowDx', number | string | null> & {
  currency: string | null;
  quantity: AlertLevels['quantity'];
};

/** An alert on the price of one coin. */
export type CoinAlert = AlertLevels & {
  id: number;
  coin: {id: number; name?: string; symbol?: string; image?: string};
  active: boolean;
};

/** A figure of the whole market on which alerts can be set. */
export type GlobalParameter = {
  id: number;
  name: string;
  nameEn?: string;
  /** "percent" or a money unit. */
  unit: string;
  /** What the figure is now. */
  value: number;
};

/** An alert on a figure of the whole market. */
export type GlobalAlert = AlertLevels & {
  id: number;
  global: {id: number; name: string; nameEn: string; unit: string};
  active: boolean;
};

export type AlertAction = 'enable' | 'disable' | 'delete';
