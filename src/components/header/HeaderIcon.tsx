/*
 * Turns a `ButtonLook` into one button. The icon, with its optional ring, marker and count, is
 * built first and then put into one of two touchables, which share the same label, state and
 * style. A look with a `tooltip` also gets an unseen area that reports the button's layout under
 * that name.
 */
import {useRef} from 'react';
import {View} from 'react-native';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {NotifMarker} from '../layout/NotifMarker';
import {QVText} from '../text/QVText';
import {useSpoken} from '../text/useSpoken';
import {DebouncedTouchable} from '../touch/DebouncedTouchable';
import {Ripple} from '../touch/Ripple';
import {useApp} from '../useApp';
import type {ButtonLook} from './headerButtons';

const RING = 48;
/** Of the box at whose corner the marker lies. */
const MARKED = 24;

/** A button of the header, as high as the bar. */
export function HeaderIcon({look, onPress}: {look: ButtonLook; onPress?: () => void}) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  const box = useRef<View>(null);
  const {icon, size, label, color = 'dark_white', width = 40, rtl, count, tooltip} = look;
  const {hasMarker = false, hasRing = false, isDisabled = false, isPlain = false, style} = look;

  // With a marker the box is 24 whatever the icon's size, so the marker's corner doesn't move with
  // the icon. The ring is larger than the box and is centred by a negative offset: (24 - 48) / 2 =
  // -12.
  const side = hasMarker ? MARKED : size;
  const content = (
    <View style={[getStyle(styles.box), {width: side, height: side}]}>
      {hasRing ? (
        <View style={[getStyle(styles.ring), {top: (side - RING) / 2, start: (side - RING) / 2}]}>
          <Icon name="ripple" size={RING} color={getColor('qvYellow')} />
        </View>
      ) : null}
      <Icon name={icon} size={size} color={getColor(color)} rtl={rtl} />
      {hasMarker ? <NotifMarker style={getStyle(styles.marker)} /> : null}
      {count === undefined ? null : (
        <View style={getStyle(styles.badge)}>
          <QVText numberOfLines={1} style={getStyle(styles.count)}>
            {count}
          </QVText>
        </View>
      )}
    </View>
  );
  // Only an undefined count is left out, so 0 is both shown and spoken. The look's own `style`
  // comes last and can override the width and the dimming.
  const touch = {
    'aria-label': count === undefined ? say(label) : `${say(label)}, ${count}`,
    disabled: isDisabled,
    onPress,
    style: [getStyle(styles.button), {width}, isDisabled && {opacity: 0.4}, style],
  };
  // The content's box is smaller than the button, so a separate view that fills the button is
  // measured, again at each change of its layout.
  const area = tooltip ? (
    <View
      ref={box}
      onLayout={() => utils.cacheLayoutDimensions(box.current, tooltip)}
      style={getStyle(styles.area)}
    />
  ) : null;
  // A plain button has no ripple and a debounce of 0. In both kinds the area comes first and so
  // lies beneath the content.
  return isPlain ? (
    <DebouncedTouchable debounce={0} {...touch}>
      {area}
      {content}
    </DebouncedTouchable>
  ) : (
    <Ripple {...touch}>
      {area}
      {content}
    </Ripple>
  );
}

/**
 * With a height of 12 and a radius of 6 the badge is a circle for a single digit and widens into a
 * capsule for longer counts.
 */
const styles = styleTable({
  button: {height: '100%', alignItems: 'center', justifyContent: 'center'},
  // Hints point at the whole button.
  area: {position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, pointerEvents: 'none'},
  box: {alignItems: 'center', justifyContent: 'center'},
  ring: {position: 'absolute', pointerEvents: 'none'},
  marker: {top: 0, end: 0, borderColor: 'contentBackground'},
  badge: {
    position: 'absolute',
    top: -3,
    end: -3,
    minWidth: 12,
    height: 12,
    // For the longer numbers, such as 1.2K.
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: 'qvYellow',
  },
  count: {fontSize: 7, lineHeight: 9, maxFontSize: 8, fontFamily: font(600), color: 'qvDark'},
});
