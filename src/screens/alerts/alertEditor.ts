import type {GlobalParameter} from '#/types/alerts';
import {utils} from '#/utils';

// The arithmetic of the alert editor. An alert watches an upper and a lower side, each given either as a level or as a
// change; the pair that isn't in use is 0. Figures of the market that are no percentages are edited in billions.

/** What the user has typed is a text, what the editor sets is a number or a plain decimal text. */
export type Value = number | string | null;

export type Sides = Record<'above' | 'below' | 'aboveDx' | 'belowDx', Value>;

export type Edited = Sides & {
  quantity: 0 | 1;
  currency: string | null;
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
  | {type: 'folio'; /** 0 while it isn't known. */ balanceIn: (currency: string) => number};

const BILLION = 1_000_000_000;

export const empty: Edited = {
  above: null,
  below: null,
  aboveDx: null,
  belowDx: null,
  quantity: 0,
  currency: null,
  unit: '',
  global_id: null,
  isDx: true,
};

/** Below this, the format of prices leaves one digit. */
const TINY = 0.000001;

/** An amount as it is read elsewhere. Whoever leaves it as it stands has set no more digits than he saw. */
export const offeredAmount = (amount: number) =>
  Number(amount < TINY ? amount.toPrecision(6) : utils.formatNumber({n: amount, skipFormatting: true}));

/** Fifteen digits are all that a number holds for sure: what lies behind them is an error of its last operation. */
const exact = (value: number) => Number(value.toPrecision(15));

const isSet = (value: Value | undefined) => value !== '' && Boolean(value);
const isNonZero = (value: Value) => Boolean(Number(value));

const isPercent = (unit: string) => unit === 'percent';
const inBillions = (value: Value): Value => (isSet(value) ? exact(Number(value) / BILLION) : value);

/** A figure as the editor offers it. */
const offered = ({unit, value}: Pick<GlobalParameter, 'unit' | 'value'>) =>
  isPercent(unit) ? value : Number((value / BILLION).toFixed(2));

const levels = (value: Value): Sides => ({above: value, below: value, aboveDx: 0, belowDx: 0});
const changes = (value: Value): Sides => ({above: 0, below: 0, aboveDx: value, belowDx: value});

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

/** With what a new alert begins; null while the figures of the market haven't come yet. */
export function newAlert(subject: Subject, currency: string): Edited | null {
  if (subject.type === 'global') {
    const [first] = subject.parameters;
    return first ? chooseParameter(subject, {...empty, isDx: false}, first) : null;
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
export function chooseCurrency(
  subject: Subject,
  edited: Edited,
  currency: string,
  openedWith: Value | undefined,
): Edited {
  const next = {...edited, currency, isDx: false};
  return {...next, ...levels(isSet(openedWith) ? openedWith! : currentValue(subject, next))};
}

/** The value that a level is compared with, to mark the one that is current. */
export const referenceValue = (subject: Subject, edited: Edited): Value =>
  subject.type === 'global' && isSet(edited.aboveDx) ? 0 : currentValue(subject, edited);

export const canSave = (subject: Subject, {above, below, aboveDx, belowDx, global_id}: Edited) =>
  [above, below, aboveDx, belowDx].some(isNonZero) && (subject.type !== 'global' || global_id !== null);

/** The four values as the server takes them. */
export function sentSides({above, below, aboveDx, belowDx, unit, global_id}: Edited) {
  const scale = global_id !== null && !isPercent(unit) ? BILLION : 1;
  const sent = (value: Value) => exact(Number(value ?? 0) * scale);
  return {above: sent(above), below: sent(below), aboveDx: sent(aboveDx), belowDx: sent(belowDx)};
}
