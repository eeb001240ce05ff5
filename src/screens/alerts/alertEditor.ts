import type {GlobalParameter, SentAlert} from '#/types/alerts';

// The arithmetic of the alert editor. An alert watches an upper and a lower side, each given either as a level or as a
// change; the pair that isn't in use is 0. Figures of the market that are no percentages are edited in billions.

export type Value = SentAlert['above'];

const fields = ['above', 'below', 'aboveDx', 'belowDx'] as const;
type Field = (typeof fields)[number];
export type Sides = Record<Field, Value>;

export type Edited = SentAlert & {
  /** Whose values somebody has set. Those that the editor offers give way to the first key. */
  own: readonly Field[];
  /** Of a market figure. */
  unit: string;
  global_id: number | null;
  /** The sides are changes, not levels. */
  isDx: boolean;
};

/** What is watched, with its value now. */
export type Subject =
  | {
      type: 'coins';
      symbol?: string;
      /** "" while the price isn't known. */ priceIn: (currency: string) => Value;
    }
  | {type: 'global'; parameters: GlobalParameter[]}
  | {
      type: 'folio';
      balanceIn: (currency: string) => number;
      /** The upper level with which the editor was opened. */
      levelIn: (currency: string) => number;
    };

const BILLION = 1_000_000_000;

export const empty: Edited = {
  above: null,
  below: null,
  aboveDx: null,
  belowDx: null,
  quantity: 0,
  currency: null,
  own: [],
  unit: '',
  global_id: null,
  isDx: true,
};

/** Fifteen digits are all that a number holds for sure: what lies behind them is an error of its last operation. */
const exact = (value: number) => Number(value.toPrecision(15));

const isSet = (value: Value | undefined) => value !== '' && Boolean(value);
const isNonZero = (value: Value) => Boolean(Number(value));

const isPercent = (unit: string) => unit === 'percent';
const inBillions = (value: Value): Value => (isSet(value) ? exact(Number(value) / BILLION) : value);

/** A figure as the editor offers it. */
const offered = ({unit, value}: Pick<GlobalParameter, 'unit' | 'value'>) =>
  isPercent(unit) ? value : Number((value / BILLION).toFixed(2));

type Offer = Sides & Pick<Edited, 'own'>;
const levels = (value: Value): Offer => ({above: value, below: value, aboveDx: 0, belowDx: 0, own: []});
const changes = (value: Value): Offer => ({above: 0, below: 0, aboveDx: value, belowDx: value, own: []});

const usualChange = ({type}: Subject, unit: string) => (type === 'global' && !isPercent(unit) ? 0.1 : 1);

const parameterOf = (subject: Subject, {global_id}: Edited) =>
  subject.type === 'global' ? subject.parameters.find(({id}) => id === global_id) : undefined;

/** What the watched figure is worth now, in the editor's form. */
export function currentValue(subject: Subject, edited: Edited): Value {
  if (subject.type === 'coins') return edited.currency ? subject.priceIn(edited.currency) : '';
  if (subject.type === 'folio') return subject.balanceIn(edited.currency ?? 'USD');
  const parameter = parameterOf(subject, edited);
  return parameter ? offered(parameter) : 1;
}

/** With what a new alert begins; empty while the figures of the market haven't come yet. */
export function newAlert(subject: Subject, currency: string): Edited {
  if (subject.type === 'global') {
    const [first] = subject.parameters;
    return first ? chooseParameter(subject, {...empty, isDx: false}, first) : empty;
  }
  // A coin always costs one of itself.
  const isOwn = subject.type === 'coins' && subject.symbol === currency;
  const start = {...empty, currency: isOwn ? 'USD' : currency, isDx: false};
  return {...start, ...levels(currentValue(subject, start))};
}

export type Stored = Partial<Sides> & {
  quantity?: 0 | 1;
  currency?: string;
  global?: {id: number; unit: string};
};

/** An alert of the server as the editor shows it. */
export function editedFrom({above = 0, below = 0, aboveDx = 0, belowDx = 0, ...alert}: Stored): Edited {
  const unit = alert.global?.unit ?? '';
  const shown = alert.global && !isPercent(unit) ? inBillions : (value: Value) => value;
  return {
    above: shown(above),
    below: shown(below),
    aboveDx: shown(aboveDx),
    belowDx: shown(belowDx),
    quantity: alert.quantity ?? 0,
    currency: alert.currency ?? null,
    own: fields,
    unit,
    global_id: alert.global?.id ?? null,
    isDx: isSet(aboveDx) || isSet(belowDx),
  };
}

/** Both sides begin anew, also when the mode was chosen already. */
export const chooseMode = (subject: Subject, edited: Edited, isDx: boolean): Edited => ({
  ...edited,
  ...(isDx ? changes(usualChange(subject, edited.unit)) : levels(currentValue(subject, edited))),
  isDx,
});

export function chooseParameter(subject: Subject, edited: Edited, parameter: GlobalParameter): Edited {
  const {id: global_id, unit} = parameter;
  const sides = edited.isDx ? changes(usualChange(subject, unit)) : levels(offered(parameter));
  return {...edited, ...sides, unit, global_id};
}

/** Levels in another currency: a coin's price, or the portfolio's upper level as it was when the editor opened. */
export function chooseCurrency(subject: Subject, edited: Edited, currency: string): Edited {
  const next = {...edited, currency, isDx: false};
  return {
    ...next,
    ...levels(subject.type === 'folio' ? subject.levelIn(currency) : currentValue(subject, next)),
  };
}

/** The value that a level is compared with, to mark the one that is current. */
export const referenceValue = (subject: Subject, edited: Edited): Value =>
  subject.type === 'global' && isSet(edited.aboveDx) ? 0 : currentValue(subject, edited);

export const canSave = (subject: Subject, {above, below, aboveDx, belowDx, global_id}: Edited) =>
  [above, below, aboveDx, belowDx].some(isNonZero) && (subject.type !== 'global' || global_id !== null);

/** The alert as the server takes it: with the values as they stand, but whole amounts in place of billions. */
export function sentAlert({
  above,
  below,
  aboveDx,
  belowDx,
  currency,
  quantity,
  unit,
  global_id,
}: Edited): SentAlert {
  const inFull = global_id !== null && !isPercent(unit);
  const sent = (value: Value) => (inFull ? exact(Number(value) * BILLION) : value);
  return {
    above: sent(above),
    below: sent(below),
    aboveDx: sent(aboveDx),
    belowDx: sent(belowDx),
    currency,
    quantity,
  };
}
