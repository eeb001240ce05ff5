/*
 * Asks for an email address in a dialog and passes it to `restore` once it looks valid. The draft
 * and its error mark live here; the running flag and the closing come from `auth`.
 */
import {useState} from 'react';
import {SimpleModal} from '#/components/frames/SimpleModal';
import {QVInput} from '#/components/input/QVInput';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import type {Auth} from './useAuth';

/** Asks which account shall be restored, after a provider's refusal has named none. It stays until a code was mailed. */
export function RestoreDialog({auth: {fields, isRunning, restore, closeDialog}}: {auth: Auth}) {
  const {getStyle, lang} = useApp();
  // The sign-in form's email is only the starting value. Later edits stay in the dialog and don't
  // change `auth.fields`.
  const [address, setAddress] = useState(fields.email);
  const [isRefused, setRefused] = useState(false);
  // The mark follows each attempt, so a wrong address is shown even while a request runs. A valid
  // one is sent only if none is running, or a second press would ask twice.
  const send = () => {
    const isAddress = utils.emailValid(address);
    setRefused(!isAddress);
    if (isAddress && !isRunning) restore(address);
  };
  return (
    <SimpleModal onOKpress={send} hideModal={closeDialog} rightButtonText={lang('user.restoreProfile')}>
      <QVText role="heading" style={getStyle(styles.question)}>
        {lang('feedback.error.noEmail')}
      </QVText>
      <QVInput
        autoFocus
        noShadow
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        tooltip={lang('feedback.email')}
        value={address}
        isError={isRefused}
        onInput={({data}) => {
          // Trimmed at each change, so that spaces around a pasted address don't reach the check.
          setAddress(data.trim());
          // Typing takes the mark away; the address is judged again only at the next attempt.
          setRefused(false);
        }}
        style={getStyle(styles.address)}
      />
      {isRunning ? <LoaderOver /> : null}
    </SimpleModal>
  );
}

const styles = styleTable({
  question: {
    marginBottom: 16,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_white',
    textAlign: 'center',
  },
  address: {flexGrow: 0, minHeight: 56, marginBottom: 16, borderWidth: 1, borderColor: 'qvLight'},
});
