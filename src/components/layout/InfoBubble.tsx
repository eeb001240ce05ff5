import {Pressable, useWindowDimensions, View, type StyleProp, type ViewStyle} from 'react-native';
import {Icon} from '#/icons/Icon';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {AlertText} from '../text/AlertText';
import {QVText} from '../text/QVText';
import {atTouch} from '../touch/atTouch';
import {useApp} from '../useApp';

type Props = {
  tooltipText: string;
  buttonText?: string;
  /** What the action text does, as soon as it is touched; without it there is no action text. */
  onMainAction?: () => void;
  /** The triangle stands below the box and points down. */
  bottomTriangle?: boolean;
  onClose?: () => void;
  /** The place of the whole bubble. */
  style?: StyleProp<ViewStyle>;
  /** Laid over the box. */
  contentStyle?: StyleProp<ViewStyle>;
  /** Laid over the triangle. */
  addIconStyle?: StyleProp<ViewStyle>;
};

/** A dark speech bubble that points at what it explains. */
export function InfoBubble({
  tooltipText,
  buttonText = '',
  onMainAction,
  bottomTriangle = false,
  onClose,
  style,
  contentStyle,
  addIconStyle,
}: Props) {
  const {getColor, getStyle} = useApp();
  const {width} = useWindowDimensions();
  const text = [getStyle(styles.text), leadingEdge()];
  const triangle = (
    <View style={[getStyle(bottomTriangle ? styles.lower : styles.upper), addIconStyle]}>
      <Icon name="tooltip_triangle" size={16} color={getColor('dark_medium')} />
    </View>
  );
  return (
    // On iPhones, one element would hide the button in it.
    <Pressable
      accessible={false}
      role="none"
      tabIndex={-1}
      onPress={onClose}
      style={[getStyle(styles.bubble), style]}
    >
      {bottomTriangle ? null : triangle}
      <View style={[getStyle(styles.box), {maxWidth: width - 32}, contentStyle]}>
        <AlertText style={text}>{tooltipText}</AlertText>
        {onMainAction ? (
          // A screen reader presses without a touch.
          <Pressable role="button" hitSlop={8} onPress={onMainAction} {...atTouch(onMainAction)}>
            <QVText style={[text, {color: getColor('qvYellow')}]}>{buttonText}</QVText>
          </Pressable>
        ) : null}
      </View>
      {bottomTriangle ? triangle : null}
    </Pressable>
  );
}

const styles = styleTable({
  bubble: {position: 'absolute', alignItems: 'center', justifyContent: 'center', cursor: 'auto'},
  upper: {alignSelf: 'flex-end', end: 16, top: 5},
  lower: {alignSelf: 'flex-end', end: 12, bottom: 5, transform: [{rotate: '180deg'}]},
  box: {minWidth: 50, padding: 16, paddingBottom: 8, borderRadius: 8, backgroundColor: 'dark_medium'},
  text: {
    marginBottom: 8,
    fontSize: 12,
    lineHeight: 16,
    fontFamily: font(500),
    color: 'light_darker',
  },
});
