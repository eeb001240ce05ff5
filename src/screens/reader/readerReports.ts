/*
 * Turns what the reader knows into analytics events, all sent through `utils.eventReporter` with
 * the language of the app. The functions keep no state and return to the caller at once with
 * nothing to handle, so when and how often an event is sent is up to the caller.
 */
import type {RouteParams} from '#/types/navigation';
import type {InfoLink} from '#/types/news';
import {utils} from '#/utils';
import type {ReadArticle} from './article';

// What the reader reports to the analytics.

const hostOf = (link: string) => utils.getHostnameFromRegex(link) ?? '';

/**
 * Looked up by the tab name that the article was opened with. A name that isn't listed gives
 * undefined, which `reportView` relies on.
 */
const openers: Record<string, string> = {
  'Related News': 'related',
  Bookmarks: 'bookmarks',
  Search: 'search',
  'Coin News': 'coin news',
};

type View = {
  article: ReadArticle;
  opened: RouteParams['ReadNewsScreen'];
  isParsed: boolean;
  isSignedIn: boolean;
  /** In milliseconds. */
  time: number;
};

/**
 * A video counts as one even when its text is shown. `Category` depends on the look-up: opened
 * from 'Bookmarks', the report has `From` 'bookmarks' and the article's rubric; from a tab that
 * isn't listed it has 'default' and the tab's own name. A notification overrides both with 'N/A'.
 */
export function reportView({article, opened, isParsed, isSignedIn, time}: View) {
  const {analyticsTabName, NotifyMarker = false} = opened;
  const from = openers[analyticsTabName ?? ''];
  utils.eventReporter({
    analyticsEvent: 'ScreenView',
    data: {
      From: from ?? 'default',
      Link: article.link ?? '',
      Name: 'Post',
      ViewInterval: time,
      Language: utils.getLang(),
      Type: article.hasVideo ? 'video' : isParsed ? 'parsed article' : 'article',
      ShowSummary: isSignedIn,
      Domain: hostOf(article.link),
      Category: NotifyMarker ? 'N/A' : from ? article.rubricNameEn : analyticsTabName,
      NotifyMarker,
      Source: NotifyMarker ? 'notification' : 'list',
    },
  });
}

export const reportComplaint = (link: string, reason: string) =>
  utils.eventReporter({
    analyticsEvent: 'Report a problem',
    data: {Link: link, Language: utils.getLang(), Type: reason, Domain: hostOf(link)},
  });

export const reportOutside = (link: string) =>
  utils.eventReporter({
    analyticsEvent: 'OpenInBrowser',
    data: {Link: link, Screen: 'Post', Language: utils.getLang(), Domain: hostOf(link)},
  });

/**
 * The phrase is the title for an explanation and the text for any other mode.
 */
export const reportInfoLink = ({mode, title, text}: InfoLink, action: 'View' | 'GoToLink') =>
  utils.eventReporter({
    analyticsEvent: 'InArticlePopup',
    data: {Type: mode, Phrase: mode === 'info' ? title : text, Language: utils.getLang(), Action: action},
  });
