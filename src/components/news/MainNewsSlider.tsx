/*
 * Shows the given articles as large cards that snap one at a time, with dots below them once there
 * are two. The carousel holds the position: it reports each snap, which moves the dots, and a
 * parent can move it through the handle. At each layout the outer box is handed over for measuring
 * under the name NewsSliderTooltip.
 */
import {useImperativeHandle, useRef, useState, type Ref} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {BaseCarousel, type CarouselHandle} from '#/components/paging/BaseCarousel';
import {BaseCarouselItem} from '#/components/paging/BaseCarouselItem';
import {PaginationDots} from '#/components/paging/PaginationDots';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';
import {NewsCardLarge} from './NewsCardLarge';

/**
 * Without an index it goes back to the first card.
 */
export type SliderHandle = {snapToItem: (index?: number) => void};

type Props = {
  items?: NewsItem[];
  noPictures?: boolean;
  /** The ids of the articles that are kept for reading without a connection. */
  offlineNews: number[];
  onPressCard?: (item: NewsItem) => void;
  onComment?: (item: NewsItem) => void;
  /** Opens the choice of reactions. */
  onReact?: (item: NewsItem) => void;
  onRef?: Ref<SliderHandle>;
  style?: StyleProp<ViewStyle>;
};

/**
 * NewsCardLarge has the same number for a card without a picture; change both together, or the
 * card and its carousel differ in height.
 */
const TEXT_HEIGHT = 120;

/** The hot news, one wide card at a time. */
export function MainNewsSlider({
  items = [],
  noPictures = false,
  offlineNews,
  onPressCard,
  onComment,
  onReact,
  onRef,
  style,
}: Props) {
  // Set only by the carousel's snaps, so the dots follow a swipe and a call of snapToItem by the
  // same path.
  const [index, setIndex] = useState(0);
  const box = useRef<View>(null);
  const carousel = useRef<CarouselHandle>(null);
  // The carousel is looked up at the time of the call, so a call while none is mounted does
  // nothing.
  useImperativeHandle(onRef, () => ({
    snapToItem: (to = 0) => carousel.current?.scrollTo({index: to, animated: true}),
  }));
  const height = noPictures ? TEXT_HEIGHT : utils.getNewsListStyles().largeCardHeight;
  return (
    <View
      ref={box}
      onLayout={() => utils.cacheLayoutDimensions(box.current, 'NewsSliderTooltip')}
      style={[{zIndex: 1, marginBottom: items.length ? 16 : 0}, style]}
    >
      <BaseCarousel
        onRef={carousel}
        data={items}
        loop={false}
        windowSize={5}
        onSnapToItem={setIndex}
        style={{height}}
        renderItem={({item}) => (
          <BaseCarouselItem>
            <NewsCardLarge
              item={item}
              noPictures={noPictures}
              isOffline={offlineNews.includes(item.id)}
              onPress={onPressCard}
              onComment={onComment}
              onReact={onReact}
            />
          </BaseCarouselItem>
        )}
      />
      {items.length > 1 ? (
        <PaginationDots length={items.length} activeIndex={index} style={{marginTop: 16}} />
      ) : null}
    </View>
  );
}
