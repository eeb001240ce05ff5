/*
 * Turns the edits of the own profile into analytics events; it builds them and leaves the sending
 * to its caller. Both reports compare the edits with a record through `changesOf`, so they need
 * the record as it was before the save: against an updated one no difference would be left. A save
 * can give several events, with one for each changed link, while dropped edits are told only for
 * the avatar and the text about the user.
 */
import isEqual from 'fast-deep-equal';
import type {AnalyticsEvent} from '#/utils/analytics/analytics';
import type {AuthPayload, SocialLinks} from '#/types/user';
import {utils} from '#/utils';
import {changesOf, editedFrom, type Edited} from './ownProfile';

/** The name of a network in the analytics. */
const networkName = (key: string) => key.replace('soc', '').replace('LinkedIn', 'Linked In');

export const accountAction = (Action: string, Result: string): AnalyticsEvent => ({
  analyticsEvent: 'AccountAction',
  data: {Action, Result, Language: utils.getLang()},
});

/**
 * Goes by the ids before and now: none now is 'Remove', two are 'Change'. A removed coin is named
 * by its old symbol, as there is no new one.
 */
function favouriteAction(before: Edited['favCoin'], now: Edited['favCoin']): AnalyticsEvent {
  const Action = !now?.id ? 'Remove' : before?.id ? 'Change' : 'Add';
  const Coin = (now?.id ? now.symbol : before?.symbol) ?? '';
  return {analyticsEvent: 'FavoriteCoinAction', data: {Action, Language: utils.getLang(), Coin}};
}

/**
 * A loss in either list outweighs a gain in the other: main from none to one and secondary from
 * two to one gives 'Remove', though `Main` is true and `Value` names the main ones. Swapping one
 * for another keeps the length and gives 'Change'.
 */
function specAction(before: Edited, now: Edited): AnalyticsEvent {
  const Main = !isEqual(now.mainSpecs, before.mainSpecs);
  const grown = (key: 'mainSpecs' | 'secondarySpecs') => now[key].length - before[key].length;
  const [main, additional] = [grown('mainSpecs'), grown('secondarySpecs')];
  const Action = main < 0 || additional < 0 ? 'Remove' : main > 0 || additional > 0 ? 'Add' : 'Change';
  const Value = utils.getReadableSpecs(Main ? now.mainSpecs : now.secondarySpecs).join(', ');
  return {analyticsEvent: 'SpecialisationAction', data: {Main, Value, Action, Language: utils.getLang()}};
}

/** What a confirmed save tells the analytics. */
export function saveReports(edited: Edited, record: AuthPayload): AnalyticsEvent[] {
  const stored = editedFrom(record);
  const changed = changesOf(edited, record);
  const links = record.socialLink ?? {};
  // A cleared link is passed over, because its empty text is falsy.
  const changedLinks = (Object.keys(links) as (keyof SocialLinks)[]).filter(
    key => edited.socials[key] && edited.socials[key] !== links[key],
  );
  return [
    ...(changed.image ? [accountAction('Change Avatar', 'Uploaded')] : []),
    ...(changed.about && edited.aboutMe ? [accountAction('Fill about me', 'True')] : []),
    ...changedLinks.map(key => accountAction('Add Social', networkName(key))),
    ...(changed.favourite ? [favouriteAction(stored.favCoin, edited.favCoin)] : []),
    ...(changed.specs ? [specAction(stored, edited)] : []),
  ];
}

/** What dropping all edits tells them. */
export function cancelReports(edited: Edited, record: AuthPayload): AnalyticsEvent[] {
  const changed = changesOf(edited, record);
  return [
    ...(changed.image ? [accountAction('Change Avatar', 'Cancel')] : []),
    ...(changed.about ? [accountAction('Fill about me', 'Cancel')] : []),
  ];
}
