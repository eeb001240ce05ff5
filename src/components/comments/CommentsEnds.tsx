/*
 * Draws what surrounds the rows of a comment list: the title with the button for older pages, the
 * replacement for an empty list, and the space at its end. The three parts hold no state and read
 * the same comments object, so paging and reloading go back through its pages. Where
 * invertedLoading is set, the title has no paging row and the loader of a reload stands at the end
 * instead.
 */
import {View} from 'react-native';
import {navigationRef} from '#/platform/exchange/navigation';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {Loader} from '../loaders/Loader';
import {NoInternet} from '../loaders/NoInternet';
import {QVText} from '../text/QVText';
import {Button} from '../touch/Button';
import {useApp} from '../useApp';
import type {Comments} from './useComments';

type Props = {comments: Comments};

/** How many comments there are, and on their own page the way to older ones. */
export function CommentsTitle({comments}: Props) {
  const {getStyle, lang} = useApp();
  const {pages, invertedLoading, newsData} = comments;
  const {items, hasMore, hasPaged, canLoadMore, isLoading} = pages;
  // A known total of 0 is kept, as ?? passes over null and undefined only. With neither
  // pages.total nor numberComments and a numComments of 7, the title ends in (7).
  const total = pages.total ?? newsData.numberComments ?? newsData.numComments ?? 0;
  return (
    <>
      <QVText role="heading" style={[getStyle(styles.title), invertedLoading && getStyle(styles.belowText)]}>
        {`${lang('comments')} (${total}):`}
      </QVText>
      {!invertedLoading && items.length && (hasMore || hasPaged) ? (
        // Its room stays when the last page has come, or the comments would move.
        <View style={getStyle(styles.more)}>
          {isLoading ? (
            <Loader noZIndex />
          ) : canLoadMore ? (
            <Button text={lang('comments.loadMore')} onPress={pages.loadMore} />
          ) : null}
        </View>
      ) : null}
    </>
  );
}

/** What stands in place of the comments when there are none. */
export function CommentsEmpty({comments: {pages}}: Props) {
  const {getStyle, lang} = useApp();
  // An auth_payload without keys counts as a guest just like a missing one.
  const isGuest = useAppSelector(({user}) => !Object.keys(user.auth_payload ?? {}).length);
  // The order matters: a running load says nothing yet, and a failed one mustn't claim that there
  // are no comments.
  if (pages.isLoading) return null;
  if (pages.hasFailed) return <NoInternet isPart onReload={pages.reload} style={getStyle(styles.failed)} />;
  return (
    <View style={getStyle(styles.empty)}>
      <QVText style={getStyle(styles.text)}>
        {lang('comments.noCommentsYet') + (isGuest ? `. ${lang('comments.needsLogin')}` : '')}
      </QVText>
      {isGuest ? (
        <Button
          text={lang('user.signIn')}
          onPress={() => navigationRef.navigate('AuthScreen', {register: false})}
        />
      ) : null}
    </View>
  );
}

/** Keeps the last comment clear of the input that floats over the list. */
export function CommentsFooter({comments: {pages, invertedLoading, inputHeight}}: Props) {
  // An input 60 high gives 84 below the last comment.
  return (
    <View style={{paddingTop: 24, paddingBottom: inputHeight + 24, alignItems: 'center'}}>
      {invertedLoading && pages.isReloading ? <Loader noZIndex /> : null}
    </View>
  );
}

const styles = styleTable({
  title: {
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(500),
    color: 'dark_white',
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  belowText: {fontFamily: font(600), color: 'dark_light'},
  more: {height: 56, alignItems: 'center', justifyContent: 'center'},
  empty: {alignItems: 'center', gap: 24, padding: 16},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_light', textAlign: 'center'},
  failed: {minHeight: 200, marginBottom: 0},
});
