/*
 * Lays the hot articles over the whole screen as slides, with a line for each at the top and a
 * read button at the bottom. The carousel keeps its own position and reports it through onTurn;
 * the parent hands it back as currentIndex, which picks the bright line and the story to read or
 * share. The close button, the back button and the ways to other screens all go through close,
 * which reports the position once more before onClose.
 */
import {useCallback, useEffect, useEffectEvent, useRef} from 'react';
import {useWindowDimensions, View} from 'react-native';
import Animated, {FadeIn, FadeOut} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {FadeLine} from '#/components/layout/FadeLine';
import {BaseCarousel, type CarouselHandle} from '#/components/paging/BaseCarousel';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {takeBackButton} from '#/platform/exchange/backButton';
import {navigationRef} from '#/platform/exchange/navigation';
import {styleTable} from '#/theme/styleTable';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';
import {NewsStoriesSlide} from './NewsStoriesSlide';
import {slideAfterTap} from './stories';
import {StoriesActions} from './StoriesActions';

type Props = {
  stories: NewsItem[];
  currentIndex: number;
  onTurn: (index: number) => void;
  onClose: () => void;
};

/**
 * Also part of coveredHeight: with an inset of 16 the summary gets 48 + 2 * 16 = 80 below it, so
 * its end can be scrolled clear of the button.
 */
const BUTTON_HEIGHT = 48;

/** A tap or a swipe turns the slides; nothing turns them by itself. */
export function NewsStories({stories, currentIndex, onTurn, onClose}: Props) {
  const {getColor, getStyle, lang, open} = useApp();
  const {width} = useWindowDimensions();
  // The view that StoriesActions captures. The logo and the slides are inside it; the lines, the
  // fade and the read button are outside and stay out of the shared picture.
  const picture = useRef<View>(null);
  const slides = useRef<CarouselHandle>(null);
  // Undefined when there are no stories; read then does nothing.
  const story = stories.at(currentIndex);
  const {bottom} = useSafeAreaInsets();
  // Beside an iPhone's bar, which is only a line, the button may stand.
  const inset = utils.getPlatform() === 'ios' ? Math.max(16, bottom) : bottom + 16;

  const close = () => {
    // A slide that still comes is the one that the user has turned to.
    if (slides.current) onTurn(slides.current.getCurrentIndex());
    // The parent removes this component now; the index reported just before is where the slides
    // open next time.
    onClose();
  };
  // The effect below subscribes once, on mounting. Through the effect event it still calls the
  // close of the latest render, with its current props.
  const back = useEffectEvent(close);
  useEffect(() => takeBackButton(() => back()), []);

  const react = useCallback(
    (newsData: NewsItem) =>
      open({type: 'react', value: {newsData, isVisible: true, fromScreen: 'News Stories', selvar: false}}),
    [open],
  );
  const comment = (item: NewsItem) => {
    close();
    navigationRef.navigate('NewsCommentsScreen', {item});
  };
  const read = () => {
    if (!story?.id) return;
    close();
    navigationRef.navigate('ReadNewsScreen', {item: story, article_id: story.id});
  };

  // The position comes from the carousel, because currentIndex changes only once onTurn has been
  // called. With three slides in a window 390 wide, read from left to right, x = 300 on index 2
  // scrolls to 0, while x = 10 on index 0 gives null and nothing moves.
  const turn = (x: number) => {
    const place = {index: slides.current?.getCurrentIndex() ?? 0, count: stories.length};
    const index = slideAfterTap({x, width, ...place, isRTL: utils.isRTL()});
    if (index !== null) slides.current?.scrollTo({index, animated: true});
  };
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      accessibilityViewIsModal
      style={[getStyle(styles.layer), {paddingTop: 10 + utils.getStatusBarHeight()}]}
    >
      <View style={getStyle(styles.bars)}>
        {stories.map(({id}, index) => (
          <View
            key={id}
            style={[getStyle(styles.bar), index === currentIndex && {backgroundColor: getColor('white')}]}
          />
        ))}
      </View>
      <View ref={picture} collapsable={false} style={getStyle(styles.picture)}>
        <StoriesActions story={story} picture={picture} onClose={close} />
        <BaseCarousel
          onRef={slides}
          data={stories}
          loop={false}
          windowSize={3}
          defaultIndex={currentIndex}
          onSnapToItem={onTurn}
          style={{flex: 1}}
          renderItem={({item}) => (
            <NewsStoriesSlide
              data={item}
              onReact={react}
              onComments={comment}
              onTap={turn}
              coveredHeight={BUTTON_HEIGHT + 2 * inset}
            />
          )}
        />
      </View>
      <View style={getStyle(styles.fade)}>
        <FadeLine forceDark fadeHeight={2 * inset} />
      </View>
      <Button
        text={lang('news.readAction')}
        onPress={read}
        style={[getStyle(styles.read), {bottom: inset}]}
      />
    </Animated.View>
  );
}

/**
 * The fade lies over the slides, so pointerEvents 'none' lets touches through to them.
 */
const styles = styleTable({
  layer: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: 'qvDark'},
  bars: {flexDirection: 'row', gap: 4, paddingHorizontal: 16},
  bar: {flex: 1, height: 3, borderRadius: 2, backgroundColor: 'qvMedium'},
  picture: {flex: 1, backgroundColor: 'qvDark'},
  fade: {
    position: 'absolute',
    bottom: -10,
    start: 0,
    end: 0,
    pointerEvents: 'none',
    transform: [{rotate: '180deg'}],
  },
  read: {position: 'absolute', start: 16, end: 16, width: 'auto', height: BUTTON_HEIGHT},
});
