/*
 * Shows the points as a running number and tells a screen reader about a gain. The two go separate
 * ways: the picture follows useCounted, while the announcement takes the final balance, so the
 * steps between aren't read out.
 */
import {useEffect, useEffectEvent, useRef} from 'react';
import {View} from 'react-native';
import {GameText} from '#/components/game/GameText';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {announce} from '#/platform/device/screenReader';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {useCounted} from './useCounted';

/** The user's points. New ones are counted up to them. */
export function Balance({balance}: {balance: number}) {
  const {getStyle, lang} = useApp();
  const counted = useCounted(balance);
  const label = lang('farming.balance.current');
  const text = (points: number) =>
    utils.formatNumber({n: points, precision: 2, removeInsignificantZeroes: false});

  // It starts with the first balance, so the effect on mounting finds no gain and stays silent.
  const before = useRef(balance);
  // It sees the current label and balance without making the label a reason to run again. A fall
  // is remembered silently: from 12 to 5 nothing is said, then 8 is announced as a gain over 5.
  const tellNew = useEffectEvent(() => {
    if (balance > before.current) announce(`${label} ${text(balance)}`);
    before.current = balance;
  });
  useEffect(() => tellNew(), [balance]);

  return (
    <View style={getStyle(styles.box)}>
      <GameText fits style={getStyle(styles.label)}>
        {label}
      </GameText>
      <View style={getStyle(styles.row)}>
        <QvBaseImage source={images.farming} width={48} height={48} />
        <GameText fits style={getStyle(styles.points)}>
          {text(counted)}
        </GameText>
      </View>
    </View>
  );
}

const styles = styleTable({
  box: {marginBottom: 20},
  label: {fontSize: 16, lineHeight: 24, maxFontSize: 16},
  row: {flexDirection: 'row', alignItems: 'center', gap: 10},
  points: {flexShrink: 1, fontSize: 48, lineHeight: 60, maxFontSize: 48},
});
