/*
 * Shows the service in full with a button to request it, or a notice when there is none. The data
 * comes from the profile context and not from props, so it must be rendered inside the
 * ProfileContext that UserInfoScreen sets up. The button only calls onRequestService, which opens
 * the request dialog at screen level.
 */
import {ScrollView, View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {NoResults} from '#/components/loaders/NoResults';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {useShownProfile} from './useProfile';

/** The paid service that the user offers, and the way to ask for it. */
export function UserServicesList() {
  const {getStyle, lang} = useApp();
  // The record needs no check for absence, since the screen renders the context only once there is
  // one.
  const {data, isSelf, onRequestService} = useShownProfile();
  const {name, price, description} = data.service ?? {};
  // The name decides whether a service exists, as it does on the personal page. The notice is
  // needed because the page itself depends on the app's setting, not on whether this user offers
  // anything.
  if (!name) return <NoResults text={lang('user.service.empty')} />;
  // On one's own profile the button stays visible but disabled, so the owner sees the page much as
  // others do.
  return (
    <ScrollView contentContainerStyle={getStyle(styles.page)}>
      <ShadowContainer softShadow style={getStyle(styles.card)}>
        <QVText plain style={[getStyle(styles.heading), writtenLike(name)]}>
          {name}
        </QVText>
        <QVText plain style={[getStyle(styles.text), writtenLike(description ?? '')]}>
          {description}
        </QVText>
        <View style={getStyle(styles.bottom)}>
          <QVText style={getStyle(styles.heading)}>
            $ {price} / {lang('user.service.timeUnit')}
          </QVText>
          <Button
            text={lang('user.service.request')}
            numberOfLines={2}
            disabled={isSelf}
            onPress={onRequestService}
            style={getStyle(styles.button)}
          />
        </View>
      </ShadowContainer>
      <View style={getStyle(styles.footer)}>
        <QVText style={getStyle(styles.heading)}>{lang('settingsC.disclaimer')}</QVText>
        <QVText style={getStyle(styles.text)}>{lang('user.service.disclaimer')}</QVText>
      </View>
    </ScrollView>
  );
}

/**
 * Long translations may wrap the button below the price, and its automatic height lets it grow
 * from 36 to fit two lines.
 */
const styles = styleTable({
  page: {paddingTop: 8, paddingHorizontal: 16, paddingBottom: 32, gap: 24},
  card: {padding: 16, gap: 8, borderRadius: 16, backgroundColor: 'default_bg_dark'},
  heading: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white'},
  text: {fontSize: 12, lineHeight: 18, fontFamily: font(400), color: 'dark_light'},
  bottom: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    marginTop: 8,
  },
  button: {
    width: 'auto',
    maxWidth: '100%',
    minHeight: 36,
    height: 'auto',
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  footer: {gap: 4},
});
