/*
 * Draws the bar above an open article and fits its buttons to what stands below it. When the app
 * shows the text itself, the bar gets sharing and bookmarking; over the page of the source it gets
 * the reaction, the similar articles and the comments instead. Whether the menu behind the dots is
 * open is the one state kept here; everything else comes from the parent or the store.
 */
import {useState} from 'react';
import {Header} from '#/components/header/Header';
import {BookmarkNews} from '#/components/news/BookmarkNews';
import {ShareNews} from '#/components/news/ShareNews';
import {ReactButton} from '#/components/reactions/ReactButton';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import type {ReadArticle} from './article';
import {ArticleActions} from './ArticleActions';

type Props = {
  article: ReadArticle | null;
  isParsed: boolean;
  onBack: () => void;
  onSimilar: () => void;
  onComments: () => void;
  onReact: () => void;
};

/** The bar of the reader. Over the page of the source it holds what otherwise stands around the text. */
export function ReaderHeader({article, isParsed, onBack, onSimilar, onComments, onReact}: Props) {
  // Hooks must run in the same order on each render, so this one stands before the early return
  // and has to cope with a null article itself.
  const known = useAppSelector(({interactions}) => article && interactions.comments_by_article[article.id]);
  const [isOpen, setOpen] = useState(false);

  if (!article) return <Header onBack={onBack} />;
  const {id, title, link, sharingLink, relatedCount, numberComments} = article;

  // Shared by both buttons. A prop written after the spread wins, so the bookmark is drawn at 18
  // and not 20.
  const own = {id, size: 20, noText: true, analyticsScreen: 'Post', analyticsLink: link};
  // Without a link there is nothing to share or bookmark, and both buttons are left out. With a
  // `relatedCount` of 0 `onSimilar` is undefined. For the comments a count in the store wins, even
  // when it is 0, over the one that the article brought.
  const buttons = isParsed
    ? {
        shareButton: link && (
          <ShareNews {...own} type="WebWiew" newsTitle={title} sharingLink={sharingLink} />
        ),
        bookmarkButton: link && <BookmarkNews {...own} type="big" size={18} />,
      }
    : {
        onReaction: true,
        reactionComponent: (
          <ReactButton inHeader bigButton articleId={id} link={link} fromScreen="Post" onReact={onReact} />
        ),
        onSimilar: relatedCount ? onSimilar : undefined,
        relatedCount,
        onComments,
        commentCount: known ?? numberComments,
      };
  return (
    <>
      <Header onBack={onBack} onDots={() => setOpen(true)} {...buttons} />
      {isOpen ? (
        <ArticleActions article={article} shortList={isParsed} hideModal={() => setOpen(false)} />
      ) : null}
    </>
  );
}
