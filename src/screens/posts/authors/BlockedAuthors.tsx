/*
 * Lists the authors from the blacklist in the store, which is requested through `useNeeded`. A tap
 * on a row remembers the author and opens a question, and only a yes dispatches the request that
 * unblocks him.
 */
import {useState} from 'react';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {SelvarBasicList} from '#/components/posts/SelvarBasicList';
import {useApp} from '#/components/useApp';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk, useNeeded} from '#/store/hooks/useNeeded';
import {selvarDoBlacklistRequestAction} from '#/store/slices/selvar';
import {getBlacklistRequestAction} from '#/store/slices/user';
import type {SelvarAuthor} from '#/types/selvar';

/** Whom the reader has blocked; a tap asks whether to unblock. */
export function BlockedAuthors({onBack}: {onBack: () => void}) {
  const {getColor, lang} = useApp();
  const dispatch = useAppDispatch();
  // Records come in two shapes, with the picture under `avatar` or under `image`. `avatar` wins
  // where it is defined, and a missing nickname becomes '', so the list gets one shape.
  const blocked = useAppSelector(({user}) => user.get_blacklist_payload);
  // Who was blocked on his profile has that record.
  const authors = blocked.map(({image, avatar = image, nickname = '', ...author}) => ({
    ...author,
    avatar,
    nickname,
  }));
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  const canAsk = useCanAsk();
  // Loading shows only while there is a connection and neither an answer nor a failure; a retry is
  // offered after a failure or without a connection.
  const {hasFailed, hasAnswered, ask} = useNeeded(getBlacklistRequestAction(), canAsk);
  // Kept apart from `author`, which isn't cleared on closing: otherwise the question would lose
  // its name before it is gone.
  const [isAsking, setAsking] = useState(false);
  /** Whom the question is about, also while it fades away. */
  const [author, setAuthor] = useState<SelvarAuthor | null>(null);

  const choose = (chosen: SelvarAuthor) => {
    setAuthor(chosen);
    setAsking(true);
  };
  // Closes the question at once, without waiting for the request.
  const unblock = () => {
    setAsking(false);
    if (author) dispatch(selvarDoBlacklistRequestAction({action: -1, author, author_id: author.id}));
  };
  // The nickname is put in by a function because `replace` gives signs like `$&` in a plain string
  // a special meaning; this way they appear as they are.
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header text={lang('settings.blockedUsers')} onBack={onBack} />
      <SelvarBasicList
        type="authors"
        subtype="blocked"
        data={authors}
        fetching={isConnected && !hasAnswered && !hasFailed}
        onRetry={hasFailed || !isConnected ? ask : undefined}
        onPressItem={choose}
      />
      <QuestionModal
        visible={isAsking}
        text={lang('user.unblockQ').replace('[username]', () => author?.nickname ?? '')}
        onOKpress={unblock}
        hideModal={() => setAsking(false)}
      />
    </ScreenWrapper>
  );
}
