import {createContext} from 'react';
import type {StyleRecord} from '#/theme/styleTable';
import type {ThemeKey} from '#/theme/theme';
import type {TextKey} from '#/translations';

export type LoginBenefit = 'news' | 'reactions' | 'comments' | 'folio';

/** A bubble that explains something on the screen; the kind decides how it lies beside its target. */
export type TooltipBubble = {
  subtype: 'rating' | 'feedback' | 'banned' | 'user_top_reaction';
  text: string;
  /** Of the target, on the screen. */
  position: {width: number; height: number; pageX: number; pageY: number};
  buttonText?: string;
  mainAction?: () => void;
};

/** What opens or closes the app-wide dialogs; each names its dialog in `type`. */
export type DialogRequest =
  | {type: 'sync'; key: boolean}
  | {type: 'login_benefit'; key: LoginBenefit | null}
  | {type: 'react' | 'comment_react'; value: {isVisible: boolean} & Record<string, unknown>}
  | {type: 'promo_auth'; value?: boolean}
  | {type: 'news_stories' | 'farming_unclaimed'}
  | {type: 'global_tooltip'; value: TooltipBubble | null}
  | {type: 'no_inet'; value?: () => void}
  | {type: 'farming'; value: {from: string; code?: string}}
  | {type: 'farming_increase'; value: {size: number; pageX: number; pageY: number}}
  | {type: 'base_promo'; value: boolean};

export type ContextRequest =
  | {type: 'lang'; key: TextKey; value?: unknown}
  | {type: 'font'; key?: StyleRecord}
  | {type: 'color' | 'theme'; key: ThemeKey}
  | DialogRequest;

type Answer<T> = T extends 'lang'
  ? string
  : T extends 'font'
    ? StyleRecord
    : T extends 'color' | 'theme'
      ? string
      : void;

/** The one function that the root component offers every component below it. */
export type ContextService = <R extends ContextRequest>(request: R) => Answer<R['type']>;

/** A new function whenever theme, font size or language change: so all that shows them is drawn anew at once. */
export const AppContext = createContext<ContextService>(() => {
  throw new Error('A component that uses the app context is drawn outside Root.');
});
