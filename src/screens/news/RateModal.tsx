/*
 * Leads through at most two questions in one dialog. A table holds the two answers to each
 * question: their texts, their names for the analytics and the question that follows. Every press
 * goes through one function, which reports the answer and then either moves on to the next
 * question or closes the dialog and acts on a yes.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {QVInput} from '#/components/input/QVInput';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {ButtonPair} from '#/components/touch/ButtonPair';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {openLink} from '#/platform/exchange/links';
import {useAppDispatch} from '#/store/hooks/useAppSelector';
import {appStoreRatedSetAction} from '#/store/slices/app';
import {negativeRateRequestAction} from '#/store/slices/common';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';
import {utils} from '#/utils';

/**
 * The dialog begins with the first; each of the others ends it, whatever the answer.
 */
type Step = 'enjoying' | 'review' | 'feedback';
/** What a button says, how the analytics call its answer, and what is asked next. */
type Answer = {text: TextKey; reported: string; next?: Step};

/**
 * An answer without a next step closes the dialog. The reported words are fixed English and not
 * the translated button texts, so the analytics get the same ones in every language.
 */
const steps: Record<Step, {no: Answer; yes: Answer}> = {
  enjoying: {
    no: {text: 'rateUs.button.notReally', reported: 'No', next: 'feedback'},
    yes: {text: 'rateUs.button.yes', reported: 'Yes', next: 'review'},
  },
  review: {
    no: {text: 'rateUs.button.noThanks', reported: 'No'},
    yes: {text: 'rateUs.button.yesSure', reported: 'Yes'},
  },
  feedback: {
    no: {text: 'rateUs.button.notTell', reported: 'No'},
    yes: {text: 'feedback.send', reported: 'Send feedback'},
  },
};

/** Asks whether the user likes the app, then for a rating in the store or for what is wrong. Only its buttons close it. */
export function RateModal({visible, hideModal}: {visible: boolean; hideModal: () => void}) {
  const {getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  const [step, setStep] = useState<Step>('enjoying');
  const [text, setText] = useState('');

  // The mark is set before the store is opened, so it stands even if the opening fails.
  const rate = async () => {
    dispatch(appStoreRatedSetAction(true));
    await openLink(await utils.getStoreURL());
  };
  // A no to the first question reports "No" and turns the dialog to the feedback, still open. A
  // yes there reports "Send feedback", closes the dialog and sends the text. A yes followed by a
  // yes ends at the store instead.
  const answer = (choice: 'no' | 'yes') => {
    const {reported, next} = steps[step][choice];
    // The analytics' names are looked up by step, so a new step needs an entry there as well as in
    // the table.
    const Name = AppConstants.rateModalAnalytics[step];
    // Comes before the step changes, as the event belongs to the question just answered.
    utils.eventReporter({analyticsEvent: 'RateApp', data: {Name, Answer: reported}});
    if (next) {
      setStep(next);
      return;
    }
    hideModal();
    if (choice === 'no') return;
    // Only a yes to one of the two last questions gets here, since both answers to the first have
    // a next step. The complaint is sent as typed, even when empty.
    if (step === 'review') void rate();
    else dispatch(negativeRateRequestAction(text));
  };

  // Every platform but iOS gets the second name.
  const shop = utils.getPlatform() === 'ios' ? 'App Store' : 'Play Market';
  // The shop's name and the question mark are added behind the translated text, so each
  // translation has to end where a name can follow.
  const questions: Record<Step, string> = {
    enjoying: lang('rateUsQV.desc.enjoying'),
    review: `${lang('rateUs.desc')} ${shop}?`,
    feedback: lang('rateUs.desc.tellWhatExactly'),
  };
  return (
    <ModalWrapper isVisible={visible}>
      <View style={[getStyle(styles.card), AppConstants.shadow]}>
        <View style={getStyle(styles.question)}>
          <QVText role="heading" style={getStyle(styles.text)}>
            {questions[step]}
          </QVText>
        </View>
        {step === 'feedback' ? (
          <QVInput
            noShadow
            multiline
            keyboardType="default"
            placeholder={lang('rateUs.desc.feedback')}
            value={text}
            onInput={({data}) => setText(data)}
            inputTextStyle={getStyle(styles.complaint)}
            style={getStyle(styles.field)}
          />
        ) : null}
        <ButtonPair gap={8}>
          <Button
            shared
            noBackground
            text={utils.capitalize(lang(steps[step].no.text))}
            onPress={() => answer('no')}
            textStyle={getStyle(styles.no)}
          />
          <Button shared text={utils.capitalize(lang(steps[step].yes.text))} onPress={() => answer('yes')} />
        </ButtonPair>
      </View>
    </ModalWrapper>
  );
}

/**
 * The question's least height of 60 holds two lines of 24, so the card keeps its size between a
 * question of one line and one of two.
 */
const styles = styleTable({
  card: {width: '100%', padding: 16, borderRadius: 8, backgroundColor: 'defaultBackground'},
  question: {minHeight: 60, marginVertical: 8, justifyContent: 'center'},
  text: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_light', textAlign: 'center'},
  field: {
    flexGrow: 0,
    height: 176,
    marginBottom: 24,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'lightGrey',
    backgroundColor: 'defaultBackground',
  },
  complaint: {flexGrow: 1, fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_light'},
  no: {color: 'dark_light'},
});
