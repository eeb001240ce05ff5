import type {ReactNode} from 'react';
import {KeyboardAvoidingView, View, type ViewProps, type ViewStyle} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {atTouch} from '../touch/atTouch';
import {useApp} from '../useApp';

type Props = ViewProps & {
  children?: ReactNode;
  style?: ViewStyle;
  /** Keeps the status bar clear by a strip over the content in place of a padding. */
  simulatePadding?: boolean;
  noStatusBarPadding?: boolean;
  /** A number makes the screen avoid the keyboard. */
  keyboardVerticalOffset?: number;
  behavior?: 'height' | 'padding';
};

/** The root view of every full screen. */
export function ScreenWrapper({
  children,
  style,
  simulatePadding,
  noStatusBarPadding,
  keyboardVerticalOffset,
  behavior,
  ...rest
}: Props) {
  const {getStyle, open} = useApp();
  const statusBar = utils.getStatusBarHeight();
  const hasPadding = !noStatusBarPadding && !simulatePadding;
  const hideTooltip = () => open({type: 'global_tooltip', value: null});
  const props = {
    ...rest,
    style: hasPadding ? {...style, paddingTop: Number(style?.paddingTop ?? 0) + statusBar} : style,
    ...atTouch(hideTooltip),
    children: (
      <>
        {simulatePadding ? <View style={[getStyle(styles.strip), {height: statusBar}]} /> : null}
        {children}
      </>
    ),
  };
  return keyboardVerticalOffset === undefined ? (
    <View {...props} />
  ) : (
    <KeyboardAvoidingView {...props} keyboardVerticalOffset={keyboardVerticalOffset} behavior={behavior} />
  );
}

const styles = styleTable({
  strip: {backgroundColor: 'contentBackground', zIndex: 999},
});
