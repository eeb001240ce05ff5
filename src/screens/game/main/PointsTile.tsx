/*
 * Draws a card with a label at the top and, below it, a picture beside a number of points. The
 * number goes through the shared formatter with two decimals asked for and their zeros kept, so 5
 * and 5.25 take the same form.
 */
import {View} from 'react-native';
import {GameCard} from '#/components/game/GameCard';
import {GameText} from '#/components/game/GameText';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';

/**
 * The picture names are used as keys of `images`, so a new one must exist there too.
 */
type Props = {label: string; picture: 'farming' | 'farmingPortalTripple'; points?: number};

/** Points of the last day from one source. */
export function PointsTile({label, picture, points}: Props) {
  const {getStyle} = useApp();
  return (
    <GameCard enters="soon" fills style={getStyle(styles.content)} outerStyle={getStyle(styles.tile)}>
      <GameText fits style={getStyle(styles.label)}>
        {label}
      </GameText>
      <View style={getStyle(styles.row)}>
        <QvBaseImage source={images[picture]} width={32} height={32} />
        <GameText fits style={getStyle(styles.points)}>
          {utils.formatNumber({n: points, precision: 2, removeInsignificantZeroes: false})}
        </GameText>
      </View>
    </GameCard>
  );
}

/**
 * `flex: 1` shares the row equally between neighbouring tiles, whatever the length of their
 * labels.
 */
const styles = styleTable({
  tile: {flex: 1, minHeight: 98},
  content: {padding: 16, justifyContent: 'space-between'},
  label: {fontSize: 16, lineHeight: 24, maxFontSize: 16},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8},
  points: {flexShrink: 1, fontSize: 24, lineHeight: 32, maxFontSize: 24, color: 'farmingGreen'},
});
