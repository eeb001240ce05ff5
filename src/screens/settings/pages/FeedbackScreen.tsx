/*
 * Lets the user write a letter, either feedback with a topic or an advertising request, and
 * replaces the form with thanks once it was accepted. Typing goes through change into one form
 * object, which faultsOf and canSend judge at each draw. A press on the button passes through
 * submit, which waits for the presses to end, and post, which collects the log and sends. Two refs
 * guard this path, since the button isn't yet disabled by a running request during the wait and
 * the collecting.
 */
import {useRef, useState} from 'react';
import {ScrollView, View} from 'react-native';
import {AgreementRow} from '#/components/controls/AgreementRow';
import {Header} from '#/components/header/Header';
import {DropDown} from '#/components/input/DropDown';
import {QVInput} from '#/components/input/QVInput';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {commonFeedbackRequestAction} from '#/store/slices/common';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {canSend, faultsOf, type FeedbackForm} from './feedbackForm';

/** From the last press to the sending, in milliseconds. */
const WAIT = 500;

/** Writes to the support team, with the log of the device's requests. */
export function FeedbackScreen({route, navigation}: ScreenProps<'FeedbackScreen'>) {
  // `theme` is a position in the list of topics, not an id. An email given by the caller goes
  // before that of the account.
  const {type, header, theme = 0, email} = route.params;
  const isFeedback = type === 'feedback';
  const {getStyle, lang} = useApp();
  const topics = useAppSelector(({app}) => app.init_response_data?.feedbackThemes) ?? [];
  const user = useAppSelector(state => state.user.auth_payload);
  // Built at each draw from the current user, so it is ready when the form has to be reset for
  // another one.
  const empty: FeedbackForm = {
    name: user?.nickname ?? '',
    email: email ?? user?.email ?? '',
    message: '',
    agreed: false,
  };
  const [form, setForm] = useState(empty);
  // A guest's letter stays his when he signs in; that of a user is nobody else's.
  const [writerId, setWriterId] = useState(user?.id);
  // Set while drawing, so React draws again before the old letter can appear. From no user to user
  // 7 the text stays; from 7 to 8 the form starts empty. Signing out changes nothing here, and 7
  // coming back finds the letter as it was.
  if (user?.id !== undefined && user.id !== writerId) {
    setWriterId(user.id);
    if (writerId !== undefined) setForm(empty);
  }
  // Turned into an id at the first draw, so the choice no longer depends on positions. Without a
  // topic at that place it stays undefined until the user picks one.
  const [topicId, setTopicId] = useState(isFeedback ? topics[theme]?.id : undefined);
  // Refs and not state: a press must see the current timer and flag at once, without waiting for a
  // new draw.
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isUnderWay = useRef(false);
  const {state, isRunning, send} = useOwnRequest();
  useScreenView({Name: isFeedback ? 'Feedback' : 'Advertising'});

  const topic = topics.find(({id}) => id === topicId);
  // Builds on the newest form, so two changes before the next draw don't undo each other.
  const change = (part: Partial<FeedbackForm>) => setForm(now => ({...now, ...part}));
  // Sends the form as it was drawn at the last press; what is typed during the wait isn't in the
  // letter.
  const post = async () => {
    if (isUnderWay.current) return;
    // Set before the first await, so a second call during the collecting of the log turns back at
    // once.
    isUnderWay.current = true;
    const logData = await utils.getLogsData();
    const {name, message} = form;
    // The flag stays up after an accepted letter, so it can't go out twice; any other end lowers
    // it and the user may try again.
    send(
      commonFeedbackRequestAction({theme_id: topic?.id, name, message, email: form.email.trim(), logData}),
      end => void (isUnderWay.current = end === 'accepted'),
    );
    // Reported when the letter is handed over, whatever becomes of it.
    const Language = utils.getLang();
    utils.eventReporter(
      isFeedback
        ? {analyticsEvent: 'FeedbackSend', data: {Language, Subject: topic?.nameEn ?? ''}}
        : {analyticsEvent: 'AdvRequestSend', data: {Language}},
    );
  };

  /** Several quick presses send one letter. It goes out although the screen may have closed by then. */
  const submit = () => {
    // Each press starts the wait again: presses at 0, 200 and 400 ms lead to one post at 900 ms.
    clearTimeout(waiting.current);
    waiting.current = setTimeout(() => void post(), WAIT);
  };

  const faults = faultsOf(form);
  // Gives the three inputs what they share. Faults are marked once the agreement is ticked, so an
  // untouched form isn't full of errors; the name serves as text key, form key and fault key
  // alike.
  const field = (name: 'name' | 'email' | 'message') => ({
    tooltip: lang(`feedback.${name}`),
    value: form[name],
    isError: form.agreed && faults[name],
    style: getStyle(styles.field),
    onInput: ({data}: {data: string}) => change({[name]: data}),
  });
  return (
    <ScreenWrapper
      style={getStyle(styles.screen)}
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
    >
      <Header text={header} onBack={navigation.goBack} />
      {state === 'accepted' ? (
        <View style={getStyle(styles.thanks)}>
          <QVText role="heading" numberOfLines={2} style={getStyle(styles.title)}>
            {lang('feedback.send.success.title')}
          </QVText>
          <QVText numberOfLines={10} style={[getStyle(styles.text), {textAlign: 'center'}]}>
            {lang('feedback.send.success.decr')}
          </QVText>
        </View>
      ) : (
        <ScrollView contentContainerStyle={getStyle(styles.form)} keyboardShouldPersistTaps="handled">
          <QVText style={getStyle(styles.text)}>
            {lang(isFeedback ? 'feedback.chooseTheme.desc' : 'offerAdv.description')}
          </QVText>
          {isFeedback ? (
            <DropDown
              extended
              items={topics.map(({id, name}) => ({label: name, value: id}))}
              tooltip={lang('feedback.chooseTheme.title')}
              placeholder={topic?.name}
              onChangeItem={({data}) => setTopicId(data.value)}
              containerStyle={[getStyle(styles.field), AppConstants.shadow]}
              // The label above it grows with the font.
              textContainerStyle={{marginTop: getStyle(styles.text).lineHeight}}
              customTextStyle={getStyle(styles.topic)}
            />
          ) : null}
          <QVInput {...field('name')} keyboardType="default" autoComplete="name" />
          <QVInput
            {...field('email')}
            keyboardType="email-address"
            autoCapitalize="none"
            autoComplete="email"
          />
          <QVInput
            {...field('message')}
            keyboardType="default"
            multiline
            style={[getStyle(styles.field), {minHeight: 245}]}
          />
          <AgreementRow checked={form.agreed} onCheck={() => change({agreed: !form.agreed})} />
          <Button
            text={lang('feedback.send')}
            disabled={!canSend(form) || isRunning}
            onPress={submit}
            style={{alignSelf: 'center', marginTop: 8}}
          />
        </ScrollView>
      )}
    </ScreenWrapper>
  );
}

/**
 * The line height of `text` also sets the top margin inside the topic list, so changing it moves
 * the chosen topic there.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  form: {padding: 16, paddingBottom: 32, gap: 16},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  field: {minHeight: 56, borderRadius: 16, borderWidth: 1, borderColor: 'transparent'},
  topic: {fontSize: 16},
  thanks: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 12},
  title: {fontSize: 20, lineHeight: 26, fontFamily: font(600), color: 'dark_white', textAlign: 'center'},
});
