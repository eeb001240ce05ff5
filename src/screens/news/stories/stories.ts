import type {NewsListItem} from '#/types/news';
import {utils} from '#/utils';

const MOST = 10;

/** The first articles of the hot news; polls and advertisements tell no story. */
export const storiesOf = (items: NewsListItem[] = []) => items.filter(utils.isArticle).slice(0, MOST);

type Tap = {
  /** From the left edge of the window. */
  x: number;
  width: number;
  index: number;
  count: number;
  isRTL: boolean;
};

/** The slide that a tap leads to: the half where reading goes leads on, after the last one to the first. */
export function slideAfterTap({x, width, index, count, isRTL}: Tap) {
  const isRightHalf = x >= width / 2;
  const target = isRightHalf === isRTL ? index - 1 : index + 1;
  return target < 0 || !count ? null : target % count;
}

/** Tells shares of stories from those of articles. */
export const storyLink = (link = '') => link.replace('utm_campaign=shared', 'utm_campaign=shared_stories');
