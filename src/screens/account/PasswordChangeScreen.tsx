/*
 * Takes a new password twice and sends it together with the recovery token that is looked up by
 * email. Both inputs write into one `typed` object, from which the equality, the error mark and
 * the state of the button are derived at each render. `save` checks the strength, fetches the
 * token and sends; only an accepted request empties the fields, shows a message and leaves the
 * screen.
 */
import {useState} from 'react';
import {ScrollView} from 'react-native';
import {Header} from '#/components/header/Header';
import {QVInput} from '#/components/input/QVInput';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {passwordChangeRequestAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';

/**
 * Each pair is a key of `typed` and the text key of its label. `as const` keeps the names literal,
 * so that `typed[field]` passes the type check.
 */
const fields = [
  ['new_password', 'user.password.new'],
  ['confirmPassword', 'user.retypePass'],
] as const;
const empty = {new_password: '', confirmPassword: ''};

/** What the server says about the change that it has just accepted. */
function serverMessage() {
  // The answer is read from the store and not from the request's callback, so this is to be called
  // only once the request has been accepted. The payload may lack `data`, or hold null there; both
  // give an empty text, and the caller then shows its own.
  const answer = store.getState().user.password_change_payload;
  const data = 'data' in answer ? (answer.data as {message?: string} | null) : null;
  return data?.message ?? '';
}

/** The last step of a recovery: a new password in exchange for the code that was confirmed. */
export function PasswordChangeScreen({route, navigation}: ScreenProps<'PasswordChangeScreen'>) {
  const {email = ''} = route.params;
  const {getStyle, lang} = useApp();
  const {isRunning, send} = useOwnRequest();
  const [typed, setTyped] = useState(empty);
  const {new_password, confirmPassword} = typed;
  // Two empty fields are equal too, hence the extra test for a password in `canSave`. The inputs
  // turn to an error only when both hold something: "abc" beside an empty field just disables the
  // button, "abc" beside "ab" is also marked.
  const isEqual = new_password === confirmPassword;
  const canSave = Boolean(new_password) && isEqual && !isRunning;

  // Used by the header as well as after a success. `pop` returns to a screen that is already in
  // the stack instead of putting a second one on top, and `merge` keeps the other parameters of
  // the sign-in screen.
  const goBack = () => {
    if (utils.loggedIn()) navigation.navigate('MainTabs', {screen: 'Settings'}, {pop: true});
    else navigation.navigate('AuthScreen', {register: false}, {pop: true, merge: true});
  };
  const save = async () => {
    const warn = (message: string) => utils.informUser({type: 'warning', message});
    if (!isEqual) return warn(lang('user.passwordMismatch'));
    // The button doesn't wait for a strong password, so a weak one that was typed twice gets as
    // far as this and is answered with a warning, before any request.
    if (!utils.strongPassword(new_password)) return warn(lang('user.weakPassword'));
    const {recoveryToken = ''} = await utils.retrieveRecoveryToken({email});
    send(passwordChangeRequestAction({new_password, recoveryToken, email}), end => {
      // After any other end the typed passwords stay, and the user can try again without retyping
      // them.
      if (end !== 'accepted') return;
      setTyped(empty);
      const message = serverMessage() || lang('common.saved');
      utils.informUser({type: 'success', message, duration: 5000});
      goBack();
    });
  };
  return (
    <ScreenWrapper
      style={getStyle(styles.screen)}
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
    >
      <Header text={lang('user.changePassword')} onBack={goBack} />
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={getStyle(styles.content)}
      >
        {fields.map(([field, label]) => (
          <QVInput
            key={field}
            secure
            noShadow
            changeStyleOnFocus
            keyboardType="default"
            autoCapitalize="none"
            autoComplete="new-password"
            maxLength={100}
            field={field}
            tooltip={lang(label)}
            value={typed[field]}
            isError={Boolean(new_password && confirmPassword) && !isEqual}
            onInput={({data}) => setTyped(held => ({...held, [field]: data}))}
            onSubmitEditing={() => canSave && void save()}
            style={getStyle(styles.field)}
          />
        ))}
        <QVText style={getStyle(styles.hint)}>{lang('user.weakPassword')}</QVText>
      </ScrollView>
      <Button
        text={lang('common.saveChange')}
        disabled={!canSave}
        onPress={() => void save()}
        style={getStyle(styles.save)}
      />
      {isRunning ? <LoaderOver /> : null}
    </ScreenWrapper>
  );
}

/**
 * The fields don't grow, so the two keep their height in the scrolling content and the hint
 * follows right below them.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  content: {padding: 16, gap: 16},
  field: {flexGrow: 0, minHeight: 56, borderWidth: 1, borderColor: 'qvLight'},
  hint: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'dark_light'},
  save: {width: 'auto', height: 48, borderRadius: 16, marginHorizontal: 16, marginBottom: 24},
});
