/*
 * Frames a choice of reactions as a card in a modal, and gives guests an invitation to sign in
 * instead of the title and the children. The caller owns the visibility: the backdrop, the close
 * controls and the sign-in buttons just call `hideModal`, and the sheet stays until `isVisible`
 * turns false.
 */
import type {ReactNode} from 'react';
import {Pressable, View} from 'react-native';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {CloseButton} from '#/components/touch/CloseButton';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {SuggestSignIn} from './SuggestSignIn';

type Props = {
  isVisible: boolean;
  title: string;
  /** What guests read in place of the choice. */
  signIn: string;
  /**
   * SuggestSignIn calls this too, 500 ms before it opens the sign-in screen, so that the sheet is
   * out of its way.
   */
  hideModal: () => void;
  onModalHide?: () => void;
  children: ReactNode;
  /** What lies below the card. */
  bubble?: ReactNode;
};

/** The card in which reactions are chosen. */
export function ReactionSheet({isVisible, title, signIn, hideModal, onModalHide, children, bubble}: Props) {
  const {getStyle} = useApp();
  const say = useSpoken();
  // An empty payload means that nobody is signed in. The selector returns a plain boolean, so
  // other changes of the payload don't redraw the sheet, while signing in swaps the invitation for
  // the choice.
  const isGuest = useAppSelector(({user}) => !Object.keys(user.auth_payload).length);
  // The card claims the touches that start on it, so a tap on its padding isn't left to a view
  // further out. The bubble stands outside the card and is shown to guests as well.
  return (
    <ModalWrapper isVisible={isVisible} onBackdropPress={hideModal} onModalHide={onModalHide}>
      <View style={{width: '100%'}}>
        <ShadowContainer style={getStyle(styles.card)} onStartShouldSetResponder={() => true}>
          <View style={getStyle(styles.head)}>
            {isGuest ? null : (
              <QVText role="heading" style={getStyle(styles.title)}>
                {title}
              </QVText>
            )}
            {isGuest ? (
              <CloseButton color="defaultIcon" onPress={hideModal} style={getStyle(styles.close)} />
            ) : (
              // Unseen: others choose, or tap beside the card.
              <Pressable
                role="button"
                aria-label={say('close')}
                onPress={hideModal}
                style={getStyle(styles.unseen)}
              />
            )}
          </View>
          {isGuest ? <SuggestSignIn row description={signIn} addAction={hideModal} /> : children}
        </ShadowContainer>
        {bubble}
      </View>
    </ModalWrapper>
  );
}

/**
 * Both close controls are positioned absolutely and add no height. The head's least height of 24,
 * one line of the title, therefore keeps their room when a guest sees no title.
 */
const styles = styleTable({
  card: {
    width: '100%',
    padding: 16,
    gap: 16,
    borderRadius: 16,
    alignItems: 'center',
    backgroundColor: 'defaultBackground',
  },
  head: {width: '100%', minHeight: 24, justifyContent: 'center'},
  close: {position: 'absolute', top: 0, end: -5},
  unseen: {position: 'absolute', top: 0, end: 0, width: 1, height: 1},
  title: {
    marginHorizontal: 32,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_white',
    textAlign: 'center',
  },
});
