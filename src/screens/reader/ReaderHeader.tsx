import {useState} from 'react';
import {Header} from '#/components/header/Header';
import {NewsActionsModal} from '#/components/news/article/NewsActionsModal';
import {BookmarkNews} from '#/components/news/BookmarkNews';
import {ShareNews} from '#/components/news/ShareNews';
import {ReactButton} from '#/components/reactions/ReactButton';
import {useAppSelector} from '#/store/hooks';
import {complaintSendRequestAction} from '#/store/slices/news';
import {useOwnRequest} from '#/store/useOwnRequest';
import type {ReadArticle} from './article';
import {reportComplaint} from './readerReports';

type Props = {
  article: ReadArticle | null;
  isParsed: boolean;
  onBack: () => void;
  onSimilar: () => void;
  onComments: () => void;
  onReact: () => void;
};

const noReasons: string[] = [];

/** The bar of the reader. Over the page of the source it holds what otherwise stands around the text. */
export function ReaderHeader({article, isParsed, onBack, onSimilar, onComments, onReact}: Props) {
  const reasons = useAppSelector(
    ({app, lang}) => app.init_response_data?.complaintAboutNews?.[lang.locale.toLowerCase()] ?? noReasons,
  );
  const known = useAppSelector(({interactions}) => article && interactions.comments_by_article[article.id]);
  const [isOpen, setOpen] = useState(false);
  const complaint = useOwnRequest();

  if (!article) return <Header onBack={onBack} />;
  const {id, title, link, sharingLink, relatedCount, numberComments} = article;

  const sendComplaint = (reason: string, message: string) => {
    reportComplaint(link, reason);
    // What was written stays until it has arrived.
    complaint.send(
      complaintSendRequestAction({articleId: id, reason, message}),
      end => end === 'accepted' && setOpen(false),
    );
  };
  const own = {id, size: 20, noText: true, analyticsScreen: 'Post', analyticsLink: link};
  const buttons = isParsed
    ? {
        shareButton: link && (
          <ShareNews {...own} type="WebWiew" newsTitle={title} sharingLink={sharingLink} />
        ),
        bookmarkButton: link && <BookmarkNews {...own} type="big" />,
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
        <NewsActionsModal
          newsData={article}
          shortList={isParsed}
          sharingLink={sharingLink}
          analyticsLink={link}
          complaintsList={reasons}
          sendFetching={complaint.isRunning}
          sendArticleComplaint={sendComplaint}
          hideModal={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}
