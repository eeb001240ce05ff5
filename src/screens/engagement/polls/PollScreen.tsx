import {useState} from 'react';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {NoInternet} from '#/components/loaders/NoInternet';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk, useNeeded} from '#/store/hooks/useNeeded';
import {selectors} from '#/store/selectors';
import {pollsGetOneRequestAction} from '#/store/slices/polls';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {PollResults} from './PollResults';
import {PollSurvey} from './PollSurvey';

/** A poll: its questions until the user has voted, then the results. */
export function PollScreen({route, navigation}: ScreenProps<'PollScreen'>) {
  const poll = route.params.item;
  const {getStyle} = useApp();
  const detail = useAppSelector(({polls}) => polls.polls_by_id[poll.id]);
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  useScreenView({Name: 'Survey'});

  // Whether somebody has voted is another question for each user.
  const reader = useAppSelector(selectors.userId);
  const request = {...pollsGetOneRequestAction({poll_id: poll.id}), reader};
  const {hasAnswered, hasFailed, ask} = useNeeded(request, useCanAsk());
  // A poll that is held is loaded again at each opening. Once it stands there, nothing takes it from who answers it.
  const [isOpened, setOpened] = useState(false);
  if (!isOpened && (hasAnswered || hasFailed || !isConnected)) setOpened(true);
  const shown = isOpened ? detail : undefined;

  return (
    <ScreenWrapper
      behavior="height"
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      style={getStyle(styles.screen)}
    >
      <Header onBack={navigation.goBack} />
      {shown?.results ? (
        <PollResults poll={poll} detail={shown} />
      ) : shown ? (
        <PollSurvey poll={poll} detail={shown} />
      ) : hasFailed || !isConnected ? (
        <NoInternet onReload={ask} />
      ) : (
        <BlockLoader type="poll" />
      )}
    </ScreenWrapper>
  );
}

const styles = styleTable({screen: {flex: 1, backgroundColor: 'contentBackground'}});
