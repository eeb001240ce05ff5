/*
 * Maps the row keys of the settings tab to what a press does. The type of the keys is drawn from
 * the tables in `AppConstants`, and the `Record` asks for an entry for each of them. An action is
 * called with the row's text; some pass it on as the next screen's title, others ignore it.
 */
import {useNavigation} from '@react-navigation/native';
import {useApp} from '#/components/useApp';
import {openLink} from '#/platform/exchange/links';
import type {AppConstants} from '#/constants/AppConstants';
import {utils} from '#/utils';

type Menus = typeof AppConstants;
type MenuKey = Menus['mainSettings' | 'abouApp'][number]['key'];

/**
 * The report is made before the store's address is awaited, so it doesn't depend on that address
 * being found or opened.
 */
async function rateApp() {
  utils.eventReporter({analyticsEvent: 'RateApp', data: {Language: utils.getLang()}});
  await openLink(await utils.getStoreURL());
}

/** What each row of the tab does; `header` is the row's text, the title of the screen that it opens. */
export function useMenu(chooseLanguage: () => void) {
  const {open} = useApp();
  const navigation = useNavigation();
  const from = 'Settings';
  // The login is checked at the press and not when the menu is built, so the same row follows a
  // later login or logout.
  const forUsers = (show: () => void) => () =>
    utils.loggedIn() ? show() : open({type: 'login_benefit', key: 'news'});
  // Takes its arguments in two steps: the type is fixed in the table below, the header comes with
  // the press.
  const page = (type: string) => (header: string) => navigation.navigate('PolicyScreen', {type, header});

  const actions: Record<MenuKey, (header: string) => void> = {
    option_news: forUsers(() => navigation.navigate('NewsSettingsScreen', {from})),
    option_selvar: forUsers(() =>
      utils.selvarEnabled()
        ? navigation.navigate('SelvarSettingsScreen', {from})
        : utils.onSelvarDisabledAccess(),
    ),
    option_notifs: forUsers(() => navigation.navigate('NotificationSettingsScreen', {from})),
    option_lang: chooseLanguage,
    option_style: header => navigation.navigate('SubSettingsScreen', {type: 'style', header}),
    qv_pro_offline: () => navigation.navigate('OfflineModeScreen'),
    qv_pro_folio_security: () => navigation.navigate('FolioSecurityScreen'),
    qv_pro_backup: () => navigation.navigate('FolioBackupScreen'),
    about_us: page('about'),
    about_adv: header => navigation.navigate('FeedbackScreen', {type: 'advertising', header}),
    about_feedback: header => navigation.navigate('FeedbackScreen', {type: 'feedback', header}),
    about_disclaimer: page('disclaimer'),
    about_p_policy: page('privacy-policy'),
    about_pd: page('personal-data'),
    about_eula: page('public-offer'),
    about_rate_app: () => void rateApp(),
  };
  return actions;
}
