/*
 * Shows one of two forms in a modal card, first the one that sends an invitation and, once the
 * user says they have a code, the one that takes it. Both get the same close function as their
 * end, and so do the backdrop, the back button and the cross. Whether the dialog is there at all
 * is up to whoever draws it, since it is visible as long as it is mounted.
 */
import {useState} from 'react';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {GameCard} from '#/components/game/GameCard';
import {GameText} from '#/components/game/GameText';
import {CloseButton} from '#/components/touch/CloseButton';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {hex2rgba} from '#/theme/theme';
import type {GameProps} from '../gameProps';
import {CodeForm} from './CodeForm';
import {InviteForm} from './InviteForm';

/** Sends the user's invitation, or takes the code of the friend who has invited them. */
export function InvitationDialog({play}: GameProps) {
  const {getStyle, lang} = useApp();
  // It goes one way: nothing here leads back from the code to the invitation except closing and
  // opening again.
  const [hasCode, setHasCode] = useState(false);
  const close = () => play.close('invitation');
  return (
    <ModalWrapper isVisible blurAmount={3} onBackdropPress={close} onBackButtonPress={close}>
      <GameCard style={[getStyle(styles.card), shade]} outerStyle={{width: '100%'}}>
        <GameText role="heading" style={getStyle(styles.title)}>
          {lang(hasCode ? 'farming.friends.referral.restore' : 'farming.friends.invite')}
        </GameText>
        {hasCode ? (
          <CodeForm play={play} onEnd={close} />
        ) : (
          <InviteForm play={play} onCode={() => setHasCode(true)} onEnd={close} />
        )}
        {/* A tap on it is one beside the controls. */}
        <GameText style={getStyle(styles.end)}>{lang('common.close')}</GameText>
        <CloseButton onPress={close} style={getStyle(styles.close)} />
      </GameCard>
    </ModalWrapper>
  );
}

/** What lies behind can be bright. */
const shade = {backgroundColor: hex2rgba('#191C1E', 50)};

/**
 * The heading leaves a tenth of the width free, because the cross is placed absolutely and would
 * otherwise lie over a long title.
 */
const styles = styleTable({
  card: {paddingVertical: 16, paddingHorizontal: 24},
  title: {width: '90%', marginBottom: 16, fontSize: 24, lineHeight: 32, maxFontSize: 24},
  end: {marginTop: 16, fontSize: 20, lineHeight: 36, maxFontSize: 20, textAlign: 'center'},
  close: {position: 'absolute', top: 19, end: 11},
});
