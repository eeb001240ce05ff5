/*
 * Draws one round button in two forms. The large one leads to a page and shows a picture above its
 * label; the small one shows the picture alone and serves as the menu's toggle. Both share the
 * circle, the touch handling and the label for screen readers, and differ in sizes and content.
 */
import {View} from 'react-native';
import Animated, {FlipInEasyY} from 'react-native-reanimated';
import {GameText} from '#/components/game/GameText';
import {mirrored} from '#/components/pictures/mirrored';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {styleTable} from '#/theme/styleTable';

type Props = {
  /**
   * Each name must be a key of `images`; the menu derives its own picture type from this list.
   */
  picture: 'farmingMenu' | 'farmingClose' | 'farming' | 'farmingMissions' | 'farmingFriends' | 'farmingBoost';
  /** What it is called; a large button shows it. */
  label: string;
  onPress: () => void;
  isLarge?: boolean;
  /**
   * Marks the current page: the circle turns dark, the label white, and `aria-current` is set.
   */
  isActive?: boolean;
  /** Whether what it opens and closes is open. */
  isExpanded?: boolean;
};

/** A round button of the game's menu. */
export function RoundButton({picture, label, onPress, isLarge, isActive, isExpanded}: Props) {
  const {getColor, getStyle} = useApp();
  // The circle, then the box for the picture. The menu places its large buttons by the same 88, so
  // both must change together.
  const [size, boxSize] = isLarge ? [88, 56] : [64, 40];
  // This picture is drawn at 46, but its box in a large button stays 56, so the label keeps the
  // height it has on the other buttons.
  const pictureSize = picture === 'farming' ? 46 : boxSize;
  const drawing = (
    <QvBaseImage
      source={images[picture]}
      resizeMode="contain"
      width={pictureSize}
      height={pictureSize}
      style={mirrored()}
    />
  );
  return (
    <ShadowContainer
      aria-label={label}
      aria-expanded={isExpanded}
      aria-current={isActive && 'page'}
      activeOpacity={1}
      onPress={onPress}
      style={[
        getStyle(styles.circle),
        {width: size, height: size, backgroundColor: getColor(isActive ? 'qvDark' : 'white')},
      ]}
    >
      {isLarge ? (
        <>
          <View style={[getStyle(styles.box), {width: boxSize, height: boxSize}]}>{drawing}</View>
          <GameText
            flat
            fits
            style={[getStyle(styles.label), {color: getColor(isActive ? 'white' : 'qvDark')}]}
          >
            {label}
          </GameText>
        </>
      ) : (
        // The next picture flips in.
        <Animated.View key={picture} entering={FlipInEasyY}>
          {drawing}
        </Animated.View>
      )}
    </ShadowContainer>
  );
}

/**
 * 44 is half of the large circle. For the small one it is more than half of 64, which still gives
 * a circle.
 */
const styles = styleTable({
  circle: {borderRadius: 44, alignItems: 'center', justifyContent: 'center'},
  box: {alignItems: 'center', justifyContent: 'center', marginTop: -6},
  label: {
    maxWidth: 68,
    fontSize: 11,
    lineHeight: 14,
    maxFontSize: 11,
    textAlign: 'center',
  },
});
