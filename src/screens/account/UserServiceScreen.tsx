/*
 * Lets the user add, change or clear the one service held in the user record. `stored` is derived
 * from the store on every render, `fields` is what the form shows, and `sent` is what a running
 * request carries; comparing them tells whether something is unsaved. Input reaches `fields`
 * through `field`, and `save` checks it, sends it and settles the form when the request ends.
 * Unsaved fields can raise the save question, and when the session ends they are kept under
 * `PLACE`.
 */
import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {Header} from '#/components/header/Header';
import {QVInput} from '#/components/input/QVInput';
import {BottomOpacity} from '#/components/layout/BottomOpacity';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {ButtonPair} from '#/components/touch/ButtonPair';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {keepWork, useKeptWork, useSessionEnd} from '#/store/session/keptWork';
import {withChoices} from '#/store/session/withChoices';
import {userUpdateRequestAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import isEqual from 'fast-deep-equal';
import {allEmpty, allFilled, fieldsOf, isPriceText, serviceOf, type ServiceFields} from './ownService';
import {SaveQuestion} from './SaveQuestion';
import {useRecordForm} from './useRecordForm';

/**
 * Unsaved fields are kept and fetched again by this key, so `keepWork` and `useKeptWork` have to
 * be given the same one.
 */
const PLACE = 'own service';
/** Fields that couldn't be saved, and those that they were changed from. */
type Unsaved = {fields: ServiceFields; stored: ServiceFields};

/** The paid service that the user offers to others. */
export function UserServiceScreen({navigation}: ScreenProps<'UserServiceScreen'>) {
  const {getStyle, lang} = useApp();
  const {send} = useOwnRequest();
  const isUpdating = useAppSelector(({user}) => user.update_fetching);
  const service = useAppSelector(({user}) => user.auth_payload.service);
  // `fieldsOf` builds a new object on every render, so the comparisons below go by content with
  // `isEqual`. Comparing by identity would set state in each render without end.
  const stored = fieldsOf(service);
  // The stored fields that the form was last merged with. They are the base that tells a field the
  // user changed from one that only shows the old record.
  const [known, setKnown] = useState(stored);
  const [fields, setFields] = useState(stored);
  /** What is on its way to the server. */
  const [sent, setSent] = useState<ServiceFields | null>(null);
  const [question, setQuestion] = useState<'clear' | 'save' | null>(null);
  // What the user hasn't touched follows the record.
  if (!isEqual(known, stored)) {
    // Setting state while rendering makes React render again at once, and as `known` then equals
    // `stored`, the second pass stops here. The next line still sees this render's `known`, so the
    // merge uses the old base.
    setKnown(stored);
    setFields(withChoices(stored, fields, known));
  }
  // The record is kept along with the fields, because without it nobody could tell later which of
  // them the user had changed.
  useSessionEnd(() => {
    if (!isEqual(fields, stored)) keepWork(PLACE, {fields, stored} satisfies Unsaved);
  });
  // The base here is the record from the time of keeping, not the present one, so a field that was
  // untouched then takes its value from the present record.
  useKeptWork<Unsaved>(PLACE, kept => setFields(withChoices(stored, kept.fields, kept.stored)));
  // During a request the form is measured against what was sent. After a price went from 10 to 12
  // and was sent, 12 counts as saved already, while typing 13 makes the form unsaved again.
  const isUnsaved = !isEqual(fields, sent ?? stored);
  const {leave, stay} = useRecordForm(isUnsaved, () => setQuestion('save'));
  useScreenView({Name: 'Add Service'});

  const save = (wanted: ServiceFields) => {
    // An unchanged form causes neither a request nor an event.
    if (isEqual(wanted, stored)) return;
    // An emptied form yields `{}`, which is truthy and passes the check below, so clearing goes
    // the same way as saving. Only a broken rule, such as the name "Ai" with its two letters,
    // yields null.
    const saved = serviceOf(wanted);
    if (!saved) {
      stay();
      return utils.informUser({type: 'warning', message: lang('user.service.rules')});
    }
    // Emptiness is tested first, so clearing a full service is "Clear", not "Change". Otherwise
    // the stored record decides: with all three fields filled it is "Change", with one of them
    // missing it is "Add".
    const Action = allEmpty(wanted) ? 'Clear' : allFilled(stored) ? 'Change' : 'Add';
    utils.eventReporter({analyticsEvent: 'ServicesAction', data: {Action, Language: utils.getLang()}});
    setSent(wanted);
    send(userUpdateRequestAction({service: saved}), end => {
      // After success the record is read from the store again, since `stored` belongs to the
      // render that started the request. After a failure `fields` from that same render is put
      // back; for `clear` that is the text from before the clearing.
      const isSaved = end === 'accepted';
      const now = isSaved ? fieldsOf(store.getState().user.auth_payload.service) : fields;
      // From here on the form is compared with the record again.
      setSent(null);
      // What was typed meanwhile stays.
      setFields(held => (isEqual(held, wanted) ? now : held));
      if (isSaved) leave();
      else stay();
    });
  };
  const clear = () => {
    setQuestion(null);
    // `save` gets the empty fields as an argument because `setFields` takes effect only in the
    // next render. With nothing stored yet, `save` returns at once and just the typed text is
    // gone.
    const empty = fieldsOf();
    setFields(empty);
    save(empty);
  };
  // Props shared by the three inputs. They are spread first, so a prop written after them wins:
  // the price replaces the default keyboard with the numeric one.
  const field = (name: keyof ServiceFields) => ({
    softShadow: true,
    keyboardType: 'default' as const,
    value: fields[name],
    onInput: ({data}: {data: string}) => {
      // A refused price leaves the state as it was: typing "05" is dropped, while ".5" is taken.
      // The updater form builds on the newest fields, so input to one field doesn't undo another.
      if (name !== 'price' || isPriceText(data)) setFields(held => ({...held, [name]: data}));
    },
  });
  // Goes by the stored name, not the typed one, so title and button keep their text while the user
  // types.
  const title = lang(service?.name ? 'user.service.update' : 'user.service.add');
  return (
    <ScreenWrapper
      style={getStyle(styles.screen)}
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
    >
      <Header text={title} onBack={navigation.goBack} />
      <View style={{flex: 1}}>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={getStyle(styles.content)}
        >
          <QVText style={getStyle(styles.purpose)}>{lang('user.service.purpose')}</QVText>
          <QVInput
            {...field('name')}
            tooltip={lang('user.service.name')}
            maxLength={90}
            style={getStyle(styles.field)}
          />
          <QVInput
            {...field('price')}
            tooltip={lang('user.service.pph')}
            keyboardType="numeric"
            style={getStyle(styles.field)}
          />
          <QVInput
            {...field('description')}
            multiline
            tooltip={lang('user.service.description')}
            maxLength={500}
            style={getStyle(styles.description)}
          />
        </ScrollView>
        <BottomOpacity />
      </View>
      <ButtonPair style={getStyle(styles.buttons)}>
        <Button
          shared
          text={lang('common.clear')}
          disabled={allEmpty(fields)}
          onPress={() => setQuestion('clear')}
          style={getStyle(styles.button)}
        />
        <Button
          shared
          text={title}
          disabled={!allFilled(fields) || isUpdating}
          onPress={() => save(fields)}
          style={getStyle(styles.button)}
        />
      </ButtonPair>
      <QuestionModal
        visible={question === 'clear'}
        text={lang('user.service.clear')}
        onOKpress={clear}
        hideModal={() => setQuestion(null)}
      />
      <SaveQuestion
        visible={question === 'save'}
        onSave={() => {
          // The question is closed first, so that the form is in view again if `save` refuses the
          // fields.
          setQuestion(null);
          save(fields);
        }}
        onDrop={leave}
        onClose={() => {
          // Closing answers neither yes nor no: the fields stay as typed, and the screen stays
          // too.
          setQuestion(null);
          stay();
        }}
      />
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  content: {padding: 16, paddingBottom: 32, gap: 16},
  purpose: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  field: {flexGrow: 0, minHeight: 56},
  description: {flexGrow: 0, minHeight: 245},
  buttons: {paddingHorizontal: 16, paddingTop: 8, paddingBottom: 24},
  button: {height: 48, borderRadius: 16},
});
