import isEqual from 'fast-deep-equal';
import {store} from '#/store/store';
import type {Registration} from '#/types/user';

/** What a code was asked for. */
type Asked = Registration | {email: string; recoveryAccount: boolean};

let last: Asked | null = null;

/** Notes that a code was mailed. */
export const codeWasMailed = (asked: Asked) => void (last = asked);

/** Whether its code is on its way already; whatever else is asked for needs a code of its own. */
export const isCodeOnItsWay = (asked: Asked) =>
  store.getState().timers.mail_timer > 0 && isEqual(asked, last);
