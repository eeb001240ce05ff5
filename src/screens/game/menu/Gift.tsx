/*
 * Draws a gift picture in a shaker, within a touch area that calls `onPress`. One flag goes to
 * both wrappers, so the shaking and the touch stop together.
 */
import type {StyleProp, ViewStyle} from 'react-native';
import {Shaker} from '#/components/game/Shaker';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';

type Props = {
  /** It stands still and can't be pressed. */
  isStill: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The bonus that waits for the user. */
export function Gift({isStill, onPress, style}: Props) {
  // The gift shows no text, so the translated label is what a screen reader can say.
  const {lang} = useApp();
  return (
    <DebouncedTouchable aria-label={lang('farming.bonus')} disabled={isStill} onPress={onPress} style={style}>
      <Shaker isStill={isStill}>
        <QvBaseImage source={images.farmingGift} width={64} height={64} resizeMode="contain" />
      </Shaker>
    </DebouncedTouchable>
  );
}
