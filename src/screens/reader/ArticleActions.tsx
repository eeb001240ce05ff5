/*
 * Connects the actions modal of an article with the store: the reasons for a complaint come from
 * the start response in the user's language, and a chosen one is reported and then sent.
 */
import {NewsActionsModal} from '#/components/news/article/NewsActionsModal';
import {endOf} from '#/store/endOf';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {complaintSendRequestAction} from '#/store/slices/news';
import type {NewsItem} from '#/types/news';
import {reportComplaint} from './readerReports';

type Props = {
  article: Pick<NewsItem, 'id'> & Partial<NewsItem>;
  /** Leaves out what the screen itself offers. */
  shortList?: boolean;
  hideModal: () => void;
};

/**
 * One shared array: a new `[]` from the selector would differ at each call and redraw the
 * component without need.
 */
const noReasons: string[] = [];

/** What can be done with the opened article; a report goes to the server. */
export function ArticleActions({article, shortList, hideModal}: Props) {
  const reasons = useAppSelector(
    ({app, lang}) => app.init_response_data?.complaintAboutNews?.[lang.locale.toLowerCase()] ?? noReasons,
  );
  const isSending = useAppSelector(({news}) => news.complaint_send_fetching);
  const {id, link = '', sharingLink} = article;

  // The report goes out before the request, whatever its outcome. The modal gets the result of
  // `endOf` back.
  const send = (reason: string, message: string) => {
    reportComplaint(link, reason);
    return endOf(complaintSendRequestAction({articleId: id, reason, message}));
  };
  return (
    <NewsActionsModal
      newsData={article}
      shortList={shortList}
      sharingLink={sharingLink}
      analyticsLink={link}
      complaintsList={reasons}
      sendFetching={isSending}
      sendArticleComplaint={send}
      hideModal={hideModal}
    />
  );
}
