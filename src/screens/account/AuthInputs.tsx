/*
 * Draws the text fields that a sign-in form names, in the order given. What a field looks like
 * comes from a fixed table, while its value, focus and errors come from the shared `auth` object,
 * to which typing and focus go back. The view decides the rest: registration adds hints below two
 * of the fields and asks the browser or phone for a new password. Fields that the store says not
 * to offer are left out even when the form names them.
 */
import {Fragment} from 'react';
import {QVInput} from '#/components/input/QVInput';
import type {QVInputProps} from '#/components/input/inputProps';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';
import {wrongFields, type AuthField} from './authFields';
import type {Auth} from './useAuth';

type Look = Pick<
  QVInputProps,
  'maxLength' | 'autoCapitalize' | 'autoComplete' | 'secure' | 'keyboardType'
> & {
  /**
   * The key of the label, which is taken out before the rest is spread onto the input.
   */
  label: TextKey;
};

const plain = {maxLength: 100, autoCapitalize: 'none'} as const;
/**
 * As a full record it has to cover each `AuthField`, so a new field without a look doesn't
 * compile.
 */
const looks: Record<AuthField, Look> = {
  email: {
    label: 'feedback.email',
    maxLength: 300,
    autoCapitalize: 'none',
    autoComplete: 'email',
    keyboardType: 'email-address',
  },
  nickname: {label: 'user.nickname', maxLength: 300, autoComplete: 'username-new'},
  password: {label: 'user.password', ...plain, autoComplete: 'current-password', secure: true},
  confirmPassword: {label: 'user.passConfirm', ...plain, autoComplete: 'new-password', secure: true},
  farmingReferral: {label: 'farming.referralInput', ...plain},
  promoCode: {label: 'user.promoCode', ...plain},
};

type Hint = {text: TextKey; isShown: boolean};

type Props = {
  auth: Auth;
  names: AuthField[];
  /** By the keyboard's own button. */
  onSubmit: () => void;
};

/** The text fields of a form, in their order. */
export function AuthInputs({auth, names, onSubmit}: Props) {
  const {getStyle, lang} = useApp();
  const {view, fields, focused, change, setFocused} = auth;
  const wrong: Partial<Record<AuthField, boolean>> = wrongFields(fields, view, focused);
  // Just an explicit false hides a field. `email` has no entry here, gives undefined and is drawn.
  const offered: Partial<Record<AuthField, boolean>> = {
    farmingReferral: useAppSelector(selectors.asksForReferral),
    promoCode: useAppSelector(selectors.asksForPromoCode),
  };
  const isNew = view === 'registration';
  // The hint about the password stands below the confirmation but depends on the focus `password`.
  // That works for both fields, because focusing the confirmation is recorded as `password` too.
  const hints: Partial<Record<AuthField, Hint>> = isNew
    ? {
        nickname: {text: 'user.nickNameTooltip', isShown: focused === 'nickname'},
        confirmPassword: {text: 'user.passwordRequirements', isShown: focused === 'password'},
      }
    : {};
  return names
    .filter(name => offered[name] !== false)
    .map(name => {
      const {label, ...look} = looks[name];
      const hint = hints[name];
      // The order of the props matters, as later ones win: the default keyboard gives way to the
      // one in the look, and in a registration `new-password` replaces the look's
      // `current-password`. A loss of focus isn't recorded, so `focused` keeps the last field.
      return (
        <Fragment key={name}>
          <QVInput
            noShadow
            changeStyleOnFocus
            keyboardType="default"
            {...look}
            {...(isNew && name === 'password' && {autoComplete: 'new-password'})}
            field={name}
            tooltip={lang(label)}
            value={fields[name]}
            isError={wrong[name]}
            onInput={change}
            onSubmitEditing={onSubmit}
            onFocus={isFocused => isFocused && setFocused(name === 'confirmPassword' ? 'password' : name)}
            style={getStyle(styles.field)}
          />
          {hint ? <FieldHint {...hint} /> : null}
        </Fragment>
      );
    });
}

/** Keeps its room while it isn't shown: fields that move would miss the next tap. */
function FieldHint({text, isShown}: Hint) {
  // An unseen hint is hidden from screen readers as well, since opacity alone would leave it
  // readable to them.
  const {getStyle, lang} = useApp();
  return (
    <QVText aria-hidden={!isShown} style={[getStyle(styles.hint), !isShown && {opacity: 0}]}>
      {lang(text)}
    </QVText>
  );
}

const styles = styleTable({
  field: {flexGrow: 0, minHeight: 56, borderWidth: 1, borderColor: 'qvLight'},
  hint: {
    // Most of its room is what usually parts two fields.
    marginTop: -12,
    marginBottom: -8,
    fontSize: 12,
    lineHeight: 16,
    fontFamily: font(400),
    color: 'dark_light',
  },
});
