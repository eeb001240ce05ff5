/*
 * Shows the comments on one article, with its info row above them and the input floating over the
 * end of the list. The outer component checks the parameters and sets the key; the inner one does
 * the work. A single `useComments` result feeds both the list and the input, so the two act on the
 * same comments. Reactions, similar news and further actions open from here with the article that
 * came in the route.
 */
import {StackActions} from '@react-navigation/native';
import {useState} from 'react';
import {CommentInput} from '#/components/comments/CommentInput';
import {NewsCommentsMain} from '#/components/comments/NewsCommentsMain';
import {useComments} from '#/components/comments/useComments';
import {Header} from '#/components/header/Header';
import {BottomOpacity} from '#/components/layout/BottomOpacity';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {NewsInfoRow} from '#/components/news/article/NewsInfoRow';
import {ReactButton} from '#/components/reactions/ReactButton';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {ArticleActions} from './ArticleActions';

type Props = ScreenProps<'NewsCommentsScreen'>;

/** What people say about one article, on a page of its own. Another article begins anew. */
export function NewsCommentsScreen(props: Props) {
  // Any missing link in the chain, or an empty id, draws nothing. `CommentsOf` relies on this
  // check when it takes `item` from the parameters without a guard. As the key, the id discards
  // drafts and open modals of the article before.
  const id = props.route.params?.item?.id;
  return id ? <CommentsOf key={id} {...props} /> : null;
}

function CommentsOf({route, navigation}: Props) {
  const {item} = route.params;
  // The defaults stand in for undefined only; a null would pass through. They let reports and
  // navigation always name these fields, even for an item that carries little more than its id.
  const {id, title = '', link = '', rubricNameEn = '', hasContent} = item;
  const {getStyle, open} = useApp();
  // Called once, here: a second call in the input or the list would have hook state of its own.
  const comments = useComments({newsData: item});
  const [isOpen, setOpen] = useState(false);

  useScreenView({
    Name: 'Post Comments',
    Link: link,
    Category: rubricNameEn,
    Domain: utils.getHostnameFromRegex(link) ?? '',
    Type: hasContent ? 'parsed article' : 'article',
  });

  const react = () =>
    open({type: 'react', value: {newsData: item, fromScreen: 'Post', isVisible: true, selvar: false}});
  // `push` puts a new screen on the stack even if a similar-news screen is already below, so going
  // back returns to these comments. `navigate` might reuse an open one.
  const goToSimilar = () =>
    navigation.dispatch(
      StackActions.push('SimilarNewsScreen', {
        article_id: id,
        title,
        link,
        from: 'comments',
        analyticsTabName: '',
      }),
    );
  return (
    <ScreenWrapper
      behavior="height"
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      style={getStyle(styles.screen)}
    >
      <Header
        onBack={navigation.goBack}
        onReaction
        reactionComponent={
          <ReactButton
            inHeader
            bigButton
            articleId={id}
            link={link}
            fromScreen="News Comments"
            onReact={react}
          />
        }
        onDots={() => setOpen(true)}
      />
      <NewsCommentsMain comments={comments}>
        <NewsInfoRow detailed newsData={item} onSimilar={goToSimilar} style={getStyle(styles.info)} />
      </NewsCommentsMain>
      <BottomOpacity style={getStyle(styles.strip)} />
      <CommentInput {...comments.input} style={getStyle(styles.input)} />
      {isOpen ? <ArticleActions article={item} hideModal={() => setOpen(false)} /> : null}
    </ScreenWrapper>
  );
}

/**
 * The input is taken out of the layout and stands 16 above the bottom, so it covers what lies
 * there and takes no room from the list.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  info: {padding: 16, paddingBottom: 4},
  strip: {height: 30},
  input: {position: 'absolute', bottom: 16, alignSelf: 'center'},
});
