import type {RouteParams, ScreenName} from '#/types/navigation';
import {phoneVisit} from './phoneVisit';

type Screen = {[Route in ScreenName]: [Route, sees: string, params?: RouteParams[Route]]}[ScreenName];

/** Each screen, and a text that it shows. */
const screens: Screen[] = [
  ['CoinInfoScreen', 'Bitcoin', {item: {id: 1}}],
  ['AuthScreen', 'Sign in'],
  ['MarketCapNotifsScreen', 'Add alert'],
  ['SubSettingsScreen', 'Dark theme', {type: 'layout', header: 'Appearance'}],
  ['FontScreen', 'Font size'],
  ['CoinsSearchScreen', 'Search by coin'],
  ['AddCoinScreen', 'Select coin'],
  ['CustomizeFeedScreen', 'My feed'],
  ['NotificationTopicsScreen', 'Notifications by category'],
  ['OfflineModeScreen', 'Memory usage'],
  ['FolioSecurityScreen', 'Activate password'],
  ['FolioBackupScreen', 'New copy'],
  ['FeedbackScreen', 'Please select a topic', {type: 'feedback'}],
  ['PolicyScreen', 'About us', {type: 'about', header: 'About us'}],
  ['PasswordChangeScreen', 'Change password', {email: 'ada@example.com'}],
  ['UserInfoScreen', 'User profile', {id: 1}],
  ['NewsCommentsScreen', 'What people talk about', {item: {id: 1, title: 'What people talk about'}}],
];

phoneVisit('every screen opens', async ({see, open}) => {
  await see('tablist');
  for (const [route, text, params] of screens) {
    await open(route, params);
    await see(text);
  }
});
