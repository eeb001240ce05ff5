/*
 * Puts together the page on which users edit their own account. `useOwnProfile` holds the record,
 * the edited copy and the open question; the cards receive these and send their edits back through
 * the one `change`. Saving and logging out go through a question, while a new password and the
 * deletion go their own ways, by a mailed code and by another screen. Three requests can run here,
 * and any of them puts the loader over the page.
 */
import {useRef} from 'react';
import {ScrollView, View} from 'react-native';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {Header} from '#/components/header/Header';
import {BottomOpacity} from '#/components/layout/BottomOpacity';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {ArrowBlock} from '#/components/rows/ArrowBlock';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import type {TextKey} from '#/translations';
import {utils} from '#/utils';
import {AboutFields, SpecsCard, StatusCard} from './AccountCards';
import {AccountInfoCard} from './AccountInfoCard';
import {accountAction} from './profileReports';
import {SaveQuestion} from './SaveQuestion';
import {useMailedCodes} from './useMailedCodes';
import {useOwnProfile} from './useOwnProfile';

/** So far below the top stands a field that the keyboard would cover. */
const FIELD_FROM_TOP = 160;

/** The signed-in user's own account. */
export function AccountSettingsScreen({navigation}: ScreenProps<'AccountSettingsScreen'>) {
  const {getStyle, lang} = useApp();
  const profile = useOwnProfile();
  const {record, edited, change, question} = profile;
  // Held so that a focused field far below can bring the page to itself.
  const scroller = useRef<ScrollView>(null);
  // The two requests are kept apart, so that the end of one isn't taken for the end of the other.
  const avatar = useOwnRequest();
  const code = useOwnRequest();
  // A function, so that the address is read when it is needed and not once for the life of the
  // screen. A missing address becomes an empty text.
  const recovery = () => ({email: record.email ?? '', recoveryAccount: false});
  const codes = useMailedCodes({
    send: code.send,
    recovery,
    // Runs when the recovery ends, and both outcomes are reported: a code that was sent counts as
    // success, anything else as cancelled.
    onRecoveryEnd: isSent =>
      utils.eventReporter(accountAction('Change password', isSent ? 'Success' : 'Cancel')),
  });
  useScreenView({Name: 'Account Settings'});

  // Nothing is deleted yet. This reports the tap and opens the screen with the countdown, which
  // sends the request.
  const deleteAccount = () => {
    const data = {Action: 'Tap', Language: utils.getLang()};
    utils.eventReporter({analyticsEvent: 'DeleteAccount', data});
    navigation.navigate('AccountDeleteScreen');
  };
  // Also handed to `AboutFields`, which has two headings of its own between its cards, so that
  // they look like the others on the page.
  const heading = (key: TextKey) => (
    <QVText role="heading" style={getStyle(styles.heading)}>
      {lang(key)}
    </QVText>
  );
  // Includes the avatar's request, although its button is in the card, because the loader covers
  // the whole page.
  const isBusy = profile.isRunning || code.isRunning || avatar.isRunning;
  // A focused field is scrolled to its place less `FIELD_FROM_TOP`: one at 640 brings the page to
  // 640 − 160 = 480. The place is counted on the unscrolled page, so the present scroll position
  // needn't be added. The tenth of a second lets the layout change for the keyboard first. A new
  // password is asked for just when there is an address and no such request is running. `question`
  // holds one value, so the two dialogs can't be visible together.
  return (
    <ScreenWrapper
      style={getStyle(styles.screen)}
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
    >
      <Header text={lang('user.accountSettings')} onBack={navigation.goBack} onLogout={profile.askToLogout} />
      <View style={{flex: 1}}>
        <ScrollView
          ref={scroller}
          bounces={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={getStyle(styles.content)}
        >
          {heading('user.accountInfo')}
          <AccountInfoCard record={record} edited={edited} change={change} avatar={avatar} />
          <StatusCard record={record} />
          {heading('user.spec')}
          <SpecsCard edited={edited} change={change} />
          {heading('user.service.header')}
          <ArrowBlock
            text={lang('user.service.my')}
            onPress={() => navigation.navigate('UserServiceScreen')}
          />
          <AboutFields
            edited={edited}
            change={change}
            heading={heading}
            onFocus={pageY =>
              setTimeout(() => scroller.current?.scrollTo({y: pageY - FIELD_FROM_TOP, animated: true}), 100)
            }
          />
          {heading('user.password')}
          <ArrowBlock
            text={lang('user.changePassword')}
            onPress={() => record.email && !code.isRunning && codes.recover(recovery())}
          />
          {heading('user.logout')}
          <ArrowBlock
            text={lang('user.logout.long')}
            icon="logout"
            iconSize={18}
            iconStyle={{}}
            onPress={profile.askToLogout}
          />
          {heading('user.accountDelete')}
          <ArrowBlock text={lang('user.deleteAccount')} onPress={deleteAccount} />
        </ScrollView>
        <BottomOpacity />
      </View>
      <Button text={lang('common.saveChange')} onPress={profile.askToSave} style={getStyle(styles.save)} />
      {isBusy ? <LoaderOver /> : null}
      <SaveQuestion
        visible={question === 'save'}
        onSave={profile.save}
        onDrop={profile.drop}
        onClose={profile.closeQuestion}
      />
      <QuestionModal
        visible={question === 'logout'}
        text={lang('user.logoutQuestion')}
        onOKpress={profile.logout}
        hideModal={profile.closeQuestion}
      />
    </ScreenWrapper>
  );
}

/**
 * The save button has its margins here because it stands below the scrolling part and stays in
 * sight, outside the padding of `content`.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  content: {paddingHorizontal: 16, paddingBottom: 32, gap: 12},
  heading: {marginTop: 12, fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white'},
  save: {width: 'auto', height: 48, borderRadius: 16, marginHorizontal: 16, marginTop: 8, marginBottom: 24},
});
