/*
 * Turns the parts of a start answer that users can change themselves into redux actions, without
 * undoing what they did while the answer was on its way. ownChanges tells what has happened since
 * the request was sent. Some parts are then dropped whole, and others are merged entry by entry
 * through keeping, which prefers the device's entries for the ids that changed. The moment of
 * asking must therefore be the one taken before the request.
 */
import type {Action} from 'redux';
import {alertsCoinsListSuccessAction, alertsGlobalListSuccessAction} from '#/store/slices/alerts';
import {setUserReactionsAction} from '#/store/slices/interactions';
import {notifsListSuccessAction, notifsUnreadSuccessAction} from '#/store/slices/notifications';
import {folioAlertsListSuccessAction} from '#/store/slices/trevano';
import {userReducerSetParam} from '#/store/slices/user';
import type {RootState} from '#/store/store';
import type {StartAnswer} from '#/types/init';
import type {NotificationPage} from '#/types/notifications';
import {utils} from '#/utils';
import {settingsReceived} from '../account/syncSettings';
import {coinAlertsOf} from '../alerts/alerts';
import {partOf, recordsOf} from '../checks/recordOf';
import {bookmarksReceived} from '../news/bookmarks';
import {pushSettingsReceived, saysPushes} from '../notifications/pushSettings';
import {ownChanges} from '../ownChanges';

/**
 * Checks at run time what the type only promises. Unlike recordsOf, it leaves the entries alone,
 * since ids are numbers and would be filtered out there.
 */
const listOf = <T>(list: T[] | undefined): T[] => (Array.isArray(list) ? list : []);

/** The user's reaction to each article, from the articles of each reaction. */
const reactionsByArticle = (articles: Record<string, number[]> | undefined): Record<string, string | null> =>
  Object.fromEntries(
    Object.entries(articles ?? {}).flatMap(([code, ids]) => listOf(ids).map(id => [id, code])),
  );

/**
 * Makes a table of a list so that keeping can merge it; Object.values turns it back. [5, 3]
 * becomes {3: 3, 5: 5}, so the order of the list is not preserved.
 */
const byId = (ids: number[]) => Object.fromEntries(ids.map(id => [id, id]));

/** The server's record, but with these entries as the device has them. */
function keeping<T>(ids: (number | string)[], held: Record<string, T>, answer: Record<string, T>) {
  // Keys of an object are texts while the ids may be numbers, so both are compared as texts.
  const isKept = ([id]: [string, T]) => ids.some(kept => String(kept) === id);
  const others = Object.entries(answer).filter(entry => !isKept(entry));
  // A changed id that the device no longer holds is missing from the result, too, so a removal
  // isn't undone. With ids [7], held {} and answer {7: 'a', 8: 'b'}, this gives {8: 'b'}.
  return Object.fromEntries([...others, ...Object.entries(held).filter(isKept)]);
}

/**
 * Without items, a null or an empty list in place of the page becomes an empty record; with them,
 * the other fields of the page stay and the damaged items go.
 */
const withSoundItems = (list: Partial<NotificationPage> | null | undefined) =>
  list?.items === undefined ? partOf(list) : {...list, items: recordsOf(list.items)};

/** The parts of the start answer that users change themselves. What they did since it was asked for is newer. */
export function partsOfUser(answer: Partial<StartAnswer>, state: RootState, askedAt: number): Action[] {
  const {bookmarks, client, coinRateAlert, global, notificationCenter, settings, trevanoAlert} = answer;
  const {app, interactions, trevano, user} = state;
  // A single change since the request makes the answer's whole part outdated. This suits parts
  // that are replaced as one, not those merged by id.
  const isCurrent = (part: keyof typeof ownChanges) => !ownChanges[part].since(askedAt).length;

  const folioAlerts = Object.fromEntries(
    recordsOf(trevanoAlert).map(({trevanoId, alerts}) => [trevanoId, recordsOf(alerts)]),
  );
  const changedFolios = ownChanges.folioAlerts.since(askedAt);
  const reactions = reactionsByArticle(client?.articleReactions);
  const reactedTo = ownChanges.reactions.since(askedAt).map(({articleId}) => articleId);
  const blacklist = byId(listOf(client?.blacklist));
  const judged = ownChanges.blacklist.since(askedAt).map(({author_id}) => author_id);

  const areNotifsCurrent = isCurrent('notifications');

  // Reactions and the blacklist are set even when client is missing: they then shrink to what the
  // user changed since the request. Settings are taken over for a signed-in user alone.
  const changes = [
    bookmarks && bookmarksReceived(state, bookmarks, askedAt),
    global && isCurrent('globalAlerts') && alertsGlobalListSuccessAction(recordsOf(global.alerts)),
    coinRateAlert && isCurrent('coinAlerts') && alertsCoinsListSuccessAction(coinAlertsOf(coinRateAlert)),
    trevanoAlert && folioAlertsListSuccessAction(keeping(changedFolios, trevano.alerts_payload, folioAlerts)),
    saysPushes(client?.articleSettings) &&
      isCurrent('pushSettings') &&
      pushSettingsReceived(app, client.articleSettings),
    areNotifsCurrent && notifsListSuccessAction(withSoundItems(notificationCenter?.list)),
    areNotifsCurrent && notifsUnreadSuccessAction(notificationCenter?.unread === true),
    settings && utils.loggedIn() && isCurrent('settings') && settingsReceived(app, settings),
    setUserReactionsAction(keeping(reactedTo, interactions.user_reactions, reactions)),
    userReducerSetParam({
      key: 'user_blacklist',
      value: Object.values(keeping(judged, byId(user.user_blacklist), blacklist)),
    }),
  ];
  return changes.filter(change => !!change);
}
