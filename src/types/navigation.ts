/** What each route is opened with; a route without parameters has undefined. */
export type RouteParams = Record<ScreenName, any>;

export type ScreenName =
  | 'CoreScreen'
  | 'PolicyScreen'
  | 'NewsSearchScreen'
  | 'CustomizeFeedScreen'
  | 'ReadNewsScreen'
  | 'SimilarNewsScreen'
  | 'CoinsSearchScreen'
  | 'NotificationCenterScreen'
  | 'MarketCapNotifsScreen'
  | 'NotifScreen'
  | 'CoinInfoScreen'
  | 'FolioTransactionScreen'
  | 'AddCoinScreen'
  | 'FolioCoinInfoScreen'
  | 'SecurityScreen'
  | 'DebugScreen'
  | 'SubSettingsScreen'
  | 'FeedbackScreen'
  | 'OfflineModeScreen'
  | 'FolioSecurityScreen'
  | 'FolioBackupScreen'
  | 'ApiErrorsScreen'
  | 'AuthScreen'
  | 'AccountSettingsScreen'
  | 'AccountDeleteScreen'
  | 'PasswordChangeScreen'
  | 'FontScreen'
  | 'NewsSettingsScreen'
  | 'NotificationTopicsScreen'
  | 'NewsCommentsScreen'
  | 'CodeConfirmScreen'
  | 'UserInfoScreen'
  | 'FolioNotifsScreen'
  | 'ProfileRestoreScreen'
  | 'UserSpecScreen'
  | 'PostEditorScreen'
  | 'UserServiceScreen'
  | 'SelvarSearchScreen'
  | 'SelvarSearchSettingsScreen'
  | 'SelvarPostsScreen'
  | 'SelvarPostSettingsScreen'
  | 'SelvarDraftsScreen'
  | 'NotificationSettingsScreen'
  | 'SelvarSettingsScreen'
  | 'SelvarAuthorsScreen'
  | 'SelvarReadPostScreen'
  | 'PollScreen'
  | 'MemeScreen'
  | 'MainTabs'
  | 'News'
  | 'Market'
  | 'Portfolio'
  | 'Settings'
  | 'Selvar';

/** A screen that the root screen opens as soon as it can; `activateTab` is the tab to mark as active with it. */
export type PendingNavigation = {
  [S in ScreenName]: {screen: S; params?: RouteParams[S]; activateTab?: number};
}[ScreenName];

export type StatusBarStyle = {
  barColor: string;
  noSafeArea: boolean;
  barStyle: 'light-content' | 'dark-content';
};
