/*
 * Draws the logo, the host name taken from the link and, if there are related articles, a
 * pressable count of them. The row wraps, so the count moves to the next line when the host leaves
 * too little room. SourceLogo is shared with NewsSourceLink, so a change to it shows in both
 * places.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';

type Props = {
  newsData: Partial<Pick<NewsItem, 'link' | 'sourceLogo' | 'relatedCount'>>;
  /** Opens the related articles. */
  onSimilar?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Where an article comes from, and how many others report the same. */
export function NewsSourceRow({newsData: {link, sourceLogo, relatedCount}, onSimilar, style}: Props) {
  const {getStyle, lang} = useApp();
  // The count needs both a handler and a number above zero. The ternary matters: with && a
  // relatedCount of 0 would itself become a child, and React Native can't draw a bare number
  // outside a text.
  return (
    <View style={[getStyle(styles.row), style]}>
      <View style={getStyle(styles.source)}>
        <SourceLogo address={sourceLogo} />
        <QVText plain numberOfLines={1} style={getStyle(styles.host)}>
          {utils.getHostnameFromRegex(link) ?? ''}
        </QVText>
      </View>
      {onSimilar && relatedCount ? (
        <DebouncedTouchable hitSlop={12} onPress={onSimilar}>
          <Reach by={12} />
          <QVText style={getStyle(styles.more)}>{`+ ${relatedCount} ${lang('news.similar.more')} `}</QVText>
        </DebouncedTouchable>
      ) : null}
    </View>
  );
}

/**
 * A missing or empty address gives null, so neither the circle nor its margin leaves a gap before
 * the host.
 */
export function SourceLogo({address}: {address?: string}) {
  const {getStyle} = useApp();
  return address ? (
    <View style={getStyle(styles.logo)}>
      <QvBaseImage source={address} width={24} height={24} />
    </View>
  ) : null;
}

/**
 * A radius of 12 on a box of 24 makes the logo a circle, and white shows through transparent
 * pictures. The maxWidth of the source and the flexShrink of the host let a long host be cut.
 */
const styles = styleTable({
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', flexShrink: 1},
  source: {flexDirection: 'row', alignItems: 'center', maxWidth: '100%'},
  logo: {
    width: 24,
    height: 24,
    borderRadius: 12,
    overflow: 'hidden',
    marginEnd: 8,
    backgroundColor: 'white',
  },
  host: {
    fontSize: 12,
    lineHeight: 16,
    fontFamily: font(400),
    color: 'qvDarker_white',
    flexShrink: 1,
    marginEnd: 5,
  },
  more: {fontSize: 12, lineHeight: 16, fontFamily: font(500), color: 'qvBlue'},
});
