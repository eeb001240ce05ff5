/*
 * Draws a handle and, if there is a title, a row below it with the title and a back button. The
 * button is placed absolutely, so it takes no width from the title, which stays centred. Margins
 * of 46 on both sides keep the two apart: the button starts at 16 and is 30 wide, so it ends at
 * 46.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {QVText} from '../text/QVText';
import {useSpoken} from '../text/useSpoken';
import {DebouncedTouchable} from '../touch/DebouncedTouchable';
import {Reach} from '../touch/Reach';
import {useApp} from '../useApp';

/**
 * `onBack` only shows a button together with a `text` that isn't empty, since the button is part
 * of the title's row.
 */
type Props = {text?: string; onBack?: () => void; style?: StyleProp<ViewStyle>};

/** The back button is 30 high; a finger needs 44. */
const REACH = 7;

/** The grab handle at the top of a sheet, and its title. */
export function ModalPull({text = '', onBack, style}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  return (
    <View style={[getStyle(styles.column), style]}>
      <View style={getStyle(styles.handle)} />
      {text ? (
        <View style={getStyle(styles.row)}>
          <QVText
            numberOfLines={2}
            role="heading"
            style={[getStyle(styles.title), onBack && {marginHorizontal: 46}]}
          >
            {text}
          </QVText>
          {onBack ? (
            <DebouncedTouchable
              aria-label={say('back')}
              hitSlop={REACH}
              onPress={onBack}
              style={getStyle(styles.back)}
            >
              <Reach by={REACH} />
              <Icon name="arrow_left" size={16} color={getColor('dark_white')} rtl />
            </DebouncedTouchable>
          ) : null}
        </View>
      ) : null}
    </View>
  );
}

/**
 * An absolutely placed child adds no height, so `minHeight` keeps room for the button, 30 high,
 * beside a title of one line, 24 high. `start` follows the writing direction: from right to left,
 * the button lies on the right.
 */
const styles = styleTable({
  column: {width: '100%', paddingTop: 8, alignItems: 'center'},
  handle: {width: 32, height: 2, borderRadius: 1, marginBottom: 24, backgroundColor: 'medium_light'},
  row: {width: '100%', minHeight: 30, alignItems: 'center', justifyContent: 'center'},
  title: {
    maxWidth: '90%',
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_light',
  },
  back: {
    position: 'absolute',
    start: 16,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
