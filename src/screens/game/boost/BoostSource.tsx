/*
 * Lays out one source of the boost as a block with the caller's progress display above a row of
 * picture and multiplier. The veiled flag goes through all of it: the block gets its veil, the
 * picture turns gray and the multiplier loses its green.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {styleTable} from '#/theme/styleTable';
import type {TextKey} from '#/translations';
import {BoostBlock} from './BoostBlock';
import {Multiplier} from './Multiplier';

/**
 * The value may be missing; it is then passed on as undefined, without a default here.
 */
type Props = {title: TextKey; value?: number; isVeiled: boolean; children: ReactNode};

/** One thing that adds to the boost: a band that shows how far the user has come, and what it brings. */
export function BoostSource({title, value, isVeiled, children}: Props) {
  const {getStyle} = useApp();
  return (
    <BoostBlock title={title} isVeiled={isVeiled} outerStyle={styles.half}>
      <View>
        {children}
        <View style={getStyle(styles.row)}>
          <QvBaseImage source={images.farmingBoost} gray={isVeiled} width={32} height={32} />
          <Multiplier value={value} color={isVeiled ? 'qvLight' : 'farmingGreen'} />
        </View>
      </View>
    </BoostBlock>
  );
}

/**
 * By half, blocks side by side in a row share its width equally.
 */
const styles = styleTable({
  half: {flex: 1},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8},
});
