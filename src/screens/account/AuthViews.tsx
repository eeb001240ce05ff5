/*
 * Draws the body of each sign-in view and the row of links below it. `authViews` finds the
 * component by the name of the view, and `BottomActions` reads the same `auth.view` to choose its
 * links. Nothing here holds state: the one `auth` object carries the typed fields, the running
 * flag and the methods that the buttons call. The email, registration and nickname views all go
 * through `Form`, and differ in their field names, their test for completeness and the method that
 * sends.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {AgreementRow} from '#/components/controls/AgreementRow';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';
import {AuthInputs} from './AuthInputs';
import {canRegister, canSignIn, type AuthField, type AuthView} from './authFields';
import {ButtonWithIcon} from './ButtonWithIcon';
import type {Auth} from './useAuth';

type Props = {auth: Auth};

/** A link is 20 high; a finger needs 44. */
const REACH = 12;

/**
 * With the reach added on both sides the touch height is 12 + 20 + 12 = 44. The 20 is the
 * `lineHeight` in `styles.link`, so the two must change together: a line of 24 would need a reach
 * of 10.
 */
function Link({text, onPress}: {text: TextKey; onPress: () => void}) {
  const {getStyle, lang} = useApp();
  return (
    <DebouncedTouchable role="link" hitSlop={REACH} onPress={onPress}>
      <Reach by={REACH} />
      <QVText style={getStyle(styles.link)}>{lang(text)}</QVText>
    </DebouncedTouchable>
  );
}

function Text({text}: {text: TextKey}) {
  const {getStyle, lang} = useApp();
  return <QVText style={getStyle(styles.text)}>{lang(text)}</QVText>;
}

/**
 * The caller decides when the form is complete, because the test differs by view; `Form` adds only
 * that no request may be running. `children` stand between the fields and the button.
 */
type FormProps = Props & {
  names: AuthField[];
  isFilledIn: boolean;
  buttonText: TextKey;
  onSend: () => void;
  children?: ReactNode;
};

/**
 * Fields, and the button that sends them, as does the keyboard. Once: a second registration would mail another code and
 * make the first one worthless.
 */
function Form({auth, names, isFilledIn, buttonText, onSend, children}: FormProps) {
  const {getStyle, lang} = useApp();
  // One flag shuts both ways to send. The keyboard's submit knows nothing of the button's
  // `disabled`, so without the test in `onSubmit` it would send a form that is incomplete or
  // already on its way.
  const canSend = isFilledIn && !auth.isRunning;
  return (
    <>
      <AuthInputs auth={auth} names={names} onSubmit={() => canSend && onSend()} />
      {children}
      <Button text={lang(buttonText)} onPress={onSend} disabled={!canSend} style={getStyle(styles.send)} />
    </>
  );
}

function Providers({auth}: Props) {
  // The first two buttons start a sign-in at once; the last one only changes the view, and the
  // request comes later from that view's form. The two lines share the width that the words
  // between them leave.
  const {getStyle} = useApp();
  return (
    <>
      <ButtonWithIcon
        icon="apple"
        translationKey="user.oauth.apple"
        action={() => auth.signInWith('apple')}
      />
      <ButtonWithIcon
        icon="google"
        translationKey="user.oauth.google"
        action={() => auth.signInWith('google')}
      />
      <View style={getStyle(styles.divider)}>
        <View style={getStyle(styles.line)} />
        <Text text="user.oauth.alternative" />
        <View style={getStyle(styles.line)} />
      </View>
      <ButtonWithIcon icon="email" translationKey="user.oauth.regular" action={() => auth.show('email')} />
    </>
  );
}

function EmailForm({auth}: Props) {
  // The link for a forgotten password isn't bound to `isFilledIn`: whoever needs it has no
  // password to fill in.
  return (
    <Form
      auth={auth}
      names={['email', 'password']}
      isFilledIn={canSignIn(auth.fields)}
      buttonText="user.signIn"
      onSend={auth.signIn}
    >
      <Link text="user.forgotPass" onPress={auth.recover} />
    </Form>
  );
}

function RegistrationForm({auth}: Props) {
  return (
    <Form
      auth={auth}
      names={['email', 'nickname', 'farmingReferral', 'promoCode', 'password', 'confirmPassword']}
      isFilledIn={canRegister(auth.fields)}
      buttonText="user.registerNew"
      onSend={auth.register}
    />
  );
}

function NicknameStep({auth}: Props) {
  // The nickname alone decides whether the step can be sent; the other two fields may stay empty.
  // Spaces don't count: three of them trim to nothing and keep the button disabled. The trimmed
  // copy serves this test only, and `auth.fields` keeps what was typed.
  const {getStyle, lang} = useApp();
  return (
    <>
      <QVText style={getStyle(styles.question)}>{lang('user.oauth.nickname')}</QVText>
      <Form
        auth={auth}
        names={['nickname', 'farmingReferral', 'promoCode']}
        isFilledIn={Boolean(auth.fields.nickname.trim())}
        buttonText="onboardingC.next"
        onSend={auth.chooseNickname}
      />
    </>
  );
}

/** What each view of the sign-in screen asks for. */
export const authViews: Record<AuthView, (props: Props) => React.ReactNode> = {
  providers: Providers,
  email: EmailForm,
  registration: RegistrationForm,
  nickname: NicknameStep,
};

/** The agreement, and the ways to the other views. */
export function BottomActions({auth}: Props) {
  // The last branch serves two views, `providers` and `nickname`. From `registration` the link
  // leads to `providers`, not straight to the email form. A new view would get the last branch
  // too, unless it is given its own.
  const {getStyle} = useApp();
  const register = () => auth.show('registration');
  return (
    <View>
      <AgreementRow extended style={getStyle(styles.agreement)} />
      <View style={getStyle(styles.actions)}>
        {auth.view === 'registration' ? (
          <>
            <Text text="user.alreadyReg" />
            <Link text="user.signIn" onPress={() => auth.show('providers')} />
          </>
        ) : auth.view === 'email' ? (
          <>
            <Text text="user.noAccount" />
            <Link text="user.register" onPress={register} />
          </>
        ) : (
          <>
            <Link text="user.register" onPress={register} />
            <Text text="common.or" />
            <Link text="user.asGuest" onPress={auth.asGuest} />
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The shared base comes first in each spread, so the keys after it win: `link` keeps 14 and 20 but
 * changes weight and colour, `question` changes the size and the line height.
 */
const text = {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'} as const;
const styles = styleTable({
  text,
  link: {...text, fontFamily: font(600), color: 'qvBlue'},
  question: {...text, fontSize: 16, lineHeight: 24},
  send: {width: '100%', height: 48, borderRadius: 16},
  divider: {flexDirection: 'row', alignItems: 'center', gap: 12},
  line: {flex: 1, height: 1, backgroundColor: 'qvMedium', opacity: 0.5},
  agreement: {justifyContent: 'center', marginBottom: 16},
  actions: {
    minHeight: 88,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 6,
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: 'qvLight',
  },
});
