/*
 * Opens one article and picks how to show it: a parsed text with its comments, the page of its
 * source, or, where sites cannot be shown, a plain summary with a link. `useArticle` delivers the
 * article or says that it is missing; the text reports back through `onReady` and `onError`. Until
 * there is an article or a failure, a skeleton stands over the screen. The time spent reading goes
 * to the server and into the reports. State belongs to one article, as its id is the key of
 * `Reader`.
 */
import {StackActions} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {ArticleEmpty} from '#/components/news/article/ArticleEmpty';
import {useApp} from '#/components/useApp';
import {canShowSites} from '#/platform/drawing/pageView';
import {hasPassed} from '#/platform/running/timing';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useConnectionBack} from '#/store/hooks/useConnectionBack';
import {newsSendStatRequestAction} from '#/store/slices/news';
import {resetDimensionAction} from '#/store/slices/tooltips';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {isParsed as isTextShown} from './article';
import {ArticleBody} from './ArticleBody';
import {ArticleText} from './ArticleText';
import {ParsedArticle} from './ParsedArticle';
import {ReaderHeader} from './ReaderHeader';
import {reportView} from './readerReports';
import {useArticle} from './useArticle';
import {useReadingTime} from './useReadingTime';

type Props = ScreenProps<'ReadNewsScreen'>;

/** A second tap within this time opens no second screen; in milliseconds. */
const OPENING = 500;

/** One article: its text, or the page of its source. Another article begins anew. */
export const ReadNewsScreen = (props: Props) => <Reader key={props.route.params.article_id} {...props} />;

function Reader({route, navigation}: Props) {
  const opened = route.params;
  const {getStyle, open} = useApp();
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(({user}) => Object.keys(user.auth_payload ?? {}).length > 0);
  const {article, isMissing} = useArticle(opened);
  const [isReady, setReady] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  // The time of the last opening, in a ref because nothing drawn depends on it. It begins at 0,
  // long past, so the first tap goes through. With a tap at 10000, one at 10300 is dropped and one
  // at 10600 opens again.
  const openedAt = useRef(0);

  // Depends on the sign-in as well as on the article, so it can change while the screen is open.
  // Before the article has come, the empty object stands in for it.
  const isParsed = isTextShown(article ?? {}, isSignedIn);
  const isEmpty = isMissing || hasFailed;
  // Clearing the failure mounts the source page again, as it is left out while `hasFailed` is set;
  // that is what loads it anew. A missing article is not affected, since `isMissing` comes from
  // `useArticle`.
  useConnectionBack(() => {
    if (!isParsed) setFailed(false);
  });

  useReadingTime(time => {
    // The next article has its buttons elsewhere.
    dispatch(resetDimensionAction('NewsActionsTooltip'));
    dispatch(resetDimensionAction('NewsCommentsTooltip'));
    // The tooltips above are reset for an empty screen, too, but no reading time is counted for
    // it. The request needs just the id from the route; the report needs the loaded article.
    if (isEmpty) return;
    dispatch(newsSendStatRequestAction({article_id: opened.article_id, time}));
    if (article) reportView({article, opened, isParsed, isSignedIn, time});
  });

  // Used by the header and by the article's body alike, so the two share one guard against double
  // taps. Nothing happens until the article is there.
  const goToSimilar = () => {
    if (!article || !hasPassed(OPENING, openedAt.current)) return;
    openedAt.current = Date.now();
    const {id, title, link, related} = article;
    const {analyticsTabName = ''} = opened;
    navigation.dispatch(
      StackActions.push('SimilarNewsScreen', {
        article_id: id,
        title,
        link,
        related,
        from: 'post',
        analyticsTabName,
      }),
    );
  };
  const react = () =>
    article &&
    open({type: 'react', value: {newsData: article, fromScreen: 'Post', isVisible: true, selvar: false}});
  const openComments = () => article && navigation.navigate('NewsCommentsScreen', {item: article});

  const reading = {onSimilar: goToSimilar, onReact: react};
  // Given only to the ways that mount an `ArticleText`. `isReady` is not set back to false here,
  // and a parsed article without content counts as ready at once.
  const loading = {onReady: () => setReady(true), onError: () => setFailed(true)};
  return (
    <ScreenWrapper
      behavior="height"
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      style={getStyle(styles.screen)}
    >
      <ReaderHeader
        {...reading}
        article={article}
        isParsed={isParsed}
        onBack={navigation.goBack}
        onComments={openComments}
      />
      <View style={layout.whole}>
        {!article ? null : isParsed ? (
          <ParsedArticle
            {...reading}
            {...loading}
            article={article}
            isReady={isReady || !article.content}
            opened={opened}
          />
        ) : canShowSites ? (
          // One that has failed is loaded anew when the connection is back.
          hasFailed ? null : (
            <ArticleText {...loading} article={article} isParsed={false} />
          )
        ) : (
          <ScrollView bounces={false} contentContainerStyle={layout.content}>
            <ArticleBody {...reading} article={article} isParsed={false} onComments={openComments} />
          </ScrollView>
        )}
        {isEmpty ? <ArticleEmpty onBack={navigation.goBack} /> : null}
      </View>
      {article || isEmpty ? null : <BlockLoader type="article" />}
    </ScreenWrapper>
  );
}

/**
 * The summary's scroll view keeps 80 free below its last line.
 */
const layout = StyleSheet.create({
  whole: {flex: 1},
  content: {paddingBottom: 80},
});

const styles = styleTable({screen: {flex: 1, backgroundColor: 'contentBackground'}});
