import {lazy, type ComponentType} from 'react';
import type {ScreenName, ScreenProps, TabRoute} from '#/types/navigation';
import {PlaceholderScreen} from './PlaceholderScreen';
import {tabScreen} from './tabScreen';

export type StackRoute = Exclude<ScreenName, TabRoute | 'MainTabs' | 'CoreScreen'>;

/** A screen costs nothing until it is first opened. */
const later = <Route extends ScreenName>(load: () => Promise<ComponentType<ScreenProps<Route>>>) =>
  lazy(async () => ({default: await load()})) as ComponentType<any>;

const missing = PlaceholderScreen as ComponentType<any>;

/** The screens that open over the tabs. */
export const screens: Record<StackRoute, ComponentType<any>> = {
  PolicyScreen: missing,
  NewsSearchScreen: missing,
  CustomizeFeedScreen: missing,
  ReadNewsScreen: missing,
  SimilarNewsScreen: missing,
  CoinsSearchScreen: missing,
  NotificationCenterScreen: missing,
  MarketCapNotifsScreen: missing,
  NotifScreen: missing,
  CoinInfoScreen: missing,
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
  FolioNotifsScreen: missing,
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
export const tabs: Record<TabRoute, ComponentType<any>> = {
  News: tabScreen(later(async () => (await import('#/screens/news/NewsScreen')).NewsScreen)),
  Market: tabScreen(later(async () => (await import('#/screens/market/CoinsScreen')).CoinsScreen)),
  Portfolio: tabScreen(missing),
  Settings: tabScreen(missing),
  Selvar: tabScreen(missing),
};
