/*
 * Checks the rules of a news list with tables of cases: what replaces an empty list, what stands
 * below the last row, which cards are large and what is read outside. The first two tables change
 * a few flags of a base state. Cases with several flags set show which one wins, so they fail when
 * the checks in emptyState or footerState change their order.
 */
import type {NewsItem, PollCard} from '#/types/news';
import {emptyState, footerState, isLargeCard, isReadOutside} from './newsListRules';

/**
 * Gives 'blank' when left as it is: nothing loads or fails, but it isn't known either that there
 * are no news.
 */
const idle = {
  isFocused: true,
  fetching: false,
  showFetching: true,
  connected: true,
  error: false,
  renderEmpty: true,
  hasEmptyComponent: false,
  hasNoNews: false,
};

// In the second case showFetching keeps the skeleton away, and hasNoNews still doesn't give
// 'noNews', because fetching goes on.
test.each<[string, Partial<typeof idle>, ReturnType<typeof emptyState>]>([
  ['loading comes first', {fetching: true, connected: false, error: true}, 'skeleton'],
  ['somebody else shows that it loads', {fetching: true, showFetching: false, hasNoNews: true}, 'blank'],
  ['offline, whatever failed before', {connected: false, error: true, renderEmpty: false}, 'connection'],
  ['offline and out of sight', {connected: false, isFocused: false}, 'blank'],
  ['a failure', {error: true, hasEmptyComponent: true}, 'server'],
  ['nothing is wanted', {renderEmpty: false, hasEmptyComponent: true}, 'nothing'],
  ['the owner has a view of its own', {hasEmptyComponent: true, hasNoNews: true}, 'own'],
  ['there are no news', {hasNoNews: true}, 'noNews'],
  ['nothing is known yet', {}, 'blank'],
])('an empty list: %s', (_, list, expected) => expect(emptyState({...idle, ...list})).toBe(expected));

/**
 * Gives 'loader' when left as it is.
 */
const end = {hasFooter: true, noPagination: false, padFooter: false, error: false, connected: true};

// 'none' needs both a missing footer and no pagination. It is checked before the connection, so
// the first case gets it even offline.
test.each<[string, Partial<typeof end>, ReturnType<typeof footerState>]>([
  ['none', {hasFooter: false, noPagination: true, connected: false}, 'none'],
  ['one is needed for further pages', {hasFooter: false}, 'loader'],
  ['a space', {padFooter: true}, 'space'],
  ['a failure takes the space', {padFooter: true, error: true}, 'loader'],
  ['offline', {padFooter: true, connected: false}, 'connection'],
])('the footer: %s', (_, list, expected) => expect(footerState({...end, ...list})).toBe(expected));

/**
 * It has no type, so the rules take it for an article and not a poll.
 */
const article = {id: 1, sourceId: 2, inMain: true} as NewsItem;
const poll = {id: 1, type: 'poll'} as PollCard;

// A poll is large whatever the flags say; an article needs inMain, the news tab and pictures
// together.
test.each([
  ['hot news on the news tab', article, true, false, true],
  ['hot news elsewhere', article, false, false, false],
  ['hot news without pictures', article, true, true, false],
  ['other news', {...article, inMain: false}, true, false, false],
  ['a poll', poll, false, true, true],
])('a large card: %s', (_, item, isNewsTab, noPictures, expected) =>
  expect(isLargeCard(item, {isNewsTab, noPictures})).toBe(expected),
);

// One sign is enough: the rubric of the list, the source or the rubric name of the item. The third
// case passes no rubric, so the source alone decides.
test.each([
  ['an article', article, 5, false],
  ['in the list of messages', article, 13, true],
  ['of the source of messages', {...article, sourceId: 56}, undefined, true],
  ['of their rubric', {...article, rubricNameEn: 'Twitter'}, 5, true],
])('read outside the app: %s', (_, item, rubric, expected) =>
  expect(isReadOutside(item, rubric)).toBe(expected),
);
