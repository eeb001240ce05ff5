/*
 * Draws the bookmark button of a post and toggles the bookmark on a tap. Whether the post is held
 * is read from the store, so icon and label follow the store and no state is kept here. The toggle
 * is passed to `ifSignedIn` as a callback, which decides whether it runs.
 */
import type {StyleProp, ViewStyle} from 'react-native';
import {ifSignedIn} from '#/components/ifSignedIn';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import type {ApiPost} from '#/types/selvar';
import {isPostBookmarked, togglePostBookmark} from './postBookmarks';

type Props = {item: ApiPost; style?: StyleProp<ViewStyle>};

/** It is 30 high; a finger needs 44. */
const REACH = 7;

/** Bookmarks a post, or takes it off the bookmarks. */
export function SelvarBookmark({item, style}: Props) {
  const {getColor, getStyle, lang} = useApp();
  // The selector yields a plain boolean, so changes to other bookmarks don't redraw this button.
  const isHeld = useAppSelector(state => isPostBookmarked(state, item.id));
  return (
    <DebouncedTouchable
      aria-label={lang(isHeld ? 'news.removeFromBookmarks' : 'news.addToBookmarks')}
      hitSlop={REACH}
      onPress={() => ifSignedIn(() => togglePostBookmark(item))}
      style={[getStyle(styles.button), style]}
    >
      <Reach by={REACH} />
      <Icon name={isHeld ? 'unbookmark' : 'bookmark_big_unfilled'} size={18} color={getColor('dark_white')} />
    </DebouncedTouchable>
  );
}

/**
 * The icon of 18 stands at the end edge of the 30 wide box, which leaves the remaining 12 before
 * it.
 */
const styles = styleTable({
  button: {width: 30, height: 30, alignItems: 'flex-end', justifyContent: 'center'},
});
