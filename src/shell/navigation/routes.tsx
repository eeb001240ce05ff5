import {later, type Later} from '#/components/later';
import {LateLoader} from '#/components/loaders/LateLoader';
import type {ScreenName, TabRoute} from '#/types/navigation';
import {PlaceholderScreen} from './PlaceholderScreen';
import {tabScreen} from './tabScreen';

export type StackRoute = Exclude<ScreenName, TabRoute | 'MainTabs' | 'CoreScreen'>;
type BuiltOverTabs = keyof typeof import('./stackScreens');

/** All screens but those that still show the placeholder. Each has its pictures and its line in the phones' tests. */
export type BuiltScreen = BuiltOverTabs | keyof typeof builtTabs;

const missing: Later = PlaceholderScreen;

const screen: typeof later = load => later(load, <LateLoader />);

/** The screens that open over the tabs, and whether `stackScreens.ts` has them yet. */
const isBuilt: {[Route in StackRoute]: Route extends BuiltOverTabs ? true : false} = {
  CoinInfoScreen: true,
  PolicyScreen: true,
  NewsSearchScreen: true,
  CustomizeFeedScreen: true,
  ReadNewsScreen: true,
  SimilarNewsScreen: true,
  CoinsSearchScreen: true,
  NotificationCenterScreen: true,
  MarketCapNotifsScreen: true,
  NotifScreen: true,
  FolioTransactionScreen: true,
  AddCoinScreen: true,
  FolioCoinInfoScreen: true,
  SecurityScreen: true,
  DebugScreen: true,
  SubSettingsScreen: true,
  FeedbackScreen: true,
  OfflineModeScreen: true,
  FolioSecurityScreen: true,
  FolioBackupScreen: true,
  ApiErrorsScreen: true,
  AuthScreen: true,
  AccountSettingsScreen: true,
  AccountDeleteScreen: true,
  PasswordChangeScreen: true,
  FontScreen: true,
  NewsSettingsScreen: true,
  NotificationTopicsScreen: true,
  NewsCommentsScreen: true,
  CodeConfirmScreen: true,
  UserInfoScreen: true,
  FolioNotifsScreen: true,
  ProfileRestoreScreen: true,
  UserSpecScreen: true,
  PostEditorScreen: true,
  UserServiceScreen: true,
  SelvarSearchScreen: true,
  SelvarSearchSettingsScreen: true,
  SelvarPostsScreen: true,
  SelvarPostSettingsScreen: true,
  SelvarDraftsScreen: true,
  NotificationSettingsScreen: true,
  SelvarSettingsScreen: true,
  SelvarAuthorsScreen: true,
  SelvarReadPostScreen: true,
  PollScreen: true,
  MemeScreen: true,
};

/** One part for all of them: what only they share would else be loaded at every start. */
const over = (name: BuiltOverTabs) => screen<any>(async () => (await import('./stackScreens'))[name]);

export const screens = Object.fromEntries(
  Object.entries(isBuilt).map(([name, built]) => [name, built ? over(name as BuiltOverTabs) : missing]),
) as Record<StackRoute, Later>;

const builtTabs = {
  News: tabScreen(screen(async () => (await import('#/screens/news/NewsScreen')).NewsScreen)),
  Market: tabScreen(screen(async () => (await import('#/screens/market/CoinsScreen')).CoinsScreen)),
  Portfolio: tabScreen(screen(async () => (await import('#/screens/portfolio/tab/FolioScreen')).FolioScreen)),
  Settings: tabScreen(
    screen(async () => (await import('#/screens/settings/tab/SettingsScreen')).SettingsScreen),
  ),
  Selvar: tabScreen(screen(async () => (await import('#/screens/posts/tab/SelvarScreen')).SelvarScreen)),
} satisfies Record<TabRoute, Later>;

/** The bottom tabs. */
export const tabs: Record<TabRoute, Later> = builtTabs;
