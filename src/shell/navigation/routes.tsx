/*
 * Maps route names to components whose code is fetched by dynamic import. The stack screens all
 * come from one shared module, while each tab imports its own, so opening one tab does not ask for
 * the code of the others. Tabs also pass through tabScreen, which adds the handling of the back
 * button and keeps the fetch of the wrapped component. Navigation registers a stack route for each
 * key of screens, and MainTabs looks up its components in tabs.
 */
import {later, type Later} from '#/components/later';
import {LateLoader} from '#/components/loaders/LateLoader';
import type {ScreenName, TabRoute} from '#/types/navigation';
import {tabScreen} from './tabScreen';

/**
 * The names left out are registered elsewhere: tabs by MainTabs, and MainTabs and CoreScreen
 * directly by Navigation. Since screens is a Record over this type, a new screen name does not
 * compile until it has an entry there. ScreenGuard also takes a key of screens as the sign that a
 * failed screen gets a back button, so a tab must not be listed among them.
 */
export type StackRoute = Exclude<ScreenName, TabRoute | 'MainTabs' | 'CoreScreen'>;

/**
 * Gives every late screen the same loader. Call it at module level, as below: a component made
 * during a render would be a new type each time, and React would mount the screen afresh and lose
 * its state.
 */
const screen: typeof later = load => later(load, <LateLoader />);

/** One part for all of them: what only they share would else be loaded at every start. */
const over = (name: StackRoute) => screen<any>(async () => (await import('./stackScreens'))[name]);

/** The screens that open over the tabs. */
export const screens: Record<StackRoute, Later> = {
  CoinInfoScreen: over('CoinInfoScreen'),
  PolicyScreen: over('PolicyScreen'),
  NewsSearchScreen: over('NewsSearchScreen'),
  CustomizeFeedScreen: over('CustomizeFeedScreen'),
  ReadNewsScreen: over('ReadNewsScreen'),
  SimilarNewsScreen: over('SimilarNewsScreen'),
  CoinsSearchScreen: over('CoinsSearchScreen'),
  NotificationCenterScreen: over('NotificationCenterScreen'),
  MarketCapNotifsScreen: over('MarketCapNotifsScreen'),
  NotifScreen: over('NotifScreen'),
  FolioTransactionScreen: over('FolioTransactionScreen'),
  AddCoinScreen: over('AddCoinScreen'),
  FolioCoinInfoScreen: over('FolioCoinInfoScreen'),
  SecurityScreen: over('SecurityScreen'),
  DebugScreen: over('DebugScreen'),
  SubSettingsScreen: over('SubSettingsScreen'),
  FeedbackScreen: over('FeedbackScreen'),
  OfflineModeScreen: over('OfflineModeScreen'),
  FolioSecurityScreen: over('FolioSecurityScreen'),
  FolioBackupScreen: over('FolioBackupScreen'),
  ApiErrorsScreen: over('ApiErrorsScreen'),
  AuthScreen: over('AuthScreen'),
  AccountSettingsScreen: over('AccountSettingsScreen'),
  AccountDeleteScreen: over('AccountDeleteScreen'),
  PasswordChangeScreen: over('PasswordChangeScreen'),
  FontScreen: over('FontScreen'),
  NewsSettingsScreen: over('NewsSettingsScreen'),
  NotificationTopicsScreen: over('NotificationTopicsScreen'),
  NewsCommentsScreen: over('NewsCommentsScreen'),
  CodeConfirmScreen: over('CodeConfirmScreen'),
  UserInfoScreen: over('UserInfoScreen'),
  FolioNotifsScreen: over('FolioNotifsScreen'),
  ProfileRestoreScreen: over('ProfileRestoreScreen'),
  UserSpecScreen: over('UserSpecScreen'),
  PostEditorScreen: over('PostEditorScreen'),
  UserServiceScreen: over('UserServiceScreen'),
  SelvarSearchScreen: over('SelvarSearchScreen'),
  SelvarSearchSettingsScreen: over('SelvarSearchSettingsScreen'),
  SelvarPostsScreen: over('SelvarPostsScreen'),
  SelvarPostSettingsScreen: over('SelvarPostSettingsScreen'),
  SelvarDraftsScreen: over('SelvarDraftsScreen'),
  NotificationSettingsScreen: over('NotificationSettingsScreen'),
  SelvarSettingsScreen: over('SelvarSettingsScreen'),
  SelvarAuthorsScreen: over('SelvarAuthorsScreen'),
  SelvarReadPostScreen: over('SelvarReadPostScreen'),
  PollScreen: over('PollScreen'),
  MemeScreen: over('MemeScreen'),
};

/** The bottom tabs. */
export const tabs: Record<TabRoute, Later> = {
  News: tabScreen(screen(async () => (await import('#/screens/news/NewsScreen')).NewsScreen)),
  Market: tabScreen(screen(async () => (await import('#/screens/market/CoinsScreen')).CoinsScreen)),
  Portfolio: tabScreen(screen(async () => (await import('#/screens/portfolio/tab/FolioScreen')).FolioScreen)),
  Settings: tabScreen(
    screen(async () => (await import('#/screens/settings/tab/SettingsScreen')).SettingsScreen),
  ),
  Selvar: tabScreen(screen(async () => (await import('#/screens/posts/tab/SelvarScreen')).SelvarScreen)),
};
