/*
 * Connects one article's bookmark state in the store to a button. The stored state picks both the
 * icon and the label, and a press hands the id to toggleBookmark. The button keeps no state of its
 * own, so it changes only when the store does.
 */
import type {StyleProp, ViewStyle} from 'react-native';
import {useApp} from '#/components/useApp';
import type {IconName} from '#/icons/names';
import {isBookmarked} from '#/model/bookmarks';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {toggleBookmark} from './bookmarking';
import {NewsAction} from './NewsAction';

type Props = {
  id: number;
  size?: number;
  type?: 'small' | 'big';
  noText?: boolean;
  /** Takes the place of the bookmark and its label. */
  forcedIconType?: IconName;
  /**
   * Left out, the icon takes the colour that NewsAction sets.
   */
  forcedIconColor?: string;
  /** Says so when the bookmark has been removed. */
  withMessage?: boolean;
  analyticsScreen?: string;
  analyticsLink?: string;
  style?: StyleProp<ViewStyle>;
};

/** Bookmarks an article, or takes it off the bookmarks. */
export function BookmarkNews({
  id,
  size,
  type = 'small',
  noText = false,
  forcedIconType,
  forcedIconColor,
  withMessage = false,
  analyticsScreen,
  analyticsLink,
  style,
}: Props) {
  const {lang} = useApp();
  // The label follows this even under a forced icon: it is hidden then, but NewsAction still gives
  // it to screen readers.
  const isHeld = useAppSelector(({app}) => isBookmarked(app, id));
  return (
    <NewsAction
      icon={forcedIconType ?? `bookmark_${type}_${isHeld ? 'filled' : 'unfilled'}`}
      color={forcedIconColor}
      label={lang(isHeld ? 'news.removeFromBookmarks' : 'news.addToBookmarks')}
      noText={noText || Boolean(forcedIconType)}
      size={size}
      style={style}
      onPress={() => toggleBookmark({id, withMessage, analyticsScreen, analyticsLink})}
    />
  );
}
