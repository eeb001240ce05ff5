import {useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, type Ref} from 'react';
import {ScrollView, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {useAnimatedReaction, type SharedValue} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {scrollFromStart} from '#/platform/drawing/scrollFromStart';
import {utils} from '#/utils';
import {CategoryTab, type TabLook} from './CategoryTab';
import {centredOffset, contentWidth, followingOffset, GAP, restingPlace, SIDE} from './stripPlaces';

type CategoriesHandle = {
  /** Scrolls until the tab stands in the middle. */
  scrollToTab: (index: number) => void;
};

type Props = TabLook & {
  /** Labels, drawings as SVG texts, or an empty text for the icon of `firstItem`. */
  tabs: readonly string[];
  /** What a screen reader says where a tab shows no text. */
  labels?: readonly string[];
  activeTab?: number;
  /** The pager's: while it moves, the strip follows. */
  position?: SharedValue<number>;
  /** The pager's; receives the pressed tab. */
  goToPage?: (index: number) => void;
  /** Receives the same after it. */
  onPressHandler?: (index: number) => void;
  /** Takes the presses of the tabs that it verifies. */
  customPressHandler?: {verify: (index: number) => boolean; handler: () => void};
  /** The strip stays at its start. */
  preventCenterTab?: boolean;
  /** The last tab is an icon without a frame. */
  lastIconStyled?: boolean;
  onRef?: Ref<CategoriesHandle>;
  style?: StyleProp<ViewStyle>;
};

/** A strip of tabs that keeps the active one in its middle. */
export const ScrollableCategories = (props: Props) => (
  // Other tabs begin anew: their widths and the place of the strip, too.
  <Strip key={props.tabs.join()} {...props} />
);

function Strip({
  tabs,
  labels,
  activeTab = -1,
  position,
  goToPage,
  onPressHandler,
  customPressHandler,
  preventCenterTab = false,
  lastIconStyled = false,
  onRef,
  style,
  ...look
}: Props) {
  const {withIcons = false} = look;
  const scroller = useRef<ScrollView>(null);
  const strip = useRef({
    widths: tabs.map((): number | undefined => undefined),
    visible: utils.getScreenWidth(),
  });
  const lastOffset = useRef<number>(undefined);
  // What measures the tabs stays the same function, so that a turned page draws only the two tabs that it concerns.
  const current = useRef(activeTab);
  useLayoutEffect(() => void (current.current = activeTab), [activeTab]);

  const scrollTo = (offset: number | undefined, animated: boolean) => {
    if (offset === undefined || offset === lastOffset.current) return;
    lastOffset.current = offset;
    const {widths, visible} = strip.current;
    scrollFromStart(scroller.current, {offset, most: contentWidth(widths) - visible, animated});
  };
  const scrollToTab = (index: number, animated = true) =>
    scrollTo(preventCenterTab ? 0 : centredOffset(strip.current, index), animated);
  const follow = (place: number) => {
    if (!preventCenterTab) scrollTo(followingOffset(strip.current, place), true);
  };
  useImperativeHandle(onRef, () => ({scrollToTab: index => scrollToTab(index)}));

  const centre = useEffectEvent(() => scrollToTab(activeTab));
  useEffect(() => centre(), [activeTab, preventCenterTab]);

  useAnimatedReaction(
    () => (position ? restingPlace(position.get()) : null),
    (place, before) => {
      if (place !== null && before !== null && place !== before) scheduleOnRN(follow, place);
    },
  );

  const press = (index: number) => {
    if (customPressHandler?.verify(index)) {
      customPressHandler.handler();
      return;
    }
    goToPage?.(index);
    onPressHandler?.(index);
  };
  const measure = (index: number, width: number) => {
    strip.current.widths[index] = width;
    scrollToTab(current.current, false);
  };
  return (
    <View
      role="tablist"
      style={[styles.strip, {minHeight: withIcons ? 40 : 24}, style]}
      onLayout={({nativeEvent}) => {
        strip.current.visible = nativeEvent.layout.width;
        scrollToTab(activeTab, false);
      }}
    >
      <ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={[styles.scroller, {marginVertical: withIcons ? -2 : -9}]}
        contentContainerStyle={styles.tabs}
        // A finger leaves the strip anywhere.
        onTouchStart={() => (lastOffset.current = undefined)}
      >
        {tabs.map((tab, index) => (
          <CategoryTab
            key={index}
            {...look}
            tab={tab}
            label={labels?.[index] ?? tab}
            index={index}
            isActive={index === activeTab}
            isStyled={lastIconStyled && index === tabs.length - 1}
            isFirstActive={activeTab === 0}
            onPress={press}
            onWidth={measure}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {zIndex: 1},
  // As high as a finger needs, over its neighbours.
  scroller: {height: 44, flexGrow: 0},
  tabs: {flexGrow: 1, gap: GAP, paddingHorizontal: SIDE},
});
