/*
 * Draws the floating button that opens the game and shows by its greying how far the farming cycle
 * has run. `GamePortal` picks its fields from the store and decides whether there is a button at
 * all; `PortalButton` draws it and is mounted only while it is shown.
 */
import Animated, {FadeIn, FadeOut} from 'react-native-reanimated';
import {shallowEqual} from 'react-redux';
import {TurningPicture} from '#/components/game/TurningPicture';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {utils} from '#/utils';
import {portalFields, readyDegrees} from './readiness';

const SIZE = 64;

/** The way into the game that floats over the news and the market. */
export function GamePortal() {
  // `portalFields` builds a new object each time, so without `shallowEqual` unrelated changes of
  // the store would draw the portal again.
  const known = useAppSelector(portalFields, shallowEqual);
  const isShown = known.life === 'active' && ['News', 'Market'].includes(known.screen ?? '');
  return isShown ? <PortalButton isBusy={known.isBusy} degrees={readyDegrees(known)} /> : null;
}

/** It greys round as the cycle runs out. */
function PortalButton({isBusy, degrees}: {isBusy: boolean; degrees: number}) {
  // Being a component of its own, it fades in and out as the portal mounts and unmounts it.
  const {lang, open} = useApp();
  const bottom = utils.getNavBarBottomInset() + AppConstants.tabBarHeight + 24;
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={{position: 'absolute', end: 16, bottom}}>
      <DebouncedTouchable
        aria-label={lang('farming.title')}
        activeOpacity={1}
        disabled={isBusy}
        onPress={() => open({type: 'farming', value: {from: 'Farming icon'}})}
      >
        <TurningPicture picture="farming" size={SIZE} duration={15000} grayDegrees={degrees} />
      </DebouncedTouchable>
    </Animated.View>
  );
}
