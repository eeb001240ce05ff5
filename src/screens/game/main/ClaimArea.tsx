import {View} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import {GameButton} from '#/components/game/GameButton';
import {GameText} from '#/components/game/GameText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {ClaimBar} from './ClaimBar';
import {isClaimable, type Claim} from './claimRules';
import {useClock} from './clock';
import {Cube} from './Cube';

type Props = {
  claim: Claim;
  /** What can be claimed. */
  points: number;
  isFetching: boolean;
  onClaim: () => void;
};

/** The cube, and under it the way to the next claim or the button that makes it. */
export function ClaimArea({claim, points, isFetching, onClaim}: Props) {
  const {getStyle, lang} = useApp();
  const isReady = useClock(now => isClaimable(claim, now));
  const amount = utils.formatNumber({n: points, precision: 2, removeInsignificantZeroes: false});
  return (
    <View style={getStyle(styles.area)}>
      <Cube />
      {isReady ? (
        <Animated.View key="button" entering={FadeIn}>
          <GameButton
            label={
              points ? `${lang('farming.claim')} ${amount} ${lang('farming.tps')}` : lang('farming.next')
            }
            isFetching={isFetching}
            onPress={onClaim}
            style={{height: 56}}
          />
        </Animated.View>
      ) : (
        <Animated.View key="bar" entering={FadeIn}>
          <ClaimBar claim={claim} />
        </Animated.View>
      )}
      {/* Under the bar it only keeps its place, however many lines it has: then nothing jumps after a claim. */}
      <GameText
        numberOfLines={3}
        aria-hidden={!isReady}
        style={[getStyle(styles.hint), {opacity: isReady ? 1 : 0}]}
      >
        {lang(points ? 'farming.claim.description' : 'farming.earnedNone')}
      </GameText>
    </View>
  );
}

const styles = styleTable({
  area: {flexGrow: 1, justifyContent: 'flex-end', paddingBottom: 36},
  hint: {
    marginTop: 8,
    fontSize: 12,
    lineHeight: 16,
    maxFontSize: 12,
    fontFamily: font(400, true),
    textAlign: 'center',
  },
});
