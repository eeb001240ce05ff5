/*
 * Draws the boost page from the game data it is handed: the state on top, then two sources side by
 * side (activity and the weekly streak), then a block that announces something to come. The screen
 * name alone decides whether a penalty is shown, and that one flag goes down to the blocks, the
 * day cells and the styles, so they change together. The rating picks the activity picture through
 * the rules module, while the multipliers come from the boosts.
 */
import {View} from 'react-native';
import {GameText} from '#/components/game/GameText';
import {mirrored} from '#/components/pictures/mirrored';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {styleTable} from '#/theme/styleTable';
import type {GameProps} from '../gameProps';
import {activityPicture} from './boostRules';
import {BoostBlock} from './BoostBlock';
import {DayCell} from './DayCell';
import {BoostSource} from './BoostSource';
import {BoostStatus} from './BoostStatus';

/** What multiplies the user's points, and where that comes from. Under a penalty nothing of it counts. */
export function BoostTab({screen, game: {rating, info}}: GameProps) {
  const {getStyle, lang} = useApp();
  // Before the game has loaded there is no info, and the page is drawn from an empty object.
  const boosts = info?.boosts ?? {};
  // Without a streak the scale is empty and no day is drawn. Each entry of the scale is the least
  // value that its day needs: with 0.1, 0.2, 0.3 and a streak of 0.2, days 1 and 2 are reached and
  // day 3 is open.
  const {value: streak, scale = []}: Partial<typeof boosts.stick> = boosts.stick ?? {};
  const isPunished = screen === 'boost_penalty';
  return (
    <View style={getStyle(styles.tab)}>
      <BoostStatus boosts={boosts} isPunished={isPunished} />
      <View style={getStyle(styles.sources)}>
        <BoostSource title="farming.boost.activity" value={boosts.activity?.value} isVeiled={isPunished}>
          <QvBaseImage
            source={images[isPunished ? 'farmingActivityEmpty' : activityPicture(rating)]}
            gray={isPunished}
            resizeMode="contain"
            style={[{width: '100%', height: 52}, mirrored(), isPunished && {opacity: 0.5}]}
          />
        </BoostSource>
        <BoostSource title="farming.boost.activity.weekly" value={streak} isVeiled={isPunished}>
          <View style={getStyle(styles.days)}>
            {scale.map((least, index) => (
              <DayCell
                key={index}
                day={index + 1}
                isReached={streak !== undefined && least <= streak}
                isDisabled={isPunished}
              />
            ))}
          </View>
        </BoostSource>
      </View>
      <BoostBlock title="farming.boost.activity.selvar" isVeiled={isPunished}>
        <GameText fits flat={isPunished} style={getStyle(isPunished ? styles.veiledSoon : styles.soon)}>
          {lang('farming.soon')}
        </GameText>
      </BoostBlock>
    </View>
  );
}

/**
 * Shared by both looks of the text, so that a penalty changes its colour but not its place.
 */
const soon = {marginTop: 15, fontSize: 24, lineHeight: 36} as const;

const styles = styleTable({
  // The picture of the state floats in the room above the cards.
  tab: {flexGrow: 1, justifyContent: 'flex-end', paddingTop: 110, paddingBottom: 120, paddingHorizontal: 16},
  sources: {flexDirection: 'row', gap: 4},
  days: {height: 52, flexDirection: 'row', alignItems: 'center', gap: 2},
  soon,
  veiledSoon: {...soon, color: 'qvLight'},
});
