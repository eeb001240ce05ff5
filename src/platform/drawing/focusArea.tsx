import {useLayoutEffect, type ReactNode} from 'react';
import {Keyboard, View, type StyleProp, type ViewStyle} from 'react-native';

type FocusAreaProps = {
  children: ReactNode;
  /** Whether it is the one that the user deals with; the others are out of reach for keyboard and screen reader. */
  isActive: boolean;
  /** Lies over another area and takes the focus when it opens. */
  isModal?: boolean;
  /** The screen reader's gesture for going back. */
  onEscape?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** One of the areas that lie over each other. */
export function FocusArea({children, isActive, isModal, onEscape, style}: FocusAreaProps) {
  // Later it would close the keyboard that the next area has opened.
  useLayoutEffect(() => {
    if (!isActive) Keyboard.dismiss();
  }, [isActive]);
  return (
    <View
      style={style}
      // Otherwise its native view would come and go with the activity, and the content lose its place and focus.
      collapsable={false}
      accessibilityViewIsModal={isModal && isActive}
      accessibilityElementsHidden={!isActive}
      importantForAccessibility={isActive ? 'auto' : 'no-hide-descendants'}
      onAccessibilityEscape={onEscape}
    >
      {children}
    </View>
  );
}
