/*
 * Serves three purposes with one pad: setting a passcode, entering it to switch it off, and
 * entering it to open the portfolio. usePad holds the entry and returns the key handlers, which go
 * on to PinPad; the prompt, the dots and the disabled state are all derived from its `pad`. After
 * a setup the screen leaves by itself, while in the other cases what follows is up to
 * successCallback.
 */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {ScrollView, View} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {takeBackButton} from '#/platform/exchange/backButton';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {entryOf, getBiometricsIcon, promptOf} from './passcode';
import {PinPad} from './PinPad';
import {usePad} from './usePad';
import {useSensor} from './useSensor';

/** Sets the passcode of the portfolio, or asks for it. */
export function SecurityScreen({route, navigation}: ScreenProps<'SecurityScreen'>) {
  // The route may come without params; the screen then asks for the passcode as on entering the
  // portfolio.
  const {isSetup = false, isDisable = false, header, successCallback, onBackCallback} = route.params ?? {};
  const {getColor, getStyle, lang} = useApp();
  const flags = useAppSelector(({pro}) => pro.security_params);
  const isFocused = useIsFocused();
  // One way out for the header's arrow, the back button of the system and the end of a setup, so a
  // caller's onBackCallback replaces goBack in all three.
  const leave = onBackCallback ?? navigation.goBack;
  // Everything except `pad` is spread into PinPad, so the handlers that usePad returns must bear
  // the names of its props.
  const {pad, ...keys} = usePad({
    isSetup,
    isDisable,
    isOpen: navigation.isFocused,
    // Without a successCallback a right passcode changes nothing visible here. The caller has to
    // close the screen, as FolioSecurityScreen does with goBack.
    onSuccess: () => (isSetup ? leave() : successCallback?.()),
  });
  // The sensor matters only for the icon on the pad. In a setup, and while an error is shown, the
  // icon is null whatever the sensor, so biometrics can't take the place of choosing a passcode.
  const sensor = useSensor(pad.error);
  useScreenView(
    isSetup
      ? {Name: 'SetPasscode'}
      : {Name: 'EnterPasscode', For: isDisable ? 'passcode off' : 'enter portfolio'},
  );

  // An effect event sees the `leave` of the latest render, so the effect below can depend on the
  // focus alone and need not take the back button anew whenever a callback changes.
  const goBack = useEffectEvent(() => leave());
  // The value returned by takeBackButton serves as the cleanup, run when the focus is lost or the
  // screen unmounts. A screen without focus takes nothing and leaves the button to the one above
  // it.
  useEffect(() => {
    if (isFocused) return takeBackButton(() => goBack());
  }, [isFocused]);

  // An error comes first and turns all four dots red. Otherwise, with two digits typed, dots 0 and
  // 1 are yellow and 2 and 3 stay light. Once a setup moves on to the confirmation the entry is
  // empty again, and so are the dots.
  const dotColor = (index: number) => {
    if (pad.error) return getColor('qvRed');
    return getColor(index < entryOf(pad).length ? 'qvYellow' : 'qvLight');
  };
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={header ?? lang('setting.portfolioSecurity.enablePass')} onBack={leave} />
      <ScrollView bounces={false} contentContainerStyle={getStyle(styles.page)}>
        <QVText aria-live="polite" style={getStyle(styles.prompt)}>
          {lang(promptOf(pad))}
        </QVText>
        <View style={getStyle(styles.dots)}>
          {[0, 1, 2, 3].map(index => (
            <View key={index} style={[getStyle(styles.dot), {backgroundColor: dotColor(index)}]} />
          ))}
        </View>
        <PinPad
          {...keys}
          disabled={pad.error}
          biometricsIcon={isSetup || pad.error ? null : getBiometricsIcon(sensor, flags)}
        />
      </ScrollView>
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  page: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16},
  prompt: {fontSize: 16, lineHeight: 24, fontFamily: font(500), color: 'dark_white', textAlign: 'center'},
  dots: {width: 112, marginVertical: 24, flexDirection: 'row', justifyContent: 'space-between'},
  dot: {width: 16, height: 16, borderRadius: 8},
});
