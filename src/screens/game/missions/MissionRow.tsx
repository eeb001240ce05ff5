/*
 * Shows one mission as a card with its name and a reward button. `missionLook` turns status and
 * link into icon, colour and the kind of tap, and the row turns that tap into calls to its parent.
 * It keeps no state: a claimed or visited mission looks different only once new props arrive.
 */
import {memo} from 'react';
import {StyleSheet} from 'react-native';
import {GameCard} from '#/components/game/GameCard';
import {GameText} from '#/components/game/GameText';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {openLink} from '#/platform/exchange/links';
import {styleTable} from '#/theme/styleTable';
import type {TextKey} from '#/translations';
import type {FarmingMission} from '#/types/farming';
import {utils} from '#/utils';
import {placeOf} from '../gameFacts';
import {missionLook} from './missionLook';
import {RewardButton} from './RewardButton';

type Props = FarmingMission & {
  /**
   * The place in the list: it delays the card's entrance and tells which mission is the first.
   */
  index: number;
  /** Without a reward it tells that the link was visited. */
  onReward: (code: string, reward?: number) => void;
  /**
   * Like `onReward`, it should stay the same function between draws; `memo` compares props by
   * identity, and a new function would redraw every row.
   */
  onName: (code: string) => void;
};

/** A mission, and what it brings. When one changes, the others aren't drawn again. */
export const MissionRow = memo(function MissionRow({
  code,
  status,
  link,
  reward,
  index,
  onReward,
  onName,
}: Props) {
  const {getStyle, lang} = useApp();
  const {icon, color, tap, isLarge} = missionLook({status, link}, index === 0);
  const act = () => {
    // `act` is handed over only when there is a tap, so what isn't a claim here is a visit.
    if (tap === 'claim') return onReward(code, reward);
    // The `!` holds because `missionLook` gives "visit" only when there is a link.
    void openLink(link!);
    // Reported at once, without waiting for the link to open.
    onReward(code);
  };
  // A code need not be a known key, hence the cast and the question marks for an empty text.
  const name = lang(code as TextKey) || '???';
  // Only a missing reward leaves the text out; a reward of 0 still gets one.
  const points = reward === undefined ? '' : `+${utils.formatNumber({n: reward})}`;
  return (
    <GameCard enters={index * 100} style={getStyle(styles.row)}>
      <GameText
        fits
        numberOfLines={2}
        {...(placeOf(code) && {role: 'button', onPress: () => onName(code)})}
        style={getStyle(styles.name)}
      >
        {name}
      </GameText>
      <RewardButton
        color={color}
        isLarge={isLarge}
        onPress={tap && act}
        aria-label={points ? `${name}: ${points}` : name}
      >
        {points ? <GameText style={getStyle(styles.reward)}>{points}</GameText> : null}
        <QvBaseImage source={images[icon]} resizeMode="contain" style={isLarge ? signs.large : signs.small} />
      </RewardButton>
    </GameCard>
  );
});

const signs = StyleSheet.create({small: {width: 38, height: 39.5}, large: {width: 48, height: 48}});

const styles = styleTable({
  row: {
    minHeight: 72,
    padding: 11,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  name: {flexShrink: 1, marginStart: 4, fontSize: 16, lineHeight: 24, maxFontSize: 16},
  reward: {marginStart: 7, marginEnd: 4, fontSize: 16, lineHeight: 24, maxFontSize: 16},
});
