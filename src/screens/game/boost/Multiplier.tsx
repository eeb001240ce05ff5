/*
 * Writes a sign and a number in one colour and in one of two sizes. The number comes from
 * multiplierText, which takes a missing value as 0, so a caller can pass a boost that isn't known
 * yet.
 */
import {GameText} from '#/components/game/GameText';
import {useApp} from '#/components/useApp';
import {LeftToRight} from '#/platform/drawing/leftToRight';
import {styleTable} from '#/theme/styleTable';
import {font, type ThemeKey} from '#/theme/theme';
import {multiplierText} from './boostRules';

type Props = {value?: number; color: ThemeKey; isLarge?: boolean};

/** By what the points are multiplied. It is read from the left in every language. */
export function Multiplier({value, color, isLarge = false}: Props) {
  const {getColor, getStyle} = useApp();
  // It stands last in both style lists, so the caller's colour wins over one from the table.
  const colored = {color: getColor(color)};
  return (
    <LeftToRight style={[getStyle(styles.row), isLarge && getStyle(styles.largeRow)]}>
      <GameText style={[getStyle(isLarge ? styles.largeSign : styles.sign), colored]}>✗</GameText>
      <GameText fits style={[getStyle(isLarge ? styles.largeValue : styles.value), colored]}>
        {multiplierText(value)}
      </GameText>
    </LeftToRight>
  );
}

/**
 * The sign keeps its width and the value gives way when room is short. The large row starts at the
 * left edge of its column and may not grow wider than that.
 */
const styles = styleTable({
  row: {flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1},
  largeRow: {alignSelf: 'flex-start', maxWidth: '100%'},
  sign: {fontFamily: font(600), fontSize: 16, lineHeight: 18, maxFontSize: 16},
  largeSign: {fontFamily: font(600), fontSize: 64, lineHeight: 64, maxFontSize: 64},
  value: {flexShrink: 1, fontSize: 24, lineHeight: 32, maxFontSize: 24},
  largeValue: {
    flexShrink: 1,
    fontFamily: font(500, true),
    fontSize: 96,
    lineHeight: 112,
    maxFontSize: 96,
  },
});
