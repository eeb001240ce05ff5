/*
 * Draws a centred title and text for a page that has nothing to list. The general form takes
 * translation keys and looks them up itself; the one for the personal feed only fixes the two keys
 * and passes the style on.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';

/**
 * The style is applied after the page's own and so can override it.
 */
type Props = {title: TextKey; text: TextKey; style?: StyleProp<ViewStyle>};

/** Says in the middle of a page why it is empty, and what fills it. */
export function EmptyPage({title, text, style}: Props) {
  const {getStyle, lang} = useApp();
  return (
    <View style={[getStyle(styles.area), style]}>
      <QVText style={getStyle(styles.title)}>{lang(title)}</QVText>
      <QVText style={getStyle(styles.text)}>{lang(text)}</QVText>
    </View>
  );
}

/** The personal feed without articles. */
export const FeedEmpty = ({style}: Pick<Props, 'style'>) => (
  <EmptyPage title="feed.empty" text="userSources.description" style={style} />
);

/**
 * The padding at the bottom takes the tab bar's height out of the area, so the text is centred in
 * what is left above the bar.
 */
const styles = styleTable({
  area: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 32,
    paddingBottom: AppConstants.tabBarHeight,
  },
  title: {fontSize: 16, lineHeight: 22, fontFamily: font(500), color: 'dark_white', textAlign: 'center'},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_light', textAlign: 'center'},
});
