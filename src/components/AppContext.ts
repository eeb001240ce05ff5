import {createContext} from 'react';
import type {StyleRecord} from '#/theme/styleTable';
import type {ThemeKey} from '#/theme/theme';
import type {TextKey} from '#/translations';
import type {DialogRequest} from './dialog';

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
