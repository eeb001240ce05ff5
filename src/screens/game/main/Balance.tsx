import {View} from 'react-native';
import {GameText} from '#/components/game/GameText';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {useCounted} from './useCounted';

/** The user's points. New ones are counted up to them. */
export function Balance({balance}: {balance: number}) {
  const {getStyle, lang} = useApp();
  const counted = useCounted(balance);
  return (
    <View style={getStyle(styles.box)}>
      <GameText fits style={getStyle(styles.label)}>
        {lang('farming.balance.current')}
      </GameText>
      <View style={getStyle(styles.row)}>
        <QvBaseImage source={images.farming} width={48} height={48} />
        <GameText fits style={getStyle(styles.points)}>
          {utils.formatNumber({n: counted, precision: 2, removeInsignificantZeroes: false})}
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
