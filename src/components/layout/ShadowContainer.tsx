/*
 * Chooses between a plain view and a debounced touchable, and gives both the same shadow and the
 * same ref. The press action alone decides: a long press without it isn't passed on.
 */
import type {ReactNode, Ref} from 'react';
import {View, type StyleProp, type ViewProps, type ViewStyle} from 'react-native';
import {AppConstants} from '#/constants/AppConstants';
import {hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';
import {DebouncedTouchable, type DebouncedTouchableProps} from '../touch/DebouncedTouchable';

type Props = Omit<ViewProps, 'style'> &
  Pick<DebouncedTouchableProps, 'onPress' | 'onLongPress' | 'debounce' | 'activeOpacity'> & {
    children?: ReactNode;
    style?: StyleProp<ViewStyle>;
    softShadow?: boolean;
    noShadow?: boolean;
    onRef?: Ref<View>;
  };

const {shadow} = AppConstants;
const hardShadow = {...shadow, shadowColor: hex2rgba('#2F3C42', 100)};
const softened = {...shadow, shadowColor: hex2rgba('#2F3C42', 70)};

/**
 * `noShadow` wins over `softShadow`, and outside Android `softShadow` changes nothing.
 */
function shadowStyle(softShadow: boolean, noShadow: boolean) {
  if (noShadow) return null;
  // On Android the colour alone sets how strong the shadow is.
  if (utils.getPlatform() === 'android') return softShadow ? softened : hardShadow;
  return shadow;
}

/** A card with the shared shadow; it is pressable when it is given a press action. */
export function ShadowContainer({
  onPress,
  onLongPress,
  debounce = 0,
  activeOpacity,
  style,
  softShadow = false,
  noShadow = false,
  onRef,
  ...rest
}: Props) {
  // The shadow comes after the owner's style and so wins over shadow values in it. With `noShadow`
  // the entry is null, which React Native skips.
  const all = [style, shadowStyle(softShadow, noShadow)];
  if (!onPress) return <View ref={onRef} style={all} {...rest} />;
  const touch = {onPress, onLongPress, debounce, activeOpacity, onRef};
  return <DebouncedTouchable {...rest} {...touch} style={all} />;
}
