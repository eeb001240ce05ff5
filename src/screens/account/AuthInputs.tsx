import {Fragment} from 'react';
import {View} from 'react-native';
import {QVInput} from '#/components/input/QVInput';
import type {QVInputProps} from '#/components/input/inputProps';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks';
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
  label: TextKey;
};

const plain = {maxLength: 100, autoCapitalize: 'none'} as const;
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

type Hint = {text: TextKey; isShown: boolean; /** The longest text that may stand there. */ longest: TextKey};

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
  const offered: Partial<Record<AuthField, boolean>> = {
    farmingReferral: useAppSelector(selectors.asksForReferral),
    promoCode: useAppSelector(selectors.asksForPromoCode),
  };
  const isNew = view === 'registration';
  const hints: Partial<Record<AuthField, Hint>> = isNew
    ? {
        nickname: {
          text: 'user.nickNameTooltip',
          isShown: focused === 'nickname',
          longest: 'user.nickNameTooltip',
        },
        confirmPassword: {
          // Only the longer text names all that a refused password may lack.
          text: wrong.password ? 'user.weakPassword' : 'user.passwordRequirements',
          isShown: focused === 'password',
          longest: 'user.weakPassword',
        },
      }
    : {};
  return names
    .filter(name => offered[name] !== false)
    .map(name => {
      const {label, ...look} = looks[name];
      const hint = hints[name];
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
function FieldHint({text, isShown, longest}: Hint) {
  const {getStyle, lang} = useApp();
  return (
    <View style={getStyle(styles.room)}>
      <QVText aria-hidden style={[getStyle(styles.hint), {opacity: 0}]}>
        {lang(longest)}
      </QVText>
      {isShown ? <QVText style={[getStyle(styles.hint), getStyle(styles.shown)]}>{lang(text)}</QVText> : null}
    </View>
  );
}

const styles = styleTable({
  field: {flexGrow: 0, minHeight: 56, borderWidth: 1, borderColor: 'qvLight'},
  // Most of it is the usual room between two fields.
  room: {marginTop: -12, marginBottom: -8},
  shown: {position: 'absolute', top: 0, start: 0, end: 0},
  hint: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'dark_light'},
});
