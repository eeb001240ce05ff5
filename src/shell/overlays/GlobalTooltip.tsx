/*
 * Shows at most one bubble, handed in through the dialog mechanism. An opened bubble is stored
 * together with the nav state of that moment and is drawn only while the store still holds that
 * same object. Bubble measures itself and asks bubblePlace where to stand; a touch or its action
 * button clears the stored value.
 */
import {useState} from 'react';
import {useWindowDimensions, View, type LayoutChangeEvent} from 'react-native';
import Animated, {FadeIn, FadeOut} from 'react-native-reanimated';
import {useDialog, type DialogProps} from '#/components/dialog';
import {InfoBubble} from '#/components/layout/InfoBubble';
import {atTouch} from '#/components/touch/atTouch';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {bubblePlace, bubbleWidth, type TooltipBubble} from './bubblePlace';

const isComplete = ({text, position}: TooltipBubble) =>
  Boolean(text) && Object.values(position ?? {none: NaN}).every(Number.isFinite);

/** The one bubble that explains something on any screen. Any touch closes it, and so does going to another screen. */
export function GlobalTooltip(props: DialogProps<{value: TooltipBubble | null}>) {
  const {getStyle} = useApp();
  const {width} = useWindowDimensions();
  const nav = useAppSelector(state => state.nav);
  const [opened, setOpened] = useState<{bubble: TooltipBubble; nav: typeof nav} | null>(null);
  // Compared by identity: once the nav slice has a new object, the bubble is gone in the same
  // render, with no effect needed to close it. The outdated entry does not block the next bubble.
  const bubble = opened?.nav === nav ? opened.bubble : null;

  // The nav state is read from the store at the time of the call, because the one from the last
  // render may already be outdated and would hide the new bubble at once.
  useDialog(props, ({value}) => {
    if (!value) setOpened(null);
    // An open bubble stays as it is.
    else if (!bubble) setOpened({bubble: value, nav: store.getState().nav});
  });

  const close = () => setOpened(null);
  const height = utils.getTrueScreenHeight();
  return (
    <View style={[getStyle(styles.layer), {width, height}]}>
      {bubble && isComplete(bubble) ? (
        <Bubble bubble={bubble} width={width} height={height} onClose={close} />
      ) : null}
    </View>
  );
}

type BubbleProps = {bubble: TooltipBubble; width: number; height: number; onClose: () => void};

function Bubble({bubble, width, height, onClose}: BubbleProps) {
  const {text, buttonText, mainAction} = bubble;
  // Undefined on the first draw; onLayout then reports the height, and the place is worked out
  // again with it.
  const [ownHeight, setOwnHeight] = useState<number>();
  const place = bubblePlace(bubble, {width, height, isRTL: utils.isRTL()}, ownHeight);
  const act = () => {
    mainAction?.();
    onClose();
  };
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      {...atTouch(onClose)}
      onLayout={({nativeEvent}: LayoutChangeEvent) => setOwnHeight(nativeEvent.layout.height)}
      style={[{position: 'absolute'}, place.bubble]}
    >
      <InfoBubble
        tooltipText={text}
        buttonText={buttonText}
        onMainAction={mainAction && act}
        bottomTriangle={place.isAbove}
        style={{position: 'relative'}}
        addIconStyle={place.triangle}
        contentStyle={{width: bubbleWidth({width})}}
      />
    </Animated.View>
  );
}

const styles = styleTable({
  // Touches beside the bubble reach the screen.
  layer: {position: 'absolute', top: 0, start: 0, pointerEvents: 'box-none'},
});
