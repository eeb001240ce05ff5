/*
 * Leads a new user from the opening logo to the agreement. Two things run side by side: the
 * animation, whose end sets isOver, and a timer, which sets hasTurned and with it changes the
 * ground and the bar style from dark to the theme's. The lower panel depends on the start request
 * instead: Agreement appears as soon as no request runs and showLoader is off, even over a playing
 * logo, while Waiting has to let the logo end first. Agreeing is dispatched to the store, and
 * CoreScreen stops drawing this screen once app.agreed is set.
 */
import {useEffect, useRef, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {AgreementRow} from '#/components/controls/AgreementRow';
import {Loader} from '#/components/loaders/Loader';
import {Button} from '#/components/touch/Button';
import {Ripple} from '#/components/touch/Ripple';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import logo from '#/images/animations/startupLogoAnimation.json';
import {Animation, type AnimationHandle} from '#/platform/drawing/animation';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useBecameTrue} from '#/store/hooks/useBecameTrue';
import {selectors} from '#/store/selectors';
import {appAgreementSetAction} from '#/store/slices/app';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {setBarStyle} from './barStyle';
import {ClockNote} from './ClockNote';
import {isFilled} from './moment';
import {logoTime} from './logo';
import {useRun} from './run';
import {requestStart} from './startRequests';

/** What a first launch shows: the logo opens, then the user agrees to the policy. */
export function Consent() {
  const {getColor, getStyle} = useApp();
  const isAsking = useAppSelector(({app}) => app.init_fetching);
  const hasData = useAppSelector(({app}) => isFilled(app.init_response_data));
  const isInFront = useAppSelector(selectors.isInFront);
  const player = useRef<AnimationHandle>(null);
  // As an initialiser, logoTime runs for the first drawing only, so the starting point and the
  // time of the turn stay the same through later redraws.
  const [{progress, untilTurn}] = useState(logoTime);
  // At a progress of 1 there is nothing left to play, so the logo counts as ended from the start.
  const [isOver, setOver] = useState(progress === 1);
  /** The animation gives way to the ground below it, which must not show through before. */
  const [hasTurned, setTurned] = useState(untilTurn === 0);
  const showLoader = useRun('showLoader');
  const mayAgree = !isAsking && !showLoader;
  const {bottom} = useSafeAreaInsets();
  // On iOS, Root leaves out the bottom inset while the bar style has noSafeArea, so until the turn
  // this screen has to pad its panel by that inset itself.
  const isUnderBar = !hasTurned && utils.getPlatform() === 'ios';

  useEffect(() => {
    const ground = getColor('contentBackground');
    if (hasTurned) setBarStyle({customColor: ground, isOverDark: false});
    else setBarStyle({customColor: getColor('qvDark'), isOverDark: true, noSafeArea: true});
  }, [hasTurned, getColor]);
  useEffect(() => {
    const timer = setTimeout(() => setTurned(true), untilTurn);
    return () => clearTimeout(timer);
  }, [untilTurn]);
  useBecameTrue(isInFront, () => {
    // An iPhone stops the animation of an app that leaves the front.
    if (utils.getPlatform() !== 'ios' || isOver) return;
    // When the agreement can be shown already, the logo jumps to its last frame through progress
    // 1. Otherwise it is set playing again, so that onEnd can still come and let Waiting appear.
    if (mayAgree) setOver(true);
    else player.current?.play();
  });

  // Waiting offers the retry only when no request runs, showLoader is still on and no data has
  // come. With data there, or while a request runs, it shows the loader.
  return (
    <View
      style={[getStyle(hasTurned ? styles.screen : styles.darkScreen), isUnderBar && {paddingBottom: bottom}]}
    >
      <Animation
        ref={player}
        source={logo}
        from={progress}
        progress={isOver ? 1 : undefined}
        resizeMode="cover"
        onEnd={() => setOver(true)}
        // Always over the whole window, where the system's launch picture was.
        style={[StyleSheet.absoluteFill, {bottom: isUnderBar ? 0 : -bottom}]}
      />
      {mayAgree ? <Agreement /> : isOver ? <Waiting hasFailed={!isAsking && !hasData} /> : null}
    </View>
  );
}

/** The lower part of the screen. */
function usePanel() {
  const {getStyle} = useApp();
  const {height} = useWindowDimensions();
  // At least 30 % of the window, so 240 for a height of 800; taller content makes the panel grow.
  return [getStyle(styles.panel), {minHeight: height * 0.3}];
}

/** Drawing attention to the box takes so long, in milliseconds. */
const ERROR_TIME = 1000;

function Agreement() {
  const {getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  const panel = usePanel();
  const [isChecked, setChecked] = useState(false);
  const [isMissed, setMissed] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The cleanup reads the ref only when the component goes, so it stops the latest timer.
  useEffect(() => () => clearTimeout(timer.current), []);

  const goOn = () => {
    if (isChecked) {
      dispatch(appAgreementSetAction());
      return;
    }
    // Another tap gives the mark its full time again: after taps at 0 and 800 ms it goes at 1800,
    // where the first timer would have taken it away at 1000.
    clearTimeout(timer.current);
    setMissed(true);
    timer.current = setTimeout(() => setMissed(false), ERROR_TIME);
    utils.informUser({type: 'warning', message: lang('error.agreement')});
  };
  return (
    <Animated.View entering={FadeIn.duration(500)} style={panel}>
      <AgreementRow checked={isChecked} onCheck={() => setChecked(!isChecked)} error={isMissed} />
      <Button text={lang('onboardingC.next')} onPress={goOn} style={getStyle(styles.next)} />
    </Animated.View>
  );
}

/** The start request runs, or has failed and can be sent again. */
function Waiting({hasFailed}: {hasFailed: boolean}) {
  const {getColor, getStyle, lang} = useApp();
  const panel = usePanel();
  return (
    <View style={panel}>
      {hasFailed ? (
        <>
          <ClockNote color="dark_white" />
          <Ripple
            role="button"
            aria-label={lang('common.tryAgain')}
            onPress={requestStart}
            style={getStyle(styles.retry)}
          >
            <Icon name="refresh" size={18} color={getColor('qvDark')} />
          </Ripple>
        </>
      ) : (
        <Loader />
      )}
    </View>
  );
}

/**
 * The animation is placed absolutely and takes no room, so flex-end brings the panel, the only
 * child left in the flow, to the bottom.
 */
const styles = styleTable({
  screen: {flex: 1, justifyContent: 'flex-end', backgroundColor: 'defaultBackground'},
  darkScreen: {flex: 1, justifyContent: 'flex-end', backgroundColor: 'qvDark'},
  panel: {
    justifyContent: 'center',
    padding: 24,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
    backgroundColor: 'contentBackground',
  },
  next: {width: '100%', height: 48, marginTop: 24},
  retry: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'qvYellow',
  },
});
