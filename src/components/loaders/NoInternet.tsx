import {useEffect, useEffectEvent, useState} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {AppConstants} from '#/constants/AppConstants';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';
import {AlertText} from '../text/AlertText';
import {Button} from '../touch/Button';
import {useApp} from '../useApp';
import {useIsInFront} from '../useIsInFront';

const texts: Record<string, TextKey> = {connection: 'request.error.noInternet', fault: 'error_UNKNOWN'};

type Props = {
  /** "connection": the device has none. "fault": the app is to blame. */
  errorType?: string;
  onReload?: () => void;
  /** The rest of the screen can be read, so no dialog covers it. */
  isPart?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Something that could not be shown, with a button that tries again. */
export function NoInternet({errorType, onReload, isPart = false, style}: Props) {
  const {getStyle, lang, open} = useApp();
  const isConnected = useAppSelector(({offline}) => offline.isConnected);

  const offerRetry = useEffectEvent(() => {
    if (!isPart && errorType !== 'fault' && !isConnected && onReload)
      open({type: 'no_inet', value: onReload});
  });
  // Below another screen it waits: nobody is disturbed in what he does there.
  const isInFront = useIsInFront();
  const [wasInFront, setWasInFront] = useState(isInFront);
  if (isInFront && !wasInFront) setWasInFront(true);
  useEffect(() => (wasInFront ? afterTransition(() => offerRetry()) : undefined), [wasInFront]);

  return (
    <View style={[getStyle(styles.area), style]}>
      <AlertText style={getStyle(styles.text)}>
        {lang(texts[errorType ?? ''] ?? 'error_NETWORK_ERROR')}
      </AlertText>
      <Button text={lang('common.tryAgain')} onPress={onReload} style={getStyle(styles.button)} />
    </View>
  );
}

const styles = styleTable({
  area: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: AppConstants.tabBarHeight,
    backgroundColor: 'contentBackground',
  },
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_light'},
  button: {width: 'auto', minWidth: 128, marginTop: 24, paddingHorizontal: 16},
});
