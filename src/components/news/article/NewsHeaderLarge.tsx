/*
 * Draws a title as one heading of at most four lines. The shown text comes from
 * utils.injectHeaderIcon, while writtenLike gets only the bare title, or an empty text when there
 * is none.
 */
import type {StyleProp, TextStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';

type Props = {
  newsData: Parameters<typeof utils.injectHeaderIcon>[0];
  /** The larger title of an opened article. */
  detailed?: boolean;
  titleStyle?: StyleProp<TextStyle>;
};

/** The title of an article or a post, with the mark of what it is. */
export function NewsHeaderLarge({newsData = {}, detailed = false, titleStyle}: Props) {
  const {getStyle} = useApp();
  // In a style array later entries win, so titleStyle can override both the size that detailed
  // picks and whatever writtenLike gives.
  return (
    <QVText
      plain
      role="heading"
      numberOfLines={4}
      style={[
        getStyle(detailed ? styles.detailed : styles.title),
        writtenLike(newsData.title ?? ''),
        titleStyle,
      ]}
    >
      {utils.injectHeaderIcon(newsData)}
    </QVText>
  );
}

/**
 * Only the detailed title sets a maxFontSize: 28, against its fontSize of 20.
 */
const styles = styleTable({
  title: {fontSize: 16, lineHeight: 23, fontFamily: font(500), color: 'dark_light', marginEnd: 4},
  detailed: {
    fontSize: 20,
    lineHeight: 28,
    maxFontSize: 28,
    fontFamily: font(600),
    color: 'dark_light',
    marginEnd: 4,
  },
});
