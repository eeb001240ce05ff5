/*
 * Draws a caption and the running time side by side, centred on one row. Only the inner component
 * listens to the clock, so a new second redraws the digits and leaves the row and its caption
 * alone.
 */
import {View} from 'react-native';
import {GameText} from '#/components/game/GameText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {countdown, type Claim} from './claimRules';
import {useClock} from './clock';

type Props = {claim: Claim; color: string};

/** The time until the next claim, over the whole width of its parent. */
export function Countdown({claim, color}: Props) {
  const {getStyle, lang} = useApp();
  return (
    <View style={getStyle(styles.row)}>
      <GameText fits flat style={[getStyle(styles.label), {color}]}>
        {lang('farming.claim.timer')}
      </GameText>
      <Time claim={claim} color={color} />
    </View>
  );
}

function Time({claim, color}: Props) {
  const {getStyle} = useApp();
  // The clock compares the returned text: once it stays at "00:00:00", no more redraws follow.
  const left = useClock(now => countdown(claim, now));
  return (
    <GameText flat role="timer" numberOfLines={1} style={[getStyle(styles.time), {color}]}>
      {left}
    </GameText>
  );
}

const text = {fontSize: 20, lineHeight: 36, maxFontSize: 20} as const;

/**
 * Digits of equal width in a box of fixed width keep the caption from shifting each second. On a
 * narrow row the caption is what shrinks.
 */
const styles = styleTable({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 10,
  },
  label: {...text, flexShrink: 1},
  time: {...text, width: 80, fontVariant: ['tabular-nums']},
});
