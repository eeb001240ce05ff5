/*
 * Explains that the account is being deleted and offers two ways out: restoring it, or going back.
 * The restoring itself is done by the `restoreCallback` that comes with the route; this screen
 * only closes and then calls it.
 */
import {ScrollView} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';

/** Offers to keep an account that is being deleted. */
export function ProfileRestoreScreen({route: {params}, navigation}: ScreenProps<'ProfileRestoreScreen'>) {
  const {getStyle, lang} = useApp();
  // Read from the store, since the work isn't started by a request of this screen. While the flag
  // is set, the loader covers both buttons.
  const isRecovering = useAppSelector(({user}) => user.recovery_fetching);
  // The sign-in screen goes on with it, so it must be in front again.
  const restore = () => {
    navigation.goBack();
    // The callback waits for the end of the transition; called right after `goBack`, it would run
    // while this screen is still on its way out. Without route parameters a press only closes the
    // screen.
    afterTransition(() => params?.restoreCallback());
  };
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header onBack={navigation.goBack} />
      <ScrollView bounces={false} contentContainerStyle={getStyle(styles.content)}>
        <QVText role="heading" style={getStyle(styles.title)}>
          {lang('user.beingDeleted')}
        </QVText>
        <QVText style={getStyle(styles.text)}>{lang('user.deletedTooltip')}</QVText>
      </ScrollView>
      <Button text={lang('user.restoreProfile')} onPress={restore} style={getStyle(styles.button)} />
      <Button
        noBackground
        text={lang('common.cancel')}
        onPress={navigation.goBack}
        style={getStyle(styles.button)}
        textStyle={getStyle(styles.cancel)}
      />
      {isRecovering ? <LoaderOver /> : null}
    </ScreenWrapper>
  );
}

/**
 * `maxFontSize` limits the large title when the system's font is enlarged. Both buttons share one
 * style; cancelling differs by its missing background and its text colour.
 */
const styles = styleTable({
  screen: {flex: 1, paddingBottom: 16, backgroundColor: 'contentBackground'},
  content: {padding: 16, gap: 16},
  title: {fontSize: 32, lineHeight: 40, maxFontSize: 38, fontFamily: font(700), color: 'dark_white'},
  text: {fontSize: 16, lineHeight: 24, fontFamily: font(400), color: 'dark_white'},
  button: {width: 'auto', height: 48, borderRadius: 16, marginHorizontal: 16, marginBottom: 8},
  cancel: {color: 'dark_white'},
});
