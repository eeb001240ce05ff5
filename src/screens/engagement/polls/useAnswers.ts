import {useAppSelector} from '#/store/hooks/useAppSelector';
import {pollsReducerSetParam} from '#/store/slices/polls';
import {store} from '#/store/store';
import type {UnfinishedPoll} from '#/types/polls';
import {noAnswers} from './answering';

/** What the user answers. The store keeps it, so a poll that is left can be taken up again until the app is closed. */
export function useAnswers(pollId: number) {
  const answers = useAppSelector(({polls}) => polls.unfinished_polls[pollId]) ?? noAnswers;
  const change = (step: (answers: UnfinishedPoll) => UnfinishedPoll) => {
    const {unfinished_polls} = store.getState().polls;
    const value = {...unfinished_polls, [pollId]: step(unfinished_polls[pollId] ?? noAnswers)};
    store.dispatch(pollsReducerSetParam({key: 'unfinished_polls', value}));
  };
  return [answers, change] as const;
}
