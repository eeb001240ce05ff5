import {useId, type ReactNode} from 'react';
import {KeyboardAvoidingView, Pressable, StyleSheet} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useBecameTrue} from '#/store/hooks/useBecameTrue';
import {Backdrop} from './Backdrop';
import {useModalLayer} from './openFrames';
import {useAppearing} from './useAppearing';
import {useTapBeside} from './useTapBeside';

type Props = {
  isVisible: boolean;
  children?: ReactNode;
  /** Called by a tap that no control of the content takes. */
  onBackdropPress?: () => void;
  /** Without it such taps do nothing. */
  closable?: boolean;
  onBackButtonPress?: () => void;
  onModalHide?: () => void;
  blurAmount?: number;
};

/** The frame of every dialog: its content stands in the middle, over the blurred screen. */
export function ModalWrapper({
  isVisible,
  children,
  onBackdropPress,
  closable = true,
  onBackButtonPress,
  onModalHide,
  blurAmount,
}: Props) {
  const content = (
    <Centred onTap={closable ? onBackdropPress : undefined} blurAmount={blurAmount}>
      {children}
    </Centred>
  );
  // Not everybody can tap beside a dialog.
  const onEscape = onBackButtonPress ?? (closable ? onBackdropPress : undefined);
  useModalLayer({isOpen: isVisible, id: useId(), content, onBack: onBackButtonPress, onEscape});
  useBecameTrue(!isVisible, () => onModalHide?.());
  return null;
}

type CentredProps = {children: ReactNode; onTap?: () => void; blurAmount?: number};

function Centred({children, onTap, blurAmount}: CentredProps) {
  const isDark = useAppSelector(({app}) => app.style_params.dark_theme);
  const shown = useAppearing();
  const tapBeside = useTapBeside(onTap);
  const fading = useAnimatedStyle(() => ({opacity: shown.value}));
  return (
    <>
      <Backdrop shown={shown} blurAmount={blurAmount} isDark={isDark} />
      <KeyboardAvoidingView behavior="padding" style={styles.whole}>
        <Animated.View style={[styles.whole, fading]}>
          {/* No element of its own for the screen reader: it would hide the controls in it. */}
          <Pressable accessible={false} tabIndex={-1} onPress={tapBeside} style={styles.middle}>
            {children}
          </Pressable>
        </Animated.View>
      </KeyboardAvoidingView>
    </>
  );
}

const styles = StyleSheet.create({
  whole: {flex: 1},
  middle: {flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, cursor: 'auto'},
});
