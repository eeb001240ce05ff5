/*
 * Lays out the game's main page from its props alone: the balance, then two tiles of points, then
 * the claim area, whose claims go out through `play.claim`. Once the game has ended, only the
 * balance stays. Until `info` is there, the page is drawn with fallbacks instead of waiting.
 */
import {View} from 'react-native';
import {GameText} from '#/components/game/GameText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {GameProps} from '../gameProps';
import {Balance} from './Balance';
import {ClaimArea} from './ClaimArea';
import {PointsTile} from './PointsTile';

/** What the user has, what yesterday has brought, and the next claim. */
export function MainTab({game: {info}, hasEnded, isFetching, play}: GameProps) {
  const {getStyle, lang} = useApp();
  // `claim` is a number of points here, renamed to keep it apart from `info.claim`, which holds
  // the times. Without statistics all three are undefined: the tiles take them so, the claim area
  // gets 0.
  const {lastClaim, referralTPS24h, claim: points} = info?.statistics ?? {};
  return (
    <View style={getStyle(styles.tab)}>
      <Balance balance={info?.balance ?? 0} />
      {hasEnded ? null : (
        <>
          <GameText role="heading" style={getStyle(styles.heading)}>
            {lang('farming.balance.yt')}
          </GameText>
          <View style={getStyle(styles.tiles)}>
            <PointsTile label={lang('farming.tps.my')} picture="farming" points={lastClaim} />
            <PointsTile
              label={lang('farming.tps.referral')}
              picture="farmingPortalTripple"
              points={referralTPS24h}
            />
          </View>
          <ClaimArea
            claim={info?.claim ?? {}}
            points={points ?? 0}
            isFetching={isFetching}
            onClaim={play.claim}
          />
        </>
      )}
    </View>
  );
}

const styles = styleTable({
  tab: {flexGrow: 1, paddingHorizontal: 16},
  heading: {fontSize: 20, lineHeight: 28, maxFontSize: 20, marginBottom: 8, color: 'farmingGreen'},
  tiles: {flexDirection: 'row', gap: 16, marginBottom: 12},
});
