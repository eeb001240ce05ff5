/*
 * Shows a card saying that the network is gone, with one button to try again and one to close. A
 * request reaches it through `useDialog`; if nothing speaks against it, the callback that came
 * along is kept in state and the card becomes visible. Trying again runs that callback, while
 * closing by button or backdrop silences the dialog for as long as it stays mounted. A change of
 * the connection in the store hides the card without either button.
 */
import {useState} from 'react';
import {useDialog, type DialogProps} from '#/components/dialog';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/** Tells that there is no connection and offers to load again what failed. */
export function NoInetModal(props: DialogProps<{value?: () => void}>) {
  const {getColor, getStyle, lang} = useApp();
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  const isOtherOpen = useAppSelector(({modals}) => modals.any_modal_active);
  const [reload, setReload] = useState<(() => void) | null>(null);
  const [isVisible, setVisible] = useState(false);
  /** Whoever has closed the dialog knows by now. */
  const [isDismissed, setDismissed] = useState(false);

  useDialog(props, ({value: callback}) => {
    // It may be back by the time that the dialog has been loaded.
    if (isConnected || isDismissed || isVisible || isOtherOpen) return;
    // React calls a function that is passed to a state setter and stores its result. The outer
    // arrow therefore makes the callback itself the state; passed directly, it would run here
    // instead of on a press.
    setReload(() => callback ?? null);
    setVisible(true);
  });

  // Back online it closes by itself, and may open again later.
  const [wasConnected, setWasConnected] = useState(isConnected);
  // Set during rendering, so React renders again before the outdated card is shown. The comparison
  // ends the loop: the second pass finds both values equal.
  if (isConnected !== wasConnected) {
    setWasConnected(isConnected);
    if (isConnected) setVisible(false);
  }

  const dismiss = () => {
    setVisible(false);
    setDismissed(true);
  };
  // Does not set `isDismissed`, unlike `dismiss`, so a retry that fails can bring the card back.
  const refresh = () => {
    reload?.();
    setVisible(false);
  };
  return (
    <ModalWrapper isVisible={isVisible} onBackdropPress={dismiss}>
      <ShadowContainer style={getStyle(styles.card)}>
        <Icon name="wifi" size={48} color={getColor('qvRed')} />
        <QVText role="heading" style={getStyle(styles.title)}>
          {lang('error.noInet')}
        </QVText>
        <QVText style={getStyle(styles.text)}>{lang('error.noInet.description')}</QVText>
        <Button text={lang('common.refresh')} onPress={refresh} style={getStyle(styles.button)} />
        <Button
          noBackground
          text={lang('common.close')}
          onPress={dismiss}
          style={getStyle(styles.button)}
          textStyle={getStyle(styles.close)}
        />
      </ShadowContainer>
    </ModalWrapper>
  );
}

const styles = styleTable({
  card: {
    width: '100%',
    maxWidth: 360,
    padding: 24,
    borderRadius: 16,
    alignItems: 'center',
    backgroundColor: 'defaultBackground',
  },
  title: {
    marginTop: 16,
    fontSize: 18,
    lineHeight: 26,
    fontFamily: font(600),
    color: 'dark_white',
    textAlign: 'center',
  },
  text: {
    marginTop: 8,
    marginBottom: 24,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(400),
    color: 'dark_light',
    textAlign: 'center',
  },
  button: {width: '100%', marginTop: 8},
  close: {color: 'dark_light'},
});
