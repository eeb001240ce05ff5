/*
 * Shows a full-screen invitation to claim waiting points, when asked through the dialog and when
 * nothing else is in the way. Showing it starts a timer, and closing it reports the view with the
 * time that has passed. Claiming closes it in the same way and then opens the game, so both ways
 * out are reported.
 */
import {useState} from 'react';
import {Keyboard, ScrollView, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDialog, type DialogProps} from '#/components/dialog';
import {FullScreen} from '#/components/frames/FullScreen';
import {GameButton} from '#/components/game/GameButton';
import {GameCard} from '#/components/game/GameCard';
import {CloseButton} from '#/components/touch/CloseButton';
import {GameText} from '#/components/game/GameText';
import {TurningPicture} from '#/components/game/TurningPicture';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';

/**
 * Shared by the module: the reminder starts it on showing and the report reads it, so the start
 * has to come first.
 */
const timer = new utils.TimeTracker();

const reportView = () =>
  utils.eventReporter({
    analyticsEvent: 'ScreenView',
    data: {
      Language: utils.getLang(),
      Name: 'In-app Promo',
      Variant: 'TPS Farming promo',
      ViewInterval: timer.time(),
      VariantID: utils.getVariant('farming.unclaimedTps'),
    },
  });

/** Reminds of points that wait in the game, unless the game is over. */
export function Reminder(props: DialogProps<object>) {
  const {open} = useApp();
  const [isShown, setShown] = useState(false);
  useDialog(props, () => {
    // Read from the store at the time of the request, so that the check sees the present state and
    // not that of the last render.
    const {app, modals} = store.getState();
    // Another dialog may have opened while this one was being fetched.
    if (isShown || app.farming_ended || modals.any_modal_active) return;
    Keyboard.dismiss();
    // Started only after the check above, so a request that is turned down does not disturb the
    // time being measured.
    timer.start();
    setShown(true);
  });
  const close = () => {
    Keyboard.dismiss();
    // Reported from here alone, so that one closing gives one report, whether the user claims or
    // declines.
    reportView();
    setShown(false);
  };
  const claim = () => {
    // Closing comes first, so that the view is reported and the reminder told to hide before the
    // game is asked for.
    close();
    open({type: 'farming', value: {from: 'Farming icon'}});
  };
  return (
    <FullScreen isVisible={isShown} onClose={close}>
      <Invitation onClose={close} onClaim={claim} />
    </FullScreen>
  );
}

/**
 * The page inside the frame, which has no state and leaves both ways out to its owner.
 */
function Invitation({onClose, onClaim}: {onClose: () => void; onClaim: () => void}) {
  const {getStyle, lang} = useApp();
  const {bottom} = useSafeAreaInsets();
  // The button stands after the scroll view and not in it, so it stays in sight however long the
  // text is. Its margin adds the lower inset, 58 for one of 34. The cross comes last and is placed
  // absolutely, which puts it over the picture and the scrolling content.
  return (
    <View style={getStyle(styles.page)}>
      <QvBaseImage source={images.farmingStartBG} style={StyleSheet.absoluteFill} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={getStyle(styles.content)}>
        <TurningPicture picture="farmingVortex" size={320} duration={8000} />
        <GameCard
          noGradient
          outerStyle={getStyle(styles.card)}
          style={{padding: 16, backgroundColor: hex2rgba('#191C1E', 60)}}
        >
          <GameText role="heading" style={getStyle(styles.text)}>
            {lang('farming.unclaimedTps')}
          </GameText>
        </GameCard>
      </ScrollView>
      <GameButton
        red
        label={lang('farming.bonus.claim')}
        onPress={onClaim}
        style={[getStyle(styles.button), {marginBottom: bottom + 24}]}
      />
      <CloseButton
        onPress={onClose}
        style={[getStyle(styles.close), {top: utils.getStatusBarHeight() + 16}]}
      />
    </View>
  );
}

/**
 * The page has a colour of its own beneath the picture. In content, flexGrow fills the height when
 * there is little to show and still allows scrolling when there is more.
 */
const styles = styleTable({
  page: {flex: 1, backgroundColor: 'farmingBg'},
  content: {flexGrow: 1, alignItems: 'center', paddingTop: '10%', paddingHorizontal: 31},
  card: {width: '100%', marginBottom: '20%'},
  text: {fontSize: 24, lineHeight: 32, maxFontSize: 24, textAlign: 'center'},
  button: {height: 56, marginHorizontal: 16},
  close: {position: 'absolute', end: 16},
});
