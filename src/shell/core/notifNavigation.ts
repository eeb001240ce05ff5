/*
 * Turns the payload of a tapped push into a list of Redux actions, without dispatching them
 * itself. The coin text is parsed first; if it is unreadable, the consent is missing or a dialog
 * is open, the list is empty. Otherwise the push type decides the screen and whether a read report
 * goes before or after it.
 */
import type {Action} from 'redux';
import {AppConstants} from '#/constants/AppConstants';
import {appGoToScreen} from '#/store/slices/app';
import {notifsReadRequestAction} from '#/store/slices/notifications';
import {selvarInitRequestAction} from '#/store/slices/selvar';
import type {RootState} from '#/store/store';
import type {utils} from '#/utils';

/** Ids come as texts, too; null where there is none. */
function idOf(value: unknown) {
  const id = Number(value);
  // Number makes 0 of null and of an empty text, so the check above zero turns these away as well;
  // '17' gives 17, while 'x' gives NaN and so null.
  return Number.isInteger(id) && id > 0 ? id : null;
}

const isFilled = (record: object | null | undefined) => Object.keys(record ?? {}).length > 0;

/** The coin that a push names; null when its text can't be read. */
function coinOf({v4}: utils.PushPayload): {coinId?: unknown; coinName?: string} | null {
  try {
    return v4 ? JSON.parse(v4) : {};
  } catch {
    // Unlike the empty object for a push without v4, null stops the push whatever its type.
    return null;
  }
}

/** What a tap on a push message does, in this order. */
export function notifNavigation(push: utils.PushPayload, {app, modals, selvar, user}: RootState): Action[] {
  const coin = coinOf(push);
  if (!app.agreed || modals.any_modal_active || !coin) return [];

  const entryId = idOf(push.notificationCenterId);
  // Without a usable entry id the report is left out, but the navigation still goes ahead.
  const read = entryId === null ? [] : [notifsReadRequestAction({type: 'read', id: entryId})];
  const {COINS, FOLIO} = AppConstants.tabIndexes;
  switch (push.type) {
    case 'coin': {
      const id = idOf(coin.coinId);
      if (id === null) return [];
      const item = {id, name: coin.coinName ?? '', symbol: ''};
      return [appGoToScreen({screen: 'CoinInfoScreen', params: {item}}), ...read];
    }
    case 'global':
      return [...read, appGoToScreen({screen: 'MainTabs', params: {screen: 'Market'}, activateTab: COINS})];
    case 'trevano':
      return [
        ...read,
        appGoToScreen({screen: 'MainTabs', params: {screen: 'Portfolio'}, activateTab: FOLIO}),
      ];
    case 'comment':
    case 'article': {
      const id = idOf(push.articleId);
      if (id === null) return [];
      const toComments = Boolean(push.commentArticleId);
      const params = {NotifyMarker: true, item: {id}, article_id: id, toComments};
      return [appGoToScreen({screen: 'ReadNewsScreen', params})];
    }
    case 'selvar_comment': {
      const id = idOf(push.postId);
      if (id === null || !isFilled(user.auth_payload)) return [];
      // A fetch that is still running counts as started, so a tap during it adds no second init
      // request.
      const hasStarted = selvar.selvar_init_fetching || isFilled(selvar.selvar_init_payload);
      return [
        ...(hasStarted ? [] : [selvarInitRequestAction()]),
        appGoToScreen({screen: 'SelvarReadPostScreen', params: {toComments: true, item: {id}}}),
      ];
    }
    default:
      return [];
  }
}
