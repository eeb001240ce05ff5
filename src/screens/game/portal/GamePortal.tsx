import {StyleSheet, View} from 'react-native';
import Animated, {FadeIn, FadeOut} from 'react-native-reanimated';
import {TurningPicture} from '#/components/game/TurningPicture';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks';
import {hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';
import {useView} from '../view';
import {readyDegrees} from './readiness';

const SIZE = 64;

/** The way into the game that floats over the news and the market. */
export function GamePortal() {
  const isShown = useAppSelector(
    ({app, nav}) => app.app_state === 'active' && ['News', 'Market'].includes(nav.current ?? ''),
  );
  return isShown ? <PortalButton /> : null;
}

/** It greys round as the cycle runs out, and shows that the game is on its way to a user who has opened it. */
function PortalButton() {
  const {lang, open} = useApp();
  const isBusy = useAppSelector(({farming}) => farming.farming_fetching);
  const {isAwaited} = useView();
  const degrees = useAppSelector(state => readyDegrees(state));
  const bottom = utils.getNavBarBottomInset() + AppConstants.tabBarHeight + 24;
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={{position: 'absolute', end: 16, bottom}}>
      <DebouncedTouchable
        aria-label={lang('farming.title')}
        aria-busy={isAwaited}
        activeOpacity={1}
        disabled={isBusy}
        onPress={() => open({type: 'farming', value: {from: 'Farming icon'}})}
      >
        <TurningPicture picture="farming" size={SIZE} duration={15000} grayDegrees={degrees} />
        {isAwaited ? (
          <View style={styles.veil}>
            <LoaderOver />
          </View>
        ) : null}
      </DebouncedTouchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  veil: {...StyleSheet.absoluteFill, borderRadius: SIZE / 2, backgroundColor: hex2rgba('#191C1E', 70)},
});
