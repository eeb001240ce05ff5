import {useLayoutEffect, useRef} from 'react';
import {View, type ViewProps, type ViewStyle} from 'react-native';
import type * as phone from './focusArea';

const focus = (element: Element | null) => (element as HTMLElement | null)?.focus({preventScroll: true});

/**
 * The browser clicks whatever lies under a lifted finger. So a frame that a hold has opened would get that click, though
 * no touch of it has begun there.
 */
function ignoreOpeningTouch(node: HTMLElement) {
  const end = new AbortController();
  const {signal} = end;
  const stop = (event: MouseEvent) => {
    // The keyboard's clicks have no detail.
    if (event.detail) event.stopPropagation();
  };
  node.addEventListener('click', stop, {capture: true, signal});
  node.addEventListener('pointerdown', () => end.abort(), {capture: true, signal});
}

/** A dialog is called what its first heading says, also when that changes with its pages. */
function nameByHeading(node: HTMLElement) {
  const name = () => {
    const heading = node.querySelector('h1, h2, [role="heading"]');
    const title = heading?.ariaLabel || heading?.textContent;
    if (title) node.setAttribute('aria-label', title);
    else node.removeAttribute('aria-label');
  };
  name();
  const watch = new MutationObserver(name);
  watch.observe(node, {childList: true, characterData: true, subtree: true});
  return () => watch.disconnect();
}

/** Browsers press these by the space bar, but the library does so for buttons only. */
const pressable = '[role=radio], [role=switch], [role=checkbox], [role=tab]';
const pressBySpace = (event: KeyboardEvent) => {
  const element = event.target as HTMLElement;
  if (event.key !== ' ' || !element.matches(pressable)) return;
  event.preventDefault();
  if (!event.repeat) element.click();
};

/** Gets its focus back when it becomes active again. */
export const FocusArea: typeof phone.FocusArea = ({children, isActive, isModal, style}) => {
  const area = useRef<View>(null);
  const left = useRef<Element | null>(null);
  useLayoutEffect(() => {
    const node = area.current as unknown as HTMLElement;
    const {activeElement} = document;
    const isInside = node.contains(activeElement);
    if (!isActive && isInside) left.current = activeElement;
    node.inert = !isActive;
    if (isActive && !isInside) focus(left.current ?? (isModal ? node : null));
  }, [isActive, isModal]);
  useLayoutEffect(() => {
    if (!isModal) return;
    const node = area.current as unknown as HTMLElement;
    ignoreOpeningTouch(node);
    return nameByHeading(node);
  }, [isModal]);
  return (
    <View
      ref={area}
      role={isModal ? 'dialog' : undefined}
      aria-modal={isModal}
      tabIndex={isModal ? -1 : undefined}
      {...({onKeyDown: pressBySpace} as ViewProps)}
      style={[style, noOutline]}
    >
      {children}
    </View>
  );
};

const noOutline = {outlineStyle: 'none'} as unknown as ViewStyle;
