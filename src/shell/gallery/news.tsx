/*
 * Draws the news header, sliders, cards and buttons from articles made up here, in combinations of
 * length, flags and absent parts. The article function fills in an ordinary item and lets each use
 * override some facts. Reactions are not part of the items: once the page is mounted, an effect
 * puts their kinds and their counts by article id into the store.
 */
import {useEffect} from 'react';
import {View} from 'react-native';
import {Header} from '#/components/header/Header';
import {BookmarkNews} from '#/components/news/BookmarkNews';
import {MainNewsSlider} from '#/components/news/MainNewsSlider';
import {NewsCard} from '#/components/news/NewsCard';
import {NewsCardLarge} from '#/components/news/NewsCardLarge';
import {NewsPreview} from '#/components/news/NewsPreview';
import {ShareNews} from '#/components/news/ShareNews';
import {ReactButton} from '#/components/reactions/ReactButton';
import {settings} from '#/settings';
import {appReducerSetParam} from '#/store/slices/app';
import {reactionsByArticleSetAction} from '#/store/slices/interactions';
import {store} from '#/store/store';
import type {NewsItem, PollCard} from '#/types/news';
import {utils} from '#/utils';

const pictures = `${settings.servers.main}pictures`;

/**
 * The age grows with the square of the id, so that the cards show times of different scales: id 1
 * is 10 minutes old, id 3 is 90 minutes and id 50 about 17 days. The facts are spread last and so
 * win over any default.
 */
const article = (id: number, facts: Partial<NewsItem> = {}): NewsItem => ({
  id,
  title: 'Bitcoin holds above its average of the year as funds keep buying',
  link: 'https://cointimes.example/news/1',
  image: `${pictures}/news/${id}.jpg`,
  publication: utils.currentSeconds() - id * id * 600,
  source: 'cointimes.example',
  sourceId: 1,
  rubricId: 1,
  ...facts,
});

const long =
  'Regulators agree on one rule for stablecoins in twelve countries, and exchanges get two years to follow it or leave';
/**
 * Made once, as the module loads, while the articles written inside News are made again on each
 * render. The ids serve as React keys in the list below and must differ. Article 4 is the one
 * whose title contains the search word "card".
 */
const small = [
  article(1),
  article(2, {
    title: long,
    numberComments: 1284,
    relatedCount: 7,
    source: 'the-very-long-name-of-a-paper.example',
  }),
  article(3, {title: 'Ether jumps', inMain: true, hasVideo: true, numberComments: 3}),
  article(4, {sponsored: true, title: 'A wallet that fits on a card', _offline: true}),
  article(5, {image: '', source: '', title: 'Miners move north', announcement: 'In short'}),
  article(50, {title: 'Kestrelworks تبني محطة شمسية لأجهزة التعدين', relatedCount: 2}),
];
const poll: PollCard = {
  id: 1,
  type: 'poll',
  title: 'Will Bitcoin end the year higher?',
  image: `${pictures}/news/8.jpg`,
  placeId: '1',
};

/**
 * Counts by article id, then by reaction code; the inner keys have to match the codes below.
 * Articles without an entry, such as 4, have no counts.
 */
const reactions = {1: {like: 12, love: 5, laugh: 2}, 2: {like: 1450, love: 300}, 3: {love: 1}, 6: {like: 4}};
const codes = ['like', 'love', 'laugh'];

export function News() {
  useEffect(() => {
    const articleReactions = codes.map(code => ({
      name: code,
      code,
      icon: `${pictures}/reactions/${code}.png`,
    }));
    // Read straight from the store, so the page does not subscribe to it. The object is sent whole
    // under its key, and the spread carries its other fields along; if it is still null, the
    // spread adds nothing.
    const {init_response_data} = store.getState().app;
    store.dispatch(
      appReducerSetParam({
        key: 'init_response_data',
        value: {...init_response_data!, articleReactions},
      }),
    );
    store.dispatch(reactionsByArticleSetAction({values: reactions}));
  }, []);
  // The negative margin cancels the page's padding of 16 from index.tsx, so the cards reach the
  // edges. Articles 1, 2 and 3 come again after the list with other flags, and offlineNews holds
  // ids: its 6 is the first item of the second slider.
  return (
    <View style={{marginHorizontal: -16}}>
      <Header
        onBack={() => {}}
        onReaction={() => {}}
        reactionComponent={<ReactButton articleId={1} inHeader />}
        onComments={() => {}}
        commentCount={1284}
        bookmarkButton={<BookmarkNews id={1} size={18} type="big" noText />}
        shareButton={
          <ShareNews id={1} size={20} noText newsTitle={long} sharingLink="https://paper.example/" />
        }
      />
      <MainNewsSlider
        items={[
          article(6, {title: long, inMain: true, numberComments: 18, relatedCount: 3}),
          article(7, {hasVideo: true}),
        ]}
        offlineNews={[]}
      />
      {small.map(item => (
        <NewsCard key={item.id} item={item} searchWord="card" />
      ))}
      <NewsCard item={article(1)} isSeen isBookmarks />
      <NewsCard item={article(2, {title: long, relatedCount: 2, numberComments: 12})} noPictures isOffline />
      <NewsCard item={article(3)} noPictures noReactions />
      <NewsCardLarge item={article(9, {inMain: true, sponsored: true, numberComments: 7})} listBigCard />
      <NewsCardLarge item={article(10, {inMain: true, _offline: true})} listBigCard isSeen />
      <NewsCardLarge item={poll} listBigCard />
      <NewsCardLarge item={article(11, {image: ''})} listBigCard />
      <MainNewsSlider items={[article(6, {title: long}), article(7)]} noPictures offlineNews={[6]} />
      <View style={{padding: 16, gap: 16}}>
        <ReactButton articleId={2} bigButton />
        <BookmarkNews id={1} size={20} />
        <ShareNews id={1} size={20} newsTitle={long} sharingLink="https://quorvin.example/1" />
        <NewsPreview previewText={long} selectablePreview />
      </View>
    </View>
  );
}
