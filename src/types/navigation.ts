import type {StackScreenProps} from '@react-navigation/stack';
import type {AlertLevels} from './alerts';
import type {CoinItem} from './coins';
import type {FolioTransaction} from './folio';
import type {NewsItem} from './news';
import type {PollItem} from './polls';
import type {SelvarAuthor, SelvarHashtag, SubscriptionType} from './selvar';

/** At least the named fields of a record; the screen fetches the rest. */
type Part<T, K extends keyof T> = Pick<T, K> & Partial<T>;

/** What the user chose in a picker, as its opener reports it to the analytics when the picker is left. */
type Report = (choice: {Option: string; Value: string}) => void;

/** What a portfolio is worth, in the currency in which it is shown. */
type FolioBalance = {visibleFolioBalance: number; currency: string};

/** What the search of the posts platform lists; without a type it finds posts, authors and hashtags. */
export type SelvarSearchForm = 'personal' | 'top_authors' | 'top_hashtags' | 'authors' | 'hashtags';

/** The routes, each with what it is opened with. `from` names the opener for the analytics only. */
export type RouteParams = {
  CoreScreen: undefined;
  PolicyScreen: {header: string; type: string; unmountCallback?: (() => void) | null};
  NewsSearchScreen: undefined;
  CustomizeFeedScreen: undefined;
  ReadNewsScreen: {
    article_id: number;
    item?: Part<NewsItem, 'id'>;
    wasNotification?: boolean;
    analyticsTabName?: string;
    /** Opened from a push message. */
    NotifyMarker?: boolean;
    toComments?: boolean;
  };
  SimilarNewsScreen: {
    article_id: number;
    title: string;
    link: string;
    from: 'post' | 'comments';
    related?: NewsItem[];
    analyticsTabName?: string;
  };
  CoinsSearchScreen: undefined;
  NotificationCenterScreen: {FromNotification?: boolean} | undefined;
  MarketCapNotifsScreen: undefined;
  NotifScreen: {
    type: 'coins' | 'global' | 'folio';
    isNew?: boolean;
    /** The alert to edit; for a new one of a portfolio, with what it begins. */
    item?: Partial<AlertLevels> & {id?: number};
    coin_id?: number;
    folioId?: number | string;
    defaultValues?: FolioBalance;
    from?: string;
  };
  CoinInfoScreen: {item: Part<CoinItem, 'id'>; page?: number};
  FolioTransactionScreen: {
    item: Part<CoinItem, 'id'>;
    sale?: boolean;
    editable?: FolioTransaction;
    /** Of the transaction to edit; without it transactions are added. */
    uid?: FolioTransaction['uid'];
    isEdit?: boolean;
    addMoreDisabled?: boolean;
    folioEditId?: number | string;
    fromCoins?: boolean;
    from?: string;
  };
  AddCoinScreen: {type?: 'favorite'; callback?: (coin: CoinItem) => void} | undefined;
  FolioCoinInfoScreen: {
    item: Part<CoinItem, 'id'>;
    page?: number;
    from?: string;
    folioEditId?: number | string;
  };
  SecurityScreen: {
    isSetup?: boolean;
    isDisable?: boolean;
    header?: string;
    successCallback?: () => void;
    onBackCallback?: () => void;
    noBack?: boolean;
  };
  DebugScreen: undefined;
  SubSettingsScreen: {type: string; header: string};
  FeedbackScreen: {type: 'feedback' | 'advertising'; header?: string; theme?: number; email?: string};
  OfflineModeScreen: undefined;
  FolioSecurityScreen: undefined;
  FolioBackupScreen: undefined;
  ApiErrorsScreen: undefined;
  AuthScreen:
    | {
        register?: boolean;
        /** Opens on the nickname step, which a first sign-in through a provider needs. */
        confirmOauth?: boolean;
        oauthMethod?: 'apple' | 'google' | '';
        from?: string;
        promoted?: boolean;
        unmountCallback?: () => void;
      }
    | undefined;
  AccountSettingsScreen: undefined;
  AccountDeleteScreen: undefined;
  PasswordChangeScreen: {email: string};
  FontScreen: undefined;
  NewsSettingsScreen: {from?: string} | undefined;
  NotificationTopicsScreen: undefined;
  NewsCommentsScreen: {item: Part<NewsItem, 'id'>};
  CodeConfirmScreen: {
    /** Confirms an account; otherwise the code recovers a password. */
    verification?: boolean;
    email?: string;
    timerValue?: number;
    /** Sends a new code, and tells whether it went out. */
    resendCallback?: (onEnd: (isSent: boolean) => void) => void;
    successCallback?: () => void;
  };
  UserInfoScreen: {id: number; from?: string};
  FolioNotifsScreen: {balanceParams: FolioBalance} | undefined;
  ProfileRestoreScreen: {restoreCallback: () => void};
  UserSpecScreen: {
    type: 'main' | 'secondary' | 'selvar';
    picked?: number[];
    callback: (type: 'main' | 'secondary' | 'selvar', picked: number[]) => void;
    unmountCallback?: Report;
  };
  PostEditorScreen: {uid?: string; editing?: boolean; isPublished?: boolean} | undefined;
  UserServiceScreen: undefined;
  SelvarSearchScreen:
    | {
        type?: SelvarSearchForm;
        /** Of the picker: the ids that are picked when it opens. */
        picked?: number[];
        /** Of the picker: receives each tapped record, which is then picked or no longer. */
        pickerCallback?: (type: SubscriptionType, item: SelvarAuthor | SelvarHashtag) => void;
        unmountCallback?: Report;
      }
    | undefined;
  SelvarSearchSettingsScreen: {type: number};
  /** The posts of the day, of a hashtag or of a coin, whose name is its symbol. */
  SelvarPostsScreen: {
    type: 'pod' | 'hashtags' | 'tickers';
    item?: {id: number; name: string; numPosts?: number};
  };
  SelvarPostSettingsScreen: undefined;
  SelvarDraftsScreen: {type: string; headerText: string};
  NotificationSettingsScreen: {from?: string} | undefined;
  SelvarSettingsScreen: {from?: string} | undefined;
  SelvarAuthorsScreen: {type: 'followers' | 'following'; id: number; nickname: string} | {type: 'blocked'};
  SelvarReadPostScreen: {item: {id: number}; toComments?: boolean};
  PollScreen: {item: Part<PollItem, 'id' | 'title' | 'image'>};
  MemeScreen: undefined;
  MainTabs: {screen: TabRoute} | undefined;
} & Record<TabRoute, undefined>;

export type TabRoute = 'News' | 'Market' | 'Portfolio' | 'Settings' | 'Selvar';
export type ScreenName = keyof RouteParams;

/** What the screen of a route receives. */
export type ScreenProps<Route extends ScreenName> = StackScreenProps<RouteParams, Route>;

declare global {
  // eslint-disable-next-line @typescript-eslint/no-namespace
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends RouteParams {}
  }
}

/** A screen that the root screen opens as soon as it can; `activateTab` is the tab to mark as active with it. */
export type PendingNavigation = {
  [S in ScreenName]: {screen: S; params?: RouteParams[S] | null; activateTab?: number};
}[ScreenName];

export type StatusBarStyle = {
  barColor: string;
  noSafeArea: boolean;
  barStyle: 'light-content' | 'dark-content';
};
