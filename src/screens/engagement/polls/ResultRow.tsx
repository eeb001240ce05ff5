/*
 * Draws an answer after the vote as a row with a coloured bar behind its title, as wide as its
 * share. The bar comes first and fills the row from edge to edge, so the texts lie on top of it,
 * and the user's own pick differs only in the bar's colour.
 */
import {StyleSheet, View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {shareText} from './answering';
import {rowStyles} from './rowStyles';

type Props = {title: string; percent?: number; /** The user's own pick. */ checked?: boolean};

/** An answer with its share of the votes. */
export function ResultRow({title, percent, checked}: Props) {
  const {getStyle} = useApp();
  // One text serves as label and as width: 33.3333 gives "33.3%" for both. Without a percent it is
  // "0%" and no bar is seen.
  const share = shareText(percent);
  return (
    <View style={[getStyle(rowStyles.row), getStyle(styles.row)]}>
      {/* On phones per cent of the padded row would leave out its padding. */}
      <View style={StyleSheet.absoluteFill}>
        <View style={[getStyle(checked ? styles.ownBar : styles.bar), {width: share as `${number}%`}]} />
      </View>
      <QVText numberOfLines={10} style={[getStyle(rowStyles.title), writtenLike(title)]}>
        {title}
      </QVText>
      <QVText style={[getStyle(rowStyles.title), getStyle(styles.share)]}>{share}</QVText>
    </View>
  );
}

const bar = {height: '100%', borderRadius: 8} as const;

/**
 * The share must not shrink, against what it takes over from the row's title, so a long title
 * wraps and the number stays whole.
 */
const styles = styleTable({
  row: {paddingHorizontal: 12, paddingVertical: 8},
  bar: {...bar, backgroundColor: 'pollsResults'},
  ownBar: {...bar, backgroundColor: 'pollsUserChoice'},
  share: {flexShrink: 0, fontFamily: font(600)},
});
