import {useEffect, useEffectEvent} from 'react';

/** The app-wide dialogs, each with what it is asked with. They are listed in `src/shell/overlays/dialogs.ts`. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Dialogs {}

/** What opens or closes an app-wide dialog. */
export type DialogRequest = {[Name in keyof Dialogs]: {type: Name} & Dialogs[Name]}[keyof Dialogs];

/** What every app-wide dialog receives; `Asked` is what a request tells it. */
export type DialogProps<Asked extends object> = {onReady: (answer: (asked: Asked) => void) => void};

/** Answers each request for an app-wide dialog; `answer` always sees the newest state. */
export function useDialog<Asked extends object>(
  {onReady}: DialogProps<Asked>,
  answer: (asked: Asked) => void,
) {
  const answerNow = useEffectEvent(answer);
  const register = useEffectEvent(() => onReady(asked => answerNow(asked)));
  useEffect(() => register(), []);
}
