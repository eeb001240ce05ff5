import Animated, {FadeIn, FadeOut} from 'react-native-reanimated';
import {TurningPicture} from '#/components/game/TurningPicture';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks';
import {utils} from '#/utils';
import {readyDegrees} from './readiness';

/** The way into the game that floats over the news and the market. */
export function GamePortal() {
  const isShown = useAppSelector(
    ({app, nav}) => app.app_state === 'active' && ['News', 'Market'].includes(nav.current ?? ''),
  );
  return isShown ? <PortalButton /> : null;
}

/** It greys round as the cycle runs out. */
function PortalButton() {
  const {lang, open} = useApp();
  const isBusy = useAppSelector(({farming}) => farming.farming_fetching);
  const degrees = useAppSelector(state => readyDegrees(state));
  const bottom = utils.getNavBarBottomInset() + AppConstants.tabBarHeight + 24;
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={{position: 'absolute', end: 16, bottom}}>
      <DebouncedTouchable
        aria-label={lang('farming.title')}
        activeOpacity={1}
        disabled={isBusy}
        onPress={() => open({type: 'farming', value: {from: 'Farming icon'}})}
      >
        <TurningPicture picture="farming" size={64} duration={15000} grayDegrees={degrees} />
      </DebouncedTouchable>
    </Animated.View>
  );
}
