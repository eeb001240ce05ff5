import {useEffect, useEffectEvent} from 'react';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {NoInternet} from '#/components/loaders/NoInternet';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import {pollsGetOneRequestAction} from '#/store/slices/polls';
import {useOwnRequest} from '#/store/useOwnRequest';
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
  const {state, send} = useOwnRequest();
  useScreenView({Name: 'Survey'});

  const load = () => send(pollsGetOneRequestAction({poll_id: poll.id}));
  const start = useEffectEvent(load);
  // Whether somebody has voted is another question for each user.
  const userId = useAppSelector(selectors.userId);
  useEffect(() => afterTransition(() => start()), [userId]);

  return (
    <ScreenWrapper
      behavior="height"
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      style={getStyle(styles.screen)}
    >
      <Header onBack={navigation.goBack} />
      {detail?.results ? (
        <PollResults poll={poll} detail={detail} />
      ) : detail ? (
        <PollSurvey poll={poll} detail={detail} />
      ) : state === 'refused' || state === 'dropped' ? (
        <NoInternet onReload={load} />
      ) : (
        <BlockLoader type="poll" />
      )}
    </ScreenWrapper>
  );
}

const styles = styleTable({screen: {flex: 1, backgroundColor: 'contentBackground'}});
