/*
 * Puts a title at the start of a row and, if it has a text, a link at the end. The flags change
 * only the type of the title, and the link hands its press to the caller.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';
import {QVText} from '../text/QVText';
import {DebouncedTouchable} from '../touch/DebouncedTouchable';
import {Reach} from '../touch/Reach';
import {useApp} from '../useApp';

type Props = {
  /**
   * Without it the heading stays in the row, empty, and so still keeps the link at the far end.
   */
  headerTextKey?: TextKey;
  /** The link's text; without it there is none. */
  allTextKey?: TextKey;
  /** Follows the link's text directly. */
  addHeaderText?: string;
  /**
   * Has no effect without `allTextKey`, as only the link calls it.
   */
  headerAction?: () => void;
  inSettings?: boolean;
  inCustomizeFeed?: boolean;
  inSelvarPicture?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Its text is 16 high; a finger needs 44. */
const REACH = 14;

/** Heads a section: its title, and a link to all of it. */
export function SeeAllHeader({
  headerTextKey,
  allTextKey,
  addHeaderText = '',
  headerAction,
  inSettings = false,
  inCustomizeFeed = false,
  inSelvarPicture = false,
  style,
}: Props) {
  const {getStyle, lang} = useApp();
  // The last flag that is set wins: with `inSettings` and `inSelvarPicture` both on, the title is
  // 16 high in weight 600. Colour and shrinking always come from the base style.
  const title = [
    getStyle(styles.title),
    inSettings && getStyle(styles.settingsTitle),
    inCustomizeFeed && getStyle(styles.feedTitle),
    inSelvarPicture && getStyle(styles.pictureTitle),
  ];
  // The row may wrap, so a link that doesn't fit beside a long title moves below it.
  return (
    <View style={[getStyle(styles.row), style]}>
      <QVText role="heading" numberOfLines={2} style={title}>
        {headerTextKey && lang(headerTextKey)}
      </QVText>
      {allTextKey ? (
        <DebouncedTouchable role="link" debounce={0} hitSlop={REACH} onPress={headerAction}>
          <Reach by={REACH} />
          <QVText numberOfLines={2} style={getStyle(styles.link)}>
            {lang(allTextKey) + addHeaderText}
          </QVText>
        </DebouncedTouchable>
      ) : null}
    </View>
  );
}

/**
 * `REACH` is reckoned from the link's line height of 16, so a change here needs one there.
 */
const styles = styleTable({
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between'},
  title: {
    flexShrink: 1,
    fontSize: 18,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_light',
  },
  settingsTitle: {fontSize: 17, lineHeight: 24, fontFamily: font(500)},
  feedTitle: {fontSize: 16, lineHeight: 20, fontFamily: font(500)},
  pictureTitle: {fontSize: 16, lineHeight: 24, fontFamily: font(600)},
  link: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'qvBlue'},
});
