import type {ScreenName, TabRoute} from '#/types/navigation';
import {later, type Later} from '../later';
import {PlaceholderScreen} from './PlaceholderScreen';
import {tabScreen} from './tabScreen';

export type StackRoute = Exclude<ScreenName, TabRoute | 'MainTabs' | 'CoreScreen'>;

const missing: Later = PlaceholderScreen;

/** The screens that open over the tabs. */
export const screens: Record<StackRoute, Later> = {
  PolicyScreen: missing,
  NewsSearchScreen: missing,
  CustomizeFeedScreen: missing,
  ReadNewsScreen: later(async () => (await import('#/screens/reader/ReadNewsScreen')).ReadNewsScreen),
  SimilarNewsScreen: later(
    async () => (await import('#/screens/reader/SimilarNewsScreen')).SimilarNewsScreen,
  ),
  CoinsSearchScreen: later(
    async () => (await import('#/screens/market/CoinsSearchScreen')).CoinsSearchScreen,
  ),
  NotificationCenterScreen: missing,
  MarketCapNotifsScreen: later(
    async () => (await import('#/screens/alerts/MarketCapNotifsScreen')).MarketCapNotifsScreen,
  ),
  NotifScreen: later(async () => (await import('#/screens/alerts/NotifScreen')).NotifScreen),
  CoinInfoScreen: later(async () => (await import('#/screens/market/CoinInfoScreen')).CoinInfoScreen),
  FolioTransactionScreen: missing,
  AddCoinScreen: missing,
  FolioCoinInfoScreen: missing,
  SecurityScreen: missing,
  DebugScreen: missing,
  SubSettingsScreen: missing,
  FeedbackScreen: missing,
  OfflineModeScreen: missing,
  FolioSecurityScreen: missing,
  FolioBackupScreen: missing,
  ApiErrorsScreen: missing,
  AuthScreen: missing,
  AccountSettingsScreen: missing,
  AccountDeleteScreen: missing,
  PasswordChangeScreen: missing,
  FontScreen: missing,
  NewsSettingsScreen: missing,
  NotificationTopicsScreen: missing,
  NewsCommentsScreen: missing,
  CodeConfirmScreen: missing,
  UserInfoScreen: missing,
  FolioNotifsScreen: later(
    async () => (await import('#/screens/alerts/FolioNotifsScreen')).FolioNotifsScreen,
  ),
  ProfileRestoreScreen: missing,
  UserSpecScreen: missing,
  PostEditorScreen: missing,
  UserServiceScreen: missing,
  SelvarSearchScreen: missing,
  SelvarSearchSettingsScreen: missing,
  SelvarPostsScreen: missing,
  SelvarPostSettingsScreen: missing,
  SelvarDraftsScreen: missing,
  NotificationSettingsScreen: missing,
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
  Portfolio: tabScreen(missing),
  Settings: tabScreen(missing),
  Selvar: tabScreen(missing),
};
