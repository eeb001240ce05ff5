/*
 * Turns what the user did with a comment into analytics events. `useComments` calls both
 * functions; a change is reported when its request is sent, not when it is accepted, so failed
 * ones count as well.
 */
import {settings} from '#/settings';
import type {ClaimTopic} from '#/types/selvar';
import {utils} from '#/utils';
import type {Commented} from './commented';

// What the comments report to the analytics.

const hostOf = (link?: string) => utils.getHostnameFromRegex(link) ?? '';

type Change = {action: 'Add' | 'Edit' | 'Delete'; newsData: Commented; selvar: boolean; isReply: boolean};

/**
 * A post is named by its id under `Link`, and its domain comes from the settings; an article gives
 * its own link for both.
 */
export const reportChange = ({action, newsData: {id, link = ''}, selvar, isReply}: Change) =>
  utils.eventReporter({
    analyticsEvent: 'Comment Action',
    data: {
      Action: action,
      Language: utils.getLang(),
      Link: selvar ? id : link,
      Type: isReply ? 'Reply' : 'Regular',
      Domain: hostOf(selvar ? settings.selvarWebsite : link),
    },
  });

/**
 * The claim is undefined when the chosen one isn't in the loaded list; `Type` is then empty, and
 * the event is still sent.
 */
export const reportClaim = ({link = ''}: Commented, claim?: ClaimTopic) =>
  utils.eventReporter({
    analyticsEvent: 'Report a problem',
    data: {Link: link, Language: utils.getLang(), Domain: hostOf(link), Type: claim?.nameEn ?? ''},
  });
