/*
 * Builds a tabbed pager of twenty long lists and, below it, icon tabs, a carousel and section
 * headers. A press on a tab goes through PagesWithTabs to the pager's handle, and the page number
 * follows only when the pager reports the change; a shared position links the two as well. Page 2
 * has a looping carousel and a chart above its list, so sideways gestures lie there inside the
 * pager's own. Each list keeps its own refreshing, scrolling and pressed row.
 */
import {useRef, useState, type ReactElement} from 'react';
import {View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle, useSharedValue} from 'react-native-reanimated';
import {BaseCarousel} from '#/components/paging/BaseCarousel';
import {BaseCarouselItem} from '#/components/paging/BaseCarouselItem';
import {PaginationDots} from '#/components/paging/PaginationDots';
import {Pager, type PagerHandle} from '#/components/paging/Pager';
import {ScrollableCategories} from '#/components/paging/ScrollableCategories';
import {SeeAllHeader} from '#/components/paging/SeeAllHeader';
import {RefreshableWrapper} from '#/components/refresh/RefreshableWrapper';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {FlashList} from '#/platform/drawing/flashList';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {Section} from './Section';

const rows = Array.from({length: 200}, (_, index) => index + 1);
const names = ['', 'Latest', 'For you', 'Bitcoin', 'Altcoins', 'Mining', '$', 'Regulation and taxes', 'NFT'];
/**
 * The names cover indexes 0 to 8, and from there ?? supplies "Rubric 9" to "Rubric 19". It lets an
 * empty name stand, as the first tab is drawn with an icon; renderPage uses || instead, to call
 * such a page Alerts.
 */
const tabs = Array.from({length: 20}, (_, index) => names[index] ?? `Rubric ${index}`);

/** A long list that can be pulled down, as most pages of the app. */
function ListPage({name, top}: {name: string; top?: ReactElement}) {
  const {getStyle} = useApp();
  const [isLoading, setLoading] = useState(false);
  // The pull is enabled only at the top; further down, a downward drag has to scroll the list back
  // and not refresh it.
  const [isAtTop, setAtTop] = useState(true);
  // Rows count from 1, so 0 means that none is ticked yet.
  const [pressed, setPressed] = useState(0);
  // Nothing is fetched: the loading state just lasts a second, long enough to see it.
  const refresh = () => {
    setLoading(true);
    setTimeout(() => setLoading(false), 1000);
  };
  // The data never changes, so extraData is what tells FlashList to draw its rows again when
  // another one is pressed; without it the tick would not move. The wrapper's props are spread
  // first, so the ones written here win.
  return (
    <RefreshableWrapper
      isLoading={isLoading}
      onRefresh={refresh}
      gestureEnabled={isAtTop}
      panGestureDistance={5}
      isRecyclingList
      onScroll={({contentOffset}) => setAtTop(contentOffset.y <= 0)}
    >
      {list => (
        <FlashList
          {...list}
          data={rows}
          extraData={pressed}
          ListHeaderComponent={top}
          renderItem={({item}) => (
            <QVText style={getStyle(styles.listRow)} onPress={() => setPressed(item)}>
              {`${name} · ${item}${item === pressed ? ' ✓' : ''}`}
            </QVText>
          )}
        />
      )}
    </RefreshableWrapper>
  );
}

const links = {
  headerTextKey: 'news.sources.selectAll',
  allTextKey: 'news.sources.selectAll',
  addHeaderText: ' (12)',
  style: {width: '100%'},
} as const;
/** As the server sends the rubrics' icons. */
const drawings = ['M4 4h16v16H4z', 'M12 3l9 18H3z', 'M3 12h18v3H3z'].map(
  path =>
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path fill="#000000" d="${path}"/></svg>`,
);
const cards = ['One', 'Two', 'Three', 'Four'];
/**
 * Spread into the carousel only when hasParallax is set; a false or undefined value spreads to
 * nothing and leaves the carousel's own mode.
 */
const parallax = {
  mode: 'parallax',
  modeConfig: {parallaxScrollingOffset: 80, parallaxScrollingScale: 0.95, parallaxAdjacentItemScale: 0.75},
} as const;

function Carousel({loop, hasParallax}: {loop: boolean; hasParallax?: boolean}) {
  const {getStyle} = useApp();
  const [index, setIndex] = useState(0);
  // Shown next to the current card, so that one can tell whether a touch was taken as a swipe or
  // as a press.
  const [presses, setPresses] = useState(0);
  return (
    <View style={{width: '100%'}}>
      <BaseCarousel
        data={cards}
        loop={loop}
        onSnapToItem={setIndex}
        style={{height: 120}}
        {...(hasParallax && parallax)}
        renderItem={({item}) => (
          <BaseCarouselItem style={{padding: hasParallax ? 0 : 16}}>
            <DebouncedTouchable
              debounce={0}
              onPress={() => setPresses(presses + 1)}
              style={getStyle(styles.card)}
            >
              <QVText style={getStyle(styles.text)}>{`Card ${item}`}</QVText>
            </DebouncedTouchable>
          </BaseCarouselItem>
        )}
      />
      <PaginationDots length={cards.length} activeIndex={index} style={{marginTop: 8}} />
      <QVText style={getStyle(styles.text)}>{`Shown ${cards[index]}, pressed ${presses}`}</QVText>
    </View>
  );
}

/** Follows a finger sideways, as a chart's marker does. */
function Chart() {
  const {getStyle} = useApp();
  // A shared value, so the marker follows the finger without rendering the component again.
  const x = useSharedValue(0);
  // The pan begins only after 5 points sideways, and touchAction leaves vertical drags to the
  // browser's scrolling. The x of the event is measured from the chart's left edge, where the
  // marker starts: a finger at 120 moves it by 120.
  const pan = Gesture.Pan()
    .activeOffsetX([-5, 5])
    .onUpdate(event => x.set(event.x));
  const moving = useAnimatedStyle(() => ({transform: [{translateX: x.get()}]}));
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View aria-label="Chart" style={getStyle(styles.chart)}>
        <Animated.View style={[getStyle(styles.marker), moving]} />
      </View>
    </GestureDetector>
  );
}

function Sideways() {
  return (
    <View style={{gap: 16}}>
      <Carousel loop />
      <Chart />
    </View>
  );
}

function IconTabs({smallIcons}: {smallIcons?: boolean}) {
  // There are four tabs, the first one and the three drawings, with indexes 0 to 3 and labels in
  // the same order. The custom handler's check matches index 3, the last, and the handler puts the
  // selection back to 0.
  const [active, setActive] = useState(0);
  return (
    <ScrollableCategories
      tabs={['', ...drawings]}
      labels={['Bookmarks', 'Square', 'Triangle', 'Settings']}
      firstItem="bookmark_small_filled"
      withIcons
      smallIcons={smallIcons}
      lastIconStyled
      activeTab={active}
      goToPage={setActive}
      customPressHandler={{verify: index => index === drawings.length, handler: () => setActive(0)}}
      style={{width: '100%'}}
    />
  );
}

function PagesWithTabs() {
  const {getStyle} = useApp();
  const pager = useRef<PagerHandle>(null);
  // This position, the page below and the pager's initialPage have to start at the same number, or
  // the tabs would mark another page than the one shown.
  const position = useSharedValue(1);
  const [page, setPage] = useState(1);
  // Leaves page alone, since onPageChange sets it for presses and swipes alike. Until the pager is
  // mounted the ref is null, and the call does nothing.
  const goToPage = (index: number) => pager.current?.goToPage(index);
  const renderPage = (index: number) => (
    <ListPage name={tabs[index] || 'Alerts'} top={index === 2 ? <Sideways /> : undefined} />
  );
  return (
    <View style={getStyle(styles.screen)}>
      <ScrollableCategories
        tabs={tabs}
        labels={['Alerts']}
        firstItem="bell_single_filled"
        hasCoinAlerts
        activeTab={page}
        position={position}
        goToPage={goToPage}
      />
      <Pager
        ref={pager}
        keys={tabs}
        renderPage={renderPage}
        position={position}
        initialPage={1}
        onPageChange={setPage}
      />
      <View style={getStyle(styles.bar)}>
        <QVText style={getStyle(styles.text)}>{`Page ${page}`}</QVText>
        <Button text="Page 9" animate={false} style={{width: 96}} onPress={() => goToPage(9)} />
      </View>
    </View>
  );
}

/**
 * The carousel here stops at its ends and has the parallax; the looping one without it stands on
 * page 2 of the pager. The headers share one set of props, so they differ only by the flag after
 * it.
 */
export const Paging = () => (
  <>
    <Section title="Pages with tabs">
      <PagesWithTabs />
    </Section>
    <Section title="Icon tabs">
      <IconTabs />
      <IconTabs smallIcons />
    </Section>
    <Section title="Carousels">
      <Carousel loop={false} hasParallax />
    </Section>
    <Section title="Section headers">
      <SeeAllHeader {...links} />
      <SeeAllHeader {...links} inSettings />
      <SeeAllHeader {...links} inCustomizeFeed />
      <SeeAllHeader {...links} inSelvarPicture />
    </Section>
  </>
);

/**
 * The screen's fixed height gives the pager's lists a bound to scroll within; the page around them
 * scrolls too and would give them none.
 */
const styles = styleTable({
  screen: {width: '100%', height: 480},
  bar: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  listRow: {
    padding: 16,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(400),
    color: 'dark_white',
  },
  card: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: 'separator',
  },
  chart: {height: 100, backgroundColor: 'separator'},
  marker: {width: 2, height: '100%', backgroundColor: 'qvBlue'},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
});
