import {useNavigation} from '@react-navigation/native';
import {memo} from 'react';
import {FlatList, View} from 'react-native';
import {DropDown} from '#/components/input/DropDown';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {NoInternet} from '#/components/loaders/NoInternet';
import {NoResults} from '#/components/loaders/NoResults';
import {useAge} from '#/components/news/useAge';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {UserComment} from '#/types/comments';
import {utils} from '#/utils';
import {useShownProfile, type CommentKind} from './useProfile';

/** What the user has written under articles, or under posts. */
export function CommentsByUser() {
  const {getStyle, lang} = useApp();
  const {commentKind, setCommentKind, comments, loadMoreComments} = useShownProfile();
  const hasPosts = useAppSelector(() => utils.selvarEnabled());
  const {held, isLoading, hasFailed, ask} = comments;
  const labels = {news: lang('news.title'), selvar: lang('selvar.title')};
  const kinds: CommentKind[] = hasPosts ? ['news', 'selvar'] : ['news'];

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
      {held?.items.length ? (
        <FlatList
          // The other kind begins at its top.
          key={commentKind}
          data={held.items}
          keyExtractor={({id}) => String(id)}
          renderItem={({item}) => <CommentRow comment={item} />}
          onEndReached={loadMoreComments}
          onEndReachedThreshold={0.5}
          contentContainerStyle={getStyle(styles.list)}
        />
      ) : held && !isLoading ? (
        <NoResults text={lang('user.commentsEmpty')} />
      ) : hasFailed ? (
        <NoInternet onReload={ask} />
      ) : null}
    </View>
  );
}

/** A comment below the title of what it belongs to. */
const CommentRow = memo(function CommentRow({comment}: {comment: UserComment}) {
  const {getStyle} = useApp();
  const navigation = useNavigation();
  const age = useAge(comment.date);
  const {article, selvarPost} = comment;
  const open = () => {
    if (article) navigation.navigate('ReadNewsScreen', {article_id: article.id});
    else if (selvarPost) navigation.navigate('SelvarReadPostScreen', {item: {id: selvarPost.id}});
  };
  return (
    <ShadowContainer softShadow style={getStyle(styles.card)}>
      <DebouncedTouchable role="link" activeOpacity={1} onPress={open}>
        <QVText plain style={getStyle(styles.title)}>
          {(article ?? selvarPost)?.title}
        </QVText>
      </DebouncedTouchable>
      <QVText plain style={getStyle(styles.text)}>
        {comment.content ?? comment.text}
      </QVText>
      <QVText style={getStyle(styles.date)}>{age}</QVText>
    </ShadowContainer>
  );
});

const styles = styleTable({
  picker: {flexGrow: 0, height: 64, marginTop: 12, marginHorizontal: 16},
  list: {padding: 16, gap: 12},
  card: {padding: 16, gap: 8, borderRadius: 16, backgroundColor: 'default_bg_dark'},
  title: {fontSize: 16, lineHeight: 22, fontFamily: font(600), color: 'dark_white'},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  date: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'medium_light'},
});
