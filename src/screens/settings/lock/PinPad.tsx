/*
 * Draws the passcode keys from the rows of AppConstants.pinPad and turns presses into three
 * callbacks. A number becomes a digit key, 'backspace' the delete key, and whatever else is in the
 * table the key of the sensor or a blank. No entry is kept here: the parent holds the digits and
 * passes down `disabled` and the icon.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {LeftToRight} from '#/platform/drawing/leftToRight';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {ColoredPressable} from './ColoredPressable';
import type {getBiometricsIcon} from './passcode';

const {folioSecurity2text, pinPad} = AppConstants;

type Props = {
  /**
   * Stops every key at once, deleting and the sensor included. SecurityScreen sets it for as long
   * as a refused entry is shown.
   */
  disabled: boolean;
  /** Without it the key of the sensor is blank. */
  biometricsIcon: ReturnType<typeof getBiometricsIcon>;
  /**
   * Called once for each press with the digit itself. The keys don't count what was typed, so the
   * receiver has to deal with a fifth digit.
   */
  onEnterNum: (digit: number) => void;
  onBackspace: () => void;
  onRequestBiometrics: () => void;
};

/** The keys of the passcode; like those of a telephone they run from left to right in every language. */
export function PinPad({disabled, biometricsIcon, onEnterNum, onBackspace, onRequestBiometrics}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();

  // The type is the union of all cells of the table, so the two tests below narrow it step by
  // step. The cell is also the React key and may therefore occur only once in a row.
  const drawKey = (key: (typeof pinPad)[number][number]) => {
    // The type is tested and not the truth of the value, because 0 is falsy and would otherwise
    // fall through to the sensor's key.
    if (typeof key === 'number')
      return (
        <ColoredPressable
          key={key}
          disabled={disabled}
          onPress={() => onEnterNum(key)}
          style={[getStyle(styles.key), getStyle(styles.ring)]}
        >
          <QVText style={getStyle(styles.digit)}>{key}</QVText>
        </ColoredPressable>
      );
    if (key === 'backspace')
      return (
        <ColoredPressable
          key={key}
          aria-label={say('delete')}
          disabled={disabled}
          onPress={onBackspace}
          style={getStyle(styles.key)}
        >
          <Icon rtl name="deleter" size={24} color={getColor('dark_white')} />
        </ColoredPressable>
      );
    // What is left is the cell of the sensor. The blank has the style of a key, so it still takes
    // 64 plus a margin of 12 on either side, 88 in all, and its neighbours stay in their columns.
    return biometricsIcon ? (
      <ColoredPressable
        key={key}
        aria-label={lang(
          biometricsIcon === 'face_id'
            ? folioSecurity2text.face_id_enabled
            : folioSecurity2text.fingerprint_enabled,
        )}
        disabled={disabled}
        onPress={onRequestBiometrics}
        style={getStyle(styles.key)}
      >
        <Icon name={biometricsIcon} size={20} color={getColor('dark_white')} />
      </ColoredPressable>
    ) : (
      <View key={key} style={getStyle(styles.key)} />
    );
  };
  return pinPad.map((row, index) => (
    <LeftToRight key={index} style={{flexDirection: 'row'}}>
      {row.map(drawKey)}
    </LeftToRight>
  ));
}

/**
 * The radius is half the width, which makes a circle. ColoredPressable colours the border along
 * with the background, so a pressed digit loses its ring, while the other keys have no border
 * width to colour.
 */
const styles = styleTable({
  key: {width: 64, height: 64, margin: 12, borderRadius: 32, alignItems: 'center', justifyContent: 'center'},
  ring: {borderWidth: 1, borderColor: 'qvLight'},
  digit: {fontSize: 16, lineHeight: 24, fontFamily: font(500), color: 'dark_white'},
});
