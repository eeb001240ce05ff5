/*
 * Draws a numbered day as three gradients laid into each other, or as a faint outlined box while
 * nothing counts. Being disabled goes before being reached: a reached day loses its colours too.
 * Both forms share the measures in cell, so the row keeps its layout when a penalty comes or goes.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, View} from 'react-native';
import {GameText} from '#/components/game/GameText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';

type Props = {
  day: number;
  isReached: boolean;
  /** Nothing counts at the moment. */
  isDisabled: boolean;
};

/** From the top down: the rim, the bright edge in it, and the face. */
const looks = {
  reached: [
    ['#14AB80', '#5FE032'],
    ['#f1fe00', '#328b01'],
    ['#CCFF00', '#339E00'],
  ],
  open: [
    ['#718187', '#718187'],
    ['#ecf0f3', '#99a7af'],
    ['#B4C5CE', '#B4C5CE'],
  ],
} as const;

/** One day of the weekly streak. */
export function DayCell({day, isReached, isDisabled}: Props) {
  const {getStyle} = useApp();
  // The order of the three pairs matters, since they are taken apart by position.
  const [rim, edge, face] = looks[isReached ? 'reached' : 'open'];
  const number = (
    <GameText flat style={getStyle(isDisabled ? texts.disabled : texts.day)}>
      {day}
    </GameText>
  );
  if (isDisabled) return <View style={getStyle(texts.empty)}>{number}</View>;
  return (
    <LinearGradient colors={rim} style={styles.cell}>
      <LinearGradient colors={edge} style={styles.edge}>
        <LinearGradient colors={face} style={styles.face}>
          {number}
        </LinearGradient>
      </LinearGradient>
    </LinearGradient>
  );
}

/**
 * The cells share the width of the row evenly, up to 32 each, at which they are square.
 */
const cell = {flex: 1, height: 32, maxWidth: 32, borderRadius: 6} as const;
const centred = {alignItems: 'center', justifyContent: 'center'} as const;

/**
 * A padding of 1 shows the rim all round, and the radius falls from 6 to 5 to follow it. The edge
 * has padding at the top alone, so it appears as a line of light there.
 */
const styles = StyleSheet.create({
  cell: {...cell, padding: 1},
  edge: {flex: 1, paddingTop: 1, borderRadius: 5, overflow: 'hidden'},
  face: {flex: 1, borderRadius: 5, ...centred},
});

const text = {fontSize: 12, lineHeight: 16, maxFontSize: 12} as const;

const texts = styleTable({
  empty: {...cell, ...centred, borderWidth: 1, borderColor: 'qvLight', opacity: 0.4},
  day: {...text, color: 'darkBg'},
  disabled: {...text, color: 'qvLight'},
});
