/*
 * Shows a one-time note on the portfolio tab. Arriving there with the note unseen starts an effect
 * that first settles whether it concerns the user at all, then opens it after a short delay. The
 * seen flag in the store ends the process, whether it is set by skipping or by the button.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {appReducerSetParam} from '#/store/slices/app';
import {styleTable} from '#/theme/styleTable';
import {font, hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';

/** The tab is drawn first; in milliseconds. */
const DELAY = 500;

/** Tells those who had portfolios before that the balance is now calculated in another way; once. */
export function PatchNotesModal() {
  const {getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  const isSeen = useAppSelector(({app}) => app.folio_patch_note_seen);
  const isPortfolio = useAppSelector(({nav}) => nav.current === 'Portfolio');
  const hasFolios = useAppSelector(({app}) => app.folio_all.length > 0);
  const isFirstStart = useAppSelector(({app}) => app.app_start_counter <= 1);
  const [isVisible, setVisible] = useState(false);

  const markSeen = () => dispatch(appReducerSetParam({key: 'folio_patch_note_seen', value: true}));
  // Setting the flag changes `isSeen`, so the effect is cleaned up and the pending timer goes with
  // it. A portfolio made within the delay thus can't bring up the note.
  const skip = useEffectEvent(() => {
    if (!hasFolios) markSeen();
  });
  // An effect event reads the values of the latest render, so the effect need not restart when
  // portfolios or language change. On a first start nothing is marked, and the note can still come
  // on a later one.
  const tell = useEffectEvent(() => {
    if (!isFirstStart && lang('patchNotes.folio')) setVisible(true);
  });
  useEffect(() => {
    if (!isPortfolio || isSeen) return;
    // At once: a portfolio that is made now is no older one.
    skip();
    const timer = setTimeout(() => tell(), DELAY);
    // Leaving the tab within the delay cancels the note without marking it as seen.
    return () => clearTimeout(timer);
  }, [isPortfolio, isSeen]);

  const close = () => {
    setVisible(false);
    markSeen();
  };
  return (
    <ModalWrapper isVisible={isVisible} closable={false}>
      <View style={[StyleSheet.absoluteFill, {backgroundColor: hex2rgba('#000', 80)}]} />
      <View
        style={[getStyle(styles.card), AppConstants.shadow, {maxHeight: utils.getTrueScreenHeight() * 0.6}]}
      >
        <ScrollView style={getStyle(styles.scroll)}>
          <QVText style={getStyle(styles.text)}>{lang('patchNotes.folio')}</QVText>
        </ScrollView>
        <Button text={lang('common.ok')} onPress={close} style={getStyle(styles.ok)} />
      </View>
    </ModalWrapper>
  );
}

const styles = styleTable({
  card: {
    width: '100%',
    maxWidth: 400,
    padding: 16,
    gap: 16,
    borderRadius: 8,
    backgroundColor: 'defaultBackground',
  },
  ok: {width: '100%'},
  scroll: {flexGrow: 0, flexShrink: 1},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
});
