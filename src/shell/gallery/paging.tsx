import {FlashList} from '@shopify/flash-list';
import {useRef, useState} from 'react';
import {View} from 'react-native';
import {useSharedValue} from 'react-native-reanimated';
import {Pager, type PagerHandle} from '#/components/paging/Pager';
import {ScrollableCategories} from '#/components/paging/ScrollableCategories';
import {RefreshableWrapper} from '#/components/refresh/RefreshableWrapper';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {pullTouch} from '#/platform/drawing/pullTouch';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {Section} from './Section';

const rows = Array.from({length: 200}, (_, index) => index + 1);
const names = ['', 'Latest', 'For you', 'Bitcoin', 'Altcoins', 'Mining', '$', 'Regulation and taxes', 'NFT'];
const tabs = Array.from({length: 20}, (_, index) => names[index] ?? `Rubric ${index}`);

/** A long list that can be pulled down, as most pages of the app. */
function ListPage({name}: {name: string}) {
  const {getStyle} = useApp();
  const [isLoading, setLoading] = useState(false);
  const [isAtTop, setAtTop] = useState(true);
  const [pressed, setPressed] = useState(0);
  const refresh = () => {
    setLoading(true);
    setTimeout(() => setLoading(false), 1000);
  };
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
          overrideProps={{style: pullTouch(isAtTop)}}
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

function PagesWithTabs() {
  const {getStyle} = useApp();
  const pager = useRef<PagerHandle>(null);
  const position = useSharedValue(1);
  const [page, setPage] = useState(1);
  const goToPage = (index: number) => pager.current?.goToPage(index);
  const renderPage = (index: number) => <ListPage name={tabs[index] || 'Alerts'} />;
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

export const Paging = () => (
  <>
    <Section title="Pages with tabs">
      <PagesWithTabs />
    </Section>
  </>
);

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
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
});
