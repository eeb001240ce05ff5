import {useLayoutEffect, useRef} from 'react';
import {View, type ViewStyle} from 'react-native';
import type * as phone from './focusArea';

/** Gets its focus back when it becomes active again. */
export const FocusArea: typeof phone.FocusArea = ({children, isActive, isModal, style}) => {
  const area = useRef<View>(null);
  useLayoutEffect(() => {
    const node = area.current as unknown as HTMLElement;
    if (!isActive) {
      const focused = document.activeElement;
      node.inert = true;
      return () => {
        node.inert = false;
        if (focused instanceof HTMLElement && node.contains(focused)) focused.focus({preventScroll: true});
      };
    }
    if (isModal && !node.contains(document.activeElement)) node.focus({preventScroll: true});
  }, [isActive, isModal]);
  return (
    <View
      ref={area}
      role={isModal ? 'dialog' : undefined}
      aria-modal={isModal}
      tabIndex={isModal ? -1 : undefined}
      style={[style, noOutline]}
    >
      {children}
    </View>
  );
};

const noOutline = {outlineStyle: 'none'} as unknown as ViewStyle;
