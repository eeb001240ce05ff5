import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';
import {utils} from '#/utils';
import {QVText} from '../text/QVText';
import {DebouncedTouchable} from '../touch/DebouncedTouchable';
import {useApp} from '../useApp';
import {ModalWrapper} from './ModalWrapper';

type Props = {
  visible?: boolean;
  children?: ReactNode;
  hideModal?: () => void;
  /** Without it a tap on the backdrop does nothing; the link still closes. */
  closable?: boolean;
  onBackdropPress?: () => void;
  onModalHide?: () => void;
  closeTextKey?: TextKey;
  style?: StyleProp<ViewStyle>;
};

/** The link lies at the bottom of its strip, near the edge of the card. */
const REACH = {bottom: 16};

/** A dialog as wide as its content, with a link that closes it. */
export function QVModal({
  visible = true,
  children,
  hideModal,
  closable,
  onBackdropPress,
  onModalHide,
  closeTextKey = 'common.close',
  style,
}: Props) {
  const {getStyle, lang} = useApp();
  return (
    <ModalWrapper
      isVisible={visible}
      closable={closable}
      onBackdropPress={onBackdropPress}
      onBackButtonPress={hideModal}
      onModalHide={onModalHide}
    >
      <View style={[getStyle(styles.card), AppConstants.shadow, style]}>
        {children}
        <DebouncedTouchable onPress={hideModal} hitSlop={REACH} style={getStyle(styles.strip)}>
          <QVText style={getStyle(styles.link)}>{utils.capitalize(lang(closeTextKey))}</QVText>
        </DebouncedTouchable>
      </View>
    </ModalWrapper>
  );
}

const styles = styleTable({
  card: {padding: 16, borderRadius: 8, alignItems: 'center', backgroundColor: 'defaultBackground'},
  strip: {
    alignSelf: 'stretch',
    height: 38,
    alignItems: 'center',
    justifyContent: 'flex-end',
    borderTopWidth: 1,
    borderColor: 'lightGrey',
  },
  link: {fontSize: 14, lineHeight: 14, fontFamily: font(400), color: 'dark_light'},
});
