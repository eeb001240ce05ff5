import type {ScreenName, TabRoute} from '#/types/navigation';
import {later, type Later} from '../later';
import {PlaceholderScreen} from './PlaceholderScreen';
import {tabScreen} from './tabScreen';

export type StackRoute = Exclude<ScreenName, TabRoute | 'MainTabs' | 'CoreScreen'>;

const missing: Later = PlaceholderScreen;

/** The screens that open over the tabs. They are fetched in this order, so the one that most taps open comes first. */
export const screens: Record<StackRoute, Later> = {
  CoinInfoScreen: later(async () => (await import('#/screens/market/CoinInfoScreen')).CoinInfoScreen),
  PolicyScreen: later(async () => (await import('#/screens/settings/pages/PolicyScreen')).PolicyScreen),
  NewsSearchScreen: later(
    async () => (await import('#/screens/reader/search/NewsSearchScreen')).NewsSearchScreen,
  ),
  CustomizeFeedScreen: later(
    async () => (await import('#/screens/reader/sources/CustomizeFeedScreen')).CustomizeFeedScreen,
  ),
  ReadNewsScreen: later(async () => (await import('#/screens/reader/ReadNewsScreen')).ReadNewsScreen),
  SimilarNewsScreen: later(
    async () => (await import('#/screens/reader/SimilarNewsScreen')).SimilarNewsScreen,
  ),
  CoinsSearchScreen: later(
    async () => (await import('#/screens/market/CoinsSearchScreen')).CoinsSearchScreen,
  ),
  NotificationCenterScreen: later(
    async () => (await import('#/screens/notifications/NotificationCenterScreen')).NotificationCenterScreen,
  ),
  MarketCapNotifsScreen: later(
    async () => (await import('#/screens/alerts/MarketCapNotifsScreen')).MarketCapNotifsScreen,
  ),
  NotifScreen: later(async () => (await import('#/screens/alerts/NotifScreen')).NotifScreen),
  FolioTransactionScreen: later(
    async () =>
      (await import('#/screens/portfolio/transactions/FolioTransactionScreen')).FolioTransactionScreen,
  ),
  AddCoinScreen: later(
    async () => (await import('#/screens/portfolio/coins/picker/AddCoinScreen')).AddCoinScreen,
  ),
  FolioCoinInfoScreen: later(
    async () => (await import('#/screens/portfolio/coins/detail/FolioCoinInfoScreen')).FolioCoinInfoScreen,
  ),
  SecurityScreen: later(async () => (await import('#/screens/settings/lock/SecurityScreen')).SecurityScreen),
  DebugScreen: later(async () => (await import('#/screens/settings/developer/DebugScreen')).DebugScreen),
  SubSettingsScreen: later(
    async () => (await import('#/screens/settings/appearance/SubSettingsScreen')).SubSettingsScreen,
  ),
  FeedbackScreen: later(async () => (await import('#/screens/settings/pages/FeedbackScreen')).FeedbackScreen),
  OfflineModeScreen: later(
    async () => (await import('#/screens/settings/offline/OfflineModeScreen')).OfflineModeScreen,
  ),
  FolioSecurityScreen: later(
    async () => (await import('#/screens/settings/lock/FolioSecurityScreen')).FolioSecurityScreen,
  ),
  FolioBackupScreen: later(
    async () => (await import('#/screens/settings/backup/FolioBackupScreen')).FolioBackupScreen,
  ),
  ApiErrorsScreen: later(
    async () => (await import('#/screens/settings/developer/ApiErrorsScreen')).ApiErrorsScreen,
  ),
  AuthScreen: later(async () => (await import('#/screens/account/AuthScreen')).AuthScreen),
  AccountSettingsScreen: later(
    async () => (await import('#/screens/account/AccountSettingsScreen')).AccountSettingsScreen,
  ),
  AccountDeleteScreen: later(
    async () => (await import('#/screens/account/AccountDeleteScreen')).AccountDeleteScreen,
  ),
  PasswordChangeScreen: later(
    async () => (await import('#/screens/account/PasswordChangeScreen')).PasswordChangeScreen,
  ),
  FontScreen: later(async () => (await import('#/screens/settings/appearance/FontScreen')).FontScreen),
  NewsSettingsScreen: later(
    async () => (await import('#/screens/settings/news/NewsSettingsScreen')).NewsSettingsScreen,
  ),
  NotificationTopicsScreen: later(
    async () => (await import('#/screens/notifications/NotificationTopicsScreen')).NotificationTopicsScreen,
  ),
  NewsCommentsScreen: missing,
  CodeConfirmScreen: later(
    async () => (await import('#/screens/account/CodeConfirmScreen')).CodeConfirmScreen,
  ),
  UserInfoScreen: later(
    async () => (await import('#/screens/account/profile/UserInfoScreen')).UserInfoScreen,
  ),
  FolioNotifsScreen: later(
    async () => (await import('#/screens/alerts/FolioNotifsScreen')).FolioNotifsScreen,
  ),
  ProfileRestoreScreen: later(
    async () => (await import('#/screens/account/ProfileRestoreScreen')).ProfileRestoreScreen,
  ),
  UserSpecScreen: later(async () => (await import('#/screens/account/UserSpecScreen')).UserSpecScreen),
  PostEditorScreen: missing,
  UserServiceScreen: later(
    async () => (await import('#/screens/account/UserServiceScreen')).UserServiceScreen,
  ),
  SelvarSearchScreen: missing,
  SelvarSearchSettingsScreen: missing,
  SelvarPostsScreen: missing,
  SelvarPostSettingsScreen: missing,
  SelvarDraftsScreen: missing,
  NotificationSettingsScreen: later(
    async () =>
      (await import('#/screens/notifications/NotificationSettingsScreen')).NotificationSettingsScreen,
  ),
  SelvarSettingsScreen: missing,
  SelvarAuthorsScreen: missing,
  SelvarReadPostScreen: missing,
  PollScreen: missing,
  MemeScreen: missing,
};

/** The bottom tabs. */
export const tabs: Record<TabRoute, Later> = {
  News: tabScreen(later(async () => (await import('#/screens/news/NewsScreen')).NewsScreen)),
  Market: tabScreen(later(async () => (await import('#/screens/market/CoinsScreen')).CoinsScreen)),
  Portfolio: tabScreen(later(async () => (await import('#/screens/portfolio/tab/FolioScreen')).FolioScreen)),
  Settings: tabScreen(
    later(async () => (await import('#/screens/settings/tab/SettingsScreen')).SettingsScreen),
  ),
  Selvar: tabScreen(missing),
};
