import type {ReactNode} from 'react';
import {View} from 'react-native';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {SuggestSignIn} from './SuggestSignIn';

type Props = {
  isVisible: boolean;
  title: string;
  /** What guests read in place of the choice. */
  signIn: string;
  hideModal: () => void;
  onModalHide?: () => void;
  children: ReactNode;
  /** What lies below the card. */
  bubble?: ReactNode;
};

/** The card in which reactions are chosen. */
export function ReactionSheet({isVisible, title, signIn, hideModal, onModalHide, children, bubble}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  const isGuest = useAppSelector(({user}) => !Object.keys(user.auth_payload).length);
  return (
    <ModalWrapper isVisible={isVisible} onBackdropPress={hideModal} onModalHide={onModalHide}>
      <View style={{width: '100%'}}>
        <ShadowContainer style={getStyle(styles.card)} onStartShouldSetResponder={() => true}>
          {isGuest ? (
            <>
              <View style={getStyle(styles.head)}>
                <DebouncedTouchable role="button" aria-label={say('close')} hitSlop={15} onPress={hideModal}>
                  <Icon name="close" size={14} color={getColor('defaultIcon')} />
                </DebouncedTouchable>
              </View>
              <SuggestSignIn row description={signIn} addAction={hideModal} />
            </>
          ) : (
            <>
              <QVText role="heading" style={getStyle(styles.title)}>
                {title}
              </QVText>
              {children}
            </>
          )}
        </ShadowContainer>
        {bubble}
      </View>
    </ModalWrapper>
  );
}

const styles = styleTable({
  card: {
    width: '100%',
    padding: 16,
    gap: 16,
    borderRadius: 16,
    alignItems: 'center',
    backgroundColor: 'defaultBackground',
  },
  head: {width: '100%', alignItems: 'flex-end'},
  title: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white', textAlign: 'center'},
});
