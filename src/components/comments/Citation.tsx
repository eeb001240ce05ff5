/*
 * Draws the quoted comment as one button and a cross beside it as another, so a tap on the cross
 * doesn't also run `onPress`. Both handlers are optional, and both buttons are drawn without them,
 * too.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {keepsFocus} from '#/platform/drawing/textField';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {text: string; onPress?: () => void; onCancel?: () => void};

/** The comment that is being answered, above the answer. */
export function Citation({text, onPress, onCancel}: Props) {
  const {getColor, getStyle, lang} = useApp();
  return (
    <View style={getStyle(styles.row)}>
      <DebouncedTouchable debounce={0} onPress={onPress} style={getStyle(styles.quote)} {...keepsFocus}>
        <View style={getStyle(styles.bar)} />
        <QVText plain numberOfLines={3} style={[getStyle(styles.text), writtenLike(text)]}>
          {text}
        </QVText>
      </DebouncedTouchable>
      <DebouncedTouchable
        debounce={0}
        aria-label={lang('common.cancel')}
        hitSlop={REACH}
        onPress={onCancel}
        style={getStyle(styles.cancel)}
        {...keepsFocus}
      >
        <Reach by={REACH} />
        <Icon name="close" size={10} color={getColor('medium_light')} />
      </DebouncedTouchable>
    </View>
  );
}

/**
 * Used for `hitSlop` and for `Reach`, so the two agree. With 4 on each side, the button of 40 by
 * 32 can be tapped over 48 by 40. It may stand below the component because it is read only when
 * that renders.
 */
const REACH = 4;

/**
 * `bar` stretches to the height of the quote, at most three lines of 16 at the normal font size.
 * `text` may shrink, so a long quote wraps instead of pushing past the edge of its button.
 */
const styles = styleTable({
  row: {flexDirection: 'row', alignItems: 'center', paddingTop: 8, paddingStart: 12},
  quote: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8},
  bar: {width: 2, alignSelf: 'stretch', borderRadius: 1, backgroundColor: 'qvBlue'},
  text: {flexShrink: 1, fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'medium_light'},
  cancel: {width: 40, height: 32, alignItems: 'center', justifyContent: 'center'},
});
