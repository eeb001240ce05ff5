import {useEffect} from 'react';
import {View} from 'react-native';
import {Loader} from '#/components/loaders/Loader';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useHasWaited} from '#/components/useHasWaited';
import {hideLaunchScreen} from '#/platform/drawing/launchScreen';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {ClockNote} from './ClockNote';
import {isFilled} from './moment';
import {useRun} from './run';
import {SplashPicture} from './SplashPicture';
import {requestStart} from './startRequests';

/** So long the system's launch picture hides how ours, which begins with the same drawing, comes up. */
const LAUNCH_SCREEN_TIME = 700;
/** Most starts end sooner, and drawing more than the ground would only hold them up. */
const QUICK_START = 300;
/** From then on a spinner tells that something still goes on. */
const PATIENCE = 700;

/** Lies over the whole screen until the start request has ended; the tabs are drawn behind it meanwhile. */
export function Splash() {
  const {getStyle} = useApp();
  const showLoader = useRun('showLoader');
  const isAgreed = useAppSelector(({app}) => app.agreed);
  const isSlow = useHasWaited(QUICK_START);

  const isOpen = isAgreed && !showLoader;
  useEffect(() => {
    // Nobody waits for it when the tabs are there already.
    const timer = setTimeout(hideLaunchScreen, isOpen ? 0 : LAUNCH_SCREEN_TIME);
    return () => clearTimeout(timer);
  }, [isOpen]);

  if (!isAgreed || !showLoader) return null;
  return <View style={getStyle(styles.screen)}>{isSlow ? <Waiting /> : null}</View>;
}

/** What there is to see when a start takes long. */
function Waiting() {
  const {getStyle, lang} = useApp();
  const hasFailed = useAppSelector(({app}) => Boolean(app.init_error && !isFilled(app.init_response_data)));
  const isLong = useHasWaited(PATIENCE);
  return (
    <>
      <SplashPicture />
      <QVText style={getStyle(styles.slogan)}>{lang('splashScreen.desc')}</QVText>
      {hasFailed ? (
        <View style={getStyle(styles.retry)}>
          <ClockNote color="qvLight" />
          <Button text={lang('common.tryAgain')} onPress={requestStart} />
        </View>
      ) : isLong ? (
        <Loader style={getStyle(styles.loader)} />
      ) : null}
    </>
  );
}

const styles = styleTable({
  screen: {position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, backgroundColor: 'qvDark'},
  slogan: {
    position: 'absolute',
    // A second line goes down, away from the emblem.
    top: '62.5%',
    width: '100%',
    paddingHorizontal: 24,
    textAlign: 'center',
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(600),
    color: 'qvLight',
  },
  loader: {position: 'absolute', bottom: '22%'},
  retry: {position: 'absolute', bottom: '12%', width: '100%', paddingHorizontal: 24, alignItems: 'center'},
});
