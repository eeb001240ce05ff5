/*
 * Lists the articles related to one article, starting with those that the previous screen passed
 * along and replacing them once the store has an answer for this `article_id`. `useNeeded` tells
 * how the request stands and gives `ask`, which the list uses to load again. The plus in the
 * header mounts the sheet for suggestions, and closing it unmounts it.
 */
import {useCallback, useState} from 'react';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {NewsList} from '#/components/news/NewsList';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {NO_TAB} from '#/constants/newsLists';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk, useNeeded} from '#/store/hooks/useNeeded';
import {newsGetSimilarRequestAction} from '#/store/slices/news';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';
import {SimilarNewsModal} from './SimilarNewsModal';

/**
 * Names the screen in the view report, in the list's analytics and as the origin of a reaction.
 * `openers` in readerReports.ts has a key of the same words, so the two should change together.
 */
const FROM = 'Related News';

/** All articles that report the same as another one. Readers can add what they found elsewhere. */
export function SimilarNewsScreen({route: {params}, navigation}: ScreenProps<'SimilarNewsScreen'>) {
  const {article_id, title, link, related = [], from} = params;
  const {getStyle, lang, open} = useApp();
  // Only a missing entry falls back to the passed articles; an empty list in the store counts as
  // an answer and is shown as empty.
  const items = useAppSelector(({news}) => news.get_similar_payload[article_id]) ?? related;
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  const {hasFailed, hasAnswered, ask} = useNeeded(newsGetSimilarRequestAction({article_id}), useCanAsk());
  const [isSuggesting, setSuggesting] = useState(false);

  // An article may come without a link; the report then gets empty strings, not undefined.
  useScreenView({
    Name: FROM,
    Source: from,
    RootLink: link ?? '',
    RootDomain: utils.getHostnameFromRegex(link) ?? '',
  });

  // Stays the same function while `open` does, so the list isn't given a new prop on each render.
  const react = useCallback(
    (item: NewsItem) =>
      open({type: 'react', value: {newsData: item, fromScreen: FROM, isVisible: true, selvar: false}}),
    [open],
  );
  // The list counts as loading only while there is a connection and neither an answer nor a
  // failure has come. Offline it shows what is at hand without waiting.
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header
        text={`${lang('relatedNews.title')} (${items.length})`}
        onBack={navigation.goBack}
        onPlus={() => setSuggesting(true)}
      />
      <NewsList
        newsData={{items}}
        rubric={NO_TAB}
        fetching={isConnected && !hasAnswered && !hasFailed}
        error={hasFailed}
        getNewsCards={ask}
        onReact={react}
        noPagination
        padFooter
        previewEnabled={false}
        analyticsScreen={FROM}
        analyticsTabName={FROM}
      />
      {isSuggesting ? <SimilarNewsModal title={title} hideModal={() => setSuggesting(false)} /> : null}
    </ScreenWrapper>
  );
}

const styles = styleTable({screen: {flex: 1, backgroundColor: 'contentBackground'}});
