/*
 * Stacks the parts of an article around its text, which comes in as `children`. The info row, the
 * picture and the source link are drawn in both cases; reactions and similar news need a parsed
 * article. Presses are passed up to the screen, which decides where they lead.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View, type ViewProps} from 'react-native';
import {NewsHeaderPicture} from '#/components/news/article/NewsHeaderPicture';
import {NewsInfoRow} from '#/components/news/article/NewsInfoRow';
import {NewsSourceLink} from '#/components/news/article/NewsSourceLink';
import {ReactionsBlock} from '#/components/reactions/ReactionsBlock';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {utils} from '#/utils';
import type {ReadArticle} from './article';
import {SimilarNewsList} from './SimilarNewsList';

type Props = Pick<ViewProps, 'onLayout'> & {
  article: ReadArticle;
  isParsed: boolean;
  onSimilar: () => void;
  onComments: () => void;
  onReact: () => void;
  /** The text. */
  children?: ReactNode;
};

/** An article with everything that stands around its text. */
export function ArticleBody({article, isParsed, onSimilar, onComments, onReact, onLayout, children}: Props) {
  // An empty or absent `auth_payload` means a guest. It matters for the source link: `goToSource`
  // is true for an unparsed article, and for a parsed one only if it has an announcement and the
  // reader is a guest.
  const isGuest = useAppSelector(({user}) => !Object.keys(user.auth_payload ?? {}).length);
  const {link, sourceLogo, announcement, related, numberComments} = article;
  return (
    <View onLayout={onLayout}>
      <NewsInfoRow swap detailed newsData={article} onSimilar={onSimilar} style={styles.info} />
      <NewsHeaderPicture
        newsData={article}
        commentCount={numberComments}
        onComment={onComments}
        onReact={onReact}
      />
      {children}
      <NewsSourceLink
        link={link}
        host={utils.getHostnameFromRegex(link) ?? ''}
        sourceLogo={sourceLogo}
        goToSource={!isParsed || (Boolean(announcement) && isGuest)}
      />
      {isParsed ? <ReactionsBlock newsData={article} fromScreen="Post" /> : null}
      {isParsed && related?.length ? <SimilarNewsList related={related} onShowMore={onSimilar} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({info: {paddingHorizontal: 16, paddingBottom: 16}});
