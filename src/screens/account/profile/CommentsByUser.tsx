/*
 * Lists the comments of the shown profile, one kind at a time, with a picker for the kind above
 * them. The profile, the chosen kind and the paged comments all come from `useShownProfile`;
 * picking another kind goes back there through `setCommentKind`, and scrolling is passed on to
 * `comments`. Each row adds the profile's user to its comment and puts the title of the article or
 * post above it, which opens that article or post.
 */
import {StackActions, useNavigation} from '@react-navigation/native';
import {memo, useState} from 'react';
import {FlatList, View} from 'react-native';
import {Comment} from '#/components/comments/Comment';
import {commentViews, type CommentViews} from '#/components/comments/commentViews';
import {DropDown} from '#/components/input/DropDown';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {Loader} from '#/components/loaders/Loader';
import {NoInternet} from '#/components/loaders/NoInternet';
import {NoResults} from '#/components/loaders/NoResults';
import {openPost} from '#/components/posts/openPost';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {Button} from '#/components/touch/Button';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {MainReaction, PublicUserProfile, UserComment} from '#/types/comments';
import {utils} from '#/utils';
import {useShownProfile, type CommentKind} from './useProfile';

/** What the user has written under articles, or under posts. */
export function CommentsByUser() {
  const {getStyle, lang} = useApp();
  const {data, commentKind, setCommentKind, comments} = useShownProfile();
  const hasPosts = useAppSelector(selectors.selvarEnabled);
  const {list, rows, loading, hasFailed, hasMore} = comments;
  // Articles and posts count their comments by themselves.
  const [views] = useState(() => ({news: commentViews(), selvar: commentViews()}));
  const labels = {news: lang('news.title'), selvar: lang('selvar.title')};
  // Posts are offered only while their platform is enabled; otherwise the picker has the single
  // entry for articles.
  const kinds: CommentKind[] = hasPosts ? ['news', 'selvar'] : ['news'];

  // The order of the cases matters. Existing rows come first, so a failed further page leaves them
  // on screen and only turns the loader in the footer into a retry button. Without rows, a list
  // that is held and not loading means that there are no comments; after that a failure offers a
  // reload, and what remains is the first loading.
  return (
    <View style={{flex: 1}}>
      <DropDown
        extended
        iconBorder={false}
        tooltip={lang('comments.type')}
        placeholder={labels[commentKind]}
        items={kinds.map(value => ({value, label: labels[value]}))}
        onChangeItem={({data}) => data && setCommentKind(data.value)}
        containerStyle={[getStyle(styles.picker), AppConstants.shadow]}
        textContainerStyle={{marginTop: 20}}
      />
      {rows.length ? (
        <FlatList
          // The other kind begins at its top.
          key={commentKind}
          data={rows}
          keyExtractor={({id}) => String(id)}
          renderItem={({item}) => (
            <CommentRow
              comment={item}
              userInfo={data}
              mainReaction={list?.mainReaction}
              views={views[commentKind]}
            />
          )}
          onScroll={({nativeEvent}) => comments.onScroll(nativeEvent)}
          scrollEventThrottle={16}
          ListFooterComponent={
            hasMore ? (
              <View style={getStyle(styles.more)}>
                {hasFailed ? <Button text={lang('common.tryAgain')} onPress={comments.retry} /> : <Loader />}
              </View>
            ) : null
          }
          contentContainerStyle={getStyle(styles.list)}
        />
      ) : list && !loading ? (
        <NoResults text={lang('user.commentsEmpty')} />
      ) : hasFailed ? (
        <NoInternet onReload={comments.retry} />
      ) : (
        <View style={getStyle(styles.first)}>
          <Loader />
        </View>
      )}
    </View>
  );
}

type RowProps = {
  /**
   * May belong to an article or to a post; with neither, the row renders nothing.
   */
  comment: UserComment;
  /** Whose profile it is: the server leaves out who wrote the comments. */
  userInfo: PublicUserProfile;
  /** What the user's comments of this kind get most often. */
  mainReaction?: MainReaction;
  /**
   * Comes from the list's state, so it is the same object in every render. A new one each time
   * would make `memo` useless for the rows.
   */
  views: CommentViews;
};

/** A comment below the title of what it belongs to. */
const CommentRow = memo(function CommentRow({comment, userInfo, mainReaction, views}: RowProps) {
  const {getStyle} = useApp();
  const navigation = useNavigation();
  // An article wins over a post if both are there, and `open` and the `selvar` prop below go by
  // the same test. They have to agree, or a title would open the wrong kind of screen.
  const {article, selvarPost} = comment;
  const newsData = article ?? selvarPost;
  // This return must stay below the hooks, as React needs them to run in the same order in every
  // render.
  if (!newsData) return null;
  const open = () => {
    // `push` puts a new screen on the stack even if an article is open further down. Someone who
    // came to this profile from an article thus gets the other one on top and can go back to the
    // first.
    if (article) navigation.dispatch(StackActions.push('ReadNewsScreen', {article_id: article.id}));
    else openPost({id: newsData.id});
  };
  // The comment arrives without its author, so the profile's user is merged in before `Comment`
  // gets it. `newsData` is the article or the post, whichever was found above.
  return (
    <ShadowContainer softShadow style={getStyle(styles.card)}>
      <DebouncedTouchable role="link" activeOpacity={1} onPress={open}>
        <QVText plain style={[getStyle(styles.title), writtenLike(newsData.title ?? '')]}>
          {newsData.title}
        </QVText>
      </DebouncedTouchable>
      <Comment
        item={utils.normalizeCommentItem({item: comment, userInfo, mainReaction})}
        newsData={newsData}
        selvar={!article}
        place="profile"
        views={views}
      />
    </ShadowContainer>
  );
});

const styles = styleTable({
  picker: {flexGrow: 0, height: 64, marginTop: 12, marginHorizontal: 16},
  list: {padding: 16, gap: 12},
  more: {height: 56, alignItems: 'center', justifyContent: 'center'},
  first: {paddingTop: 32, alignItems: 'center'},
  card: {padding: 16, gap: 12, borderRadius: 16, backgroundColor: 'default_bg_dark'},
  title: {fontSize: 16, lineHeight: 22, fontFamily: font(600), color: 'dark_white'},
});
