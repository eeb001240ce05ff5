import {appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';

/** The host of a web link, its port included; null for anything else. */
export const getHostnameFromRegex = (link: unknown): string | null =>
  typeof link === 'string' ? (/^https?:\/\/([^/?#]+)/i.exec(link)?.[1] ?? null) : null;

type OpenGame = (request: {type: 'farming'; value: {code?: string; from: string}}) => void;

/** Opens the points game with the code of a referral link and keeps the code for the sign-up. */
export function farmingDeeplinking(link: string, open: OpenGame) {
  const code = new URL(link).searchParams.get('code') ?? undefined;
  open({type: 'farming', value: {code, from: 'Referal link'}});
  if (code) store.dispatch(appReducerSetParam({key: 'farming_referral_code', value: code}));
}
