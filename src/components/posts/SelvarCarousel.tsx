/*
 * Pages through posts or authors one card at a time, with dots below for the place. The inner
 * carousel reports each snap through `setIndex`, which moves the active dot; in the other
 * direction a parent can turn the pages through `onRef`.
 */
import {useImperativeHandle, useRef, useState, type Ref} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {FadeIn} from 'react-native-reanimated';
import type {ApiPost, SelvarAuthor} from '#/types/selvar';
import {BaseCarousel, type CarouselHandle} from '../paging/BaseCarousel';
import {BaseCarouselItem} from '../paging/BaseCarouselItem';
import {PaginationDots} from '../paging/PaginationDots';
import {useApp} from '../useApp';
import {SelvarAuthorCard} from './SelvarAuthorCard';
import {carouselCardHeight, SelvarNewsCard} from './SelvarNewsCard';

export type SelvarCarouselHandle = {snapToItem: (index?: number) => void};

/**
 * `type` and `items` belong together in the union, but destructuring and the shared item type of
 * `BaseCarousel` lose that tie; hence the casts in `renderItem`, which hold as long as callers
 * respect the pairing.
 */
type Props = ({type: 'pod'; items: ApiPost[]} | {type: 'aod'; items: SelvarAuthor[]}) & {
  onRef?: Ref<SelvarCarouselHandle>;
  style?: StyleProp<ViewStyle>;
};

/**
 * Includes the card's margin above and below: 108 - 2 * 16 leaves 76 for the author card itself.
 */
const AUTHOR_HEIGHT = 108;
const MARGIN = 16;

/** Posts or authors of the day, one at a time. */
export function SelvarCarousel({type, items, onRef, style}: Props) {
  const {getStyle} = useApp();
  const [index, setIndex] = useState(0);
  const carousel = useRef<CarouselHandle>(null);
  // Without an argument the first page is meant. Until the inner carousel has mounted, a call does
  // nothing.
  useImperativeHandle(onRef, () => ({
    snapToItem: (to = 0) => carousel.current?.scrollTo({index: to, animated: true}),
  }));
  return (
    <View style={style}>
      <BaseCarousel<ApiPost | SelvarAuthor>
        onRef={carousel}
        data={items}
        windowSize={3}
        onSnapToItem={setIndex}
        style={{height: type === 'pod' ? carouselCardHeight(getStyle) + 2 * MARGIN : AUTHOR_HEIGHT}}
        renderItem={({item}) => (
          <BaseCarouselItem enteringAnimation={FadeIn}>
            {type === 'pod' ? (
              <SelvarNewsCard carousel item={item as ApiPost} />
            ) : (
              <SelvarAuthorCard item={item as SelvarAuthor} style={{margin: MARGIN}} />
            )}
          </BaseCarouselItem>
        )}
      />
      {items.length ? <PaginationDots selvar length={items.length} activeIndex={index} /> : null}
    </View>
  );
}
