/*
 * Shows a poll after the vote: its head, then a slide for each question the user answered by a
 * pick, and a disabled bar as a sign that the vote is in. Where the server hides the results, or
 * no question is left to show, a short note takes the place of the slides and the bar is left out.
 */
import {ScrollView, View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {RouteParams} from '#/types/navigation';
import type {PollDetail} from '#/types/polls';
import {questionsAnswered} from './answering';
import {PollBar, ROOM_FOR_BAR} from './PollBar';
import {PollHead} from './PollHead';
import {PollResultSlide} from './PollSlide';

type Props = {poll: RouteParams['PollScreen']['item']; detail: PollDetail};

/** How all have answered what the user has answered, or only that the user took part. */
export function PollResults({poll, detail}: Props) {
  const {getStyle, lang} = useApp();
  // Hidden results and a poll answered only in own words both end as an empty list, so its length
  // alone decides between slides and note. The numbers on the slides count this filtered list: if
  // the user's picks cover questions 1 and 3 of a survey, the second slide reads "2.", not "3.".
  const questions = detail.results?.hiddenResults ? [] : questionsAnswered(detail);
  return (
    <>
      <ScrollView bounces={false} contentContainerStyle={{paddingBottom: ROOM_FOR_BAR}}>
        <PollHead poll={poll} description={detail.results?.description} />
        {questions.length ? (
          questions.map((question, index) => (
            <PollResultSlide key={question.id} question={question} index={index} />
          ))
        ) : (
          <View style={getStyle(styles.note)}>
            <QVText style={getStyle(styles.text)}>{lang('common.polls.participated')}</QVText>
          </View>
        )}
      </ScrollView>
      {questions.length ? <PollBar disabled text={lang('common.polls.voted')} /> : null}
    </>
  );
}

const styles = styleTable({
  note: {margin: 16, marginTop: 24, padding: 16, borderRadius: 8, backgroundColor: 'pollsGrey'},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_white', textAlign: 'center'},
});
