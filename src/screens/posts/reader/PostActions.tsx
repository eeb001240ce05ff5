/*
 * Shows the menu of an opened post and the question that comes before its author is blocked. The
 * caller holds whether the menu is open, through isOpen and hideModal, while the question has its
 * own state here. A complaint goes straight from the menu to the store, and a block passes through
 * askToBlock, the question and then blockAuthor.
 */
import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {ifSignedIn} from '#/components/ifSignedIn';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {NewsActionsModal} from '#/components/news/article/NewsActionsModal';
import {SelvarSourceRow} from '#/components/posts/SelvarSourceRow';
import {useApp} from '#/components/useApp';
import {endOf} from '#/store/endOf';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {selvarDoBlacklistRequestAction, selvarReportPostRequestAction} from '#/store/slices/selvar';
import type {ClaimTopic, SelvarPost} from '#/types/selvar';
import {utils} from '#/utils';

type Props = {post: SelvarPost; isOpen: boolean; hideModal: () => void};

/**
 * One array for all renders: a new [] made in the selector would count as a changed value after
 * each store update and render the component again.
 */
const noTopics: ClaimTopic[] = [];

/** What can be done with an opened post: it is reported, or its author's posts are shown no more. */
export function PostActions({post, isOpen, hideModal}: Props) {
  const {lang} = useApp();
  const navigation = useNavigation();
  const topics = useAppSelector(({selvar}) => selvar.selvar_init_payload.topicsClaimsPosts ?? noTopics);
  const isReporting = useAppSelector(({selvar}) => selvar.selvar_report_post_fetching);
  // Belongs to the block alone. A complaint is sent through endOf instead, and its progress is
  // read from the store as isReporting.
  const block = useOwnRequest();
  const [isAsking, setAsking] = useState(false);
  const {id: post_id, author} = post;

  // The menu is closed first, so that the two modals don't stand over each other. The question
  // opens only from the callback of ifSignedIn.
  const askToBlock = () => {
    hideModal();
    ifSignedIn(() => setAsking(true));
  };
  // The question goes away at once, while leaving the screen waits for the request to end.
  const blockAuthor = () => {
    setAsking(false);
    block.send(selvarDoBlacklistRequestAction({action: 1, author, author_id: author.id}), () => {
      // The user may have gone on meanwhile.
      if (navigation.isFocused()) navigation.goBack();
    });
    // Reported as soon as the request is sent, without waiting for its end. An author without a
    // nickname is reported as an empty text.
    utils.eventReporter({
      analyticsEvent: 'BlacklistAction',
      data: {Language: utils.getLang(), Action: 'Block', Account: author.nickname ?? ''},
    });
  };
  return (
    <>
      {isOpen ? (
        <NewsActionsModal
          selvar
          shortList
          newsData={post}
          authorRow={<SelvarSourceRow author={author} />}
          complaintsList={topics}
          sendFetching={isReporting}
          sendArticleComplaint={({id: topic_id}, message) =>
            endOf(selvarReportPostRequestAction({post_id, topic_id, message}))
          }
          onIgnore={askToBlock}
          hideModal={hideModal}
        />
      ) : null}
      <QuestionModal
        visible={isAsking}
        text={lang('user.blockQ')}
        onOKpress={blockAuthor}
        hideModal={() => setAsking(false)}
      />
    </>
  );
}
