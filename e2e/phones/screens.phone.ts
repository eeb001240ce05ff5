/*
 * Opens the app's stack screens one by one and waits for a text on each, first without a user and
 * then, for those that need one, signed in. The table `screens` drives both visits: `openAll`
 * walks through it and picks the lines that fit. As its type is mapped over `StackRoute`, a route
 * without a line doesn't compile. A third visit goes through the tabs with a user's data and, on
 * iOS, ends with a backup in iCloud, for which the saved state is changed by hand.
 */
import type {StackRoute} from '#/shell/navigation/routes';
import type {RouteParams} from '#/types/navigation';
import {STATE} from './device';
import type {Phone} from './phone';
import {phoneVisit} from './phoneVisit';
import {signIn} from './signIn';

/**
 * A screen whose params may be undefined can leave `params` out; for any other the compiler
 * demands them. `ofUser` is either true or absent, and absent counts as false in `openAll`.
 */
type Line<Params> = {sees: string; ofUser?: true} & (undefined extends Params
  ? {params?: Params}
  : {params: Params});

/**
 * Shared by the two screens about one article, which have to name the same id: the similar news
 * are looked for by it.
 */
const article = {article_id: 261440};
/**
 * The title is both handed to the comments screen and expected on it, so the two can't drift
 * apart.
 */
const discussed = {id: 1, title: 'What people talk about'};
const bitcoin = {item: {id: 1}};

/** A text that each screen shows; some need a user. */
const screens: {[Name in StackRoute]: Line<RouteParams[Name]>} = {
  CoinInfoScreen: {sees: 'Bitcoin', params: bitcoin},
  AuthScreen: {sees: 'Sign in'},
  MarketCapNotifsScreen: {sees: 'Add alert'},
  NotifScreen: {sees: 'Set targets', params: {type: 'coins', isNew: true, coin_id: 1}},
  SubSettingsScreen: {sees: 'Dark theme', params: {type: 'layout', header: 'Appearance'}},
  FontScreen: {sees: 'Font size'},
  CoinsSearchScreen: {sees: 'Search by coin'},
  AddCoinScreen: {sees: 'Select coin'},
  FolioTransactionScreen: {sees: 'New transaction', params: bitcoin},
  CustomizeFeedScreen: {sees: 'My feed'},
  NewsSearchScreen: {sees: 'Search news'},
  NewsSettingsScreen: {sees: 'News settings'},
  NotificationCenterScreen: {sees: 'Delete all'},
  NotificationSettingsScreen: {sees: 'News notifications'},
  NotificationTopicsScreen: {sees: 'Notifications by category'},
  OfflineModeScreen: {sees: 'Memory usage'},
  FolioSecurityScreen: {sees: 'Activate password'},
  SecurityScreen: {sees: 'Enter password', params: {isSetup: true}},
  FolioBackupScreen: {sees: 'New copy'},
  FeedbackScreen: {sees: 'Please select a topic', params: {type: 'feedback'}},
  PolicyScreen: {sees: 'About us', params: {type: 'about', header: 'About us'}},
  CodeConfirmScreen: {sees: 'Confirm your registration', params: {verification: true}},
  PasswordChangeScreen: {sees: 'Change password', params: {email: 'ada@example.com'}},
  ProfileRestoreScreen: {sees: 'The account is being deleted', params: {restoreCallback: () => {}}},
  UserInfoScreen: {sees: 'User profile', params: {id: 1}},
  SelvarAuthorsScreen: {
    sees: 'Subscribers ada',
    ofUser: true,
    params: {type: 'followers', id: 1, nickname: 'ada'},
  },
  SelvarSearchScreen: {sees: 'Search posts', ofUser: true},
  SelvarSearchSettingsScreen: {sees: 'Type of post', params: {type: 0}},
  ReadNewsScreen: {sees: 'Similar news (3):', params: article},
  SimilarNewsScreen: {sees: 'Similar news (3)', params: {...article, title: '', link: '', from: 'post'}},
  NewsCommentsScreen: {sees: discussed.title, params: {item: discussed}},
  PollScreen: {
    sees: '1. How often do you look at prices?',
    params: {item: {id: 1, title: 'How do you follow the market?', image: ''}},
  },
  MemeScreen: {sees: 'Memes'},
  SelvarReadPostScreen: {sees: 'A small guide to big words', params: {item: {id: 50225}}},
  SelvarPostsScreen: {sees: '$BTC', params: {type: 'tickers', item: {id: 1, name: 'BTC'}}},
  DebugScreen: {sees: 'DEBUG'},
  ApiErrorsScreen: {sees: 'Упрощенный вид'},
  AccountSettingsScreen: {sees: 'Account settings', ofUser: true},
  UserServiceScreen: {sees: 'Update service', ofUser: true},
  UserSpecScreen: {sees: 'Choose what you do', ofUser: true, params: {type: 'main', callback: () => {}}},
  FolioNotifsScreen: {sees: 'Notifications «»', ofUser: true},
  FolioCoinInfoScreen: {sees: 'Purchase price (average)', ofUser: true, params: bitcoin},
  PostEditorScreen: {sees: 'Publish now', ofUser: true},
  SelvarSettingsScreen: {sees: 'Selvar settings', ofUser: true},
  SelvarPostSettingsScreen: {sees: 'Published (3)', ofUser: true},
  // The screen before it has fetched the posts.
  SelvarDraftsScreen: {
    sees: 'Patience is a strategy',
    ofUser: true,
    params: {type: 'published', headerText: 'Published'},
  },
  AccountDeleteScreen: {sees: 'Delete account', ofUser: true},
};

/**
 * Takes the screens in the order of the table, on one phone and without a restart between them.
 * What a screen has loaded is thus there for the next, so moving a line can break the one after
 * it.
 */
async function openAll({open, see}: Phone, ofUser: boolean) {
  for (const name of Object.keys(screens) as StackRoute[]) {
    const {sees, params, ofUser: isOfUser = false} = screens[name];
    // Splits the table in two: a call with false takes the lines without `ofUser`, a call with
    // true takes the rest, and no screen is opened by both visits.
    if (isOfUser !== ofUser) continue;
    // Waits for the text before the next screen is opened, so a failure belongs to the screen
    // opened last.
    await open(name, params);
    await see(sees);
  }
}

phoneVisit('every screen opens', async phone => {
  // The tabs have to be there before a screen is opened over them.
  await phone.see('tablist');
  await openAll(phone, false);
});

phoneVisit("every screen of a user's opens", async (phone, world) => {
  await phone.see('Bitcoin');
  // This starts the app anew by a link, so what was seen before says nothing about the screen
  // after it.
  await signIn(phone, world, 1);
  await phone.press('Settings');
  // The sign-in link bears the nickname "anna", so "Ada" can't have been taken from it. Seeing it
  // shows that the user's own data has come, which the screens below need.
  await phone.see('Ada');
  await openAll(phone, true);
});

phoneVisit('the tabs open with what somebody has who uses the app', async (phone, world) => {
  await phone.see('Bitcoin');
  await signIn(phone, world, 1);
  // The label names the coin as well as the button, which tells this button from those of other
  // coins.
  await phone.press('Solana: More actions');
  await phone.press('Pin coin');
  await phone.open('Portfolio');
  await phone.see('Long term');
  await phone.see('Bitcoin');
  await phone.open('Selvar');
  await phone.see('All posts');
  await phone.open('News');
  await phone.see('Latest news');
  await phone.open('FolioBackupScreen');
  await phone.press('Create copy');
  await phone.see('Test phone');
  await phone.open('SelvarPostSettingsScreen');
  // The number is part of the label: the step fails if the user has more or fewer drafts than one.
  await phone.press('Drafts (1)');
  await phone.press('Notes for a talk about wallets');
  await phone.see('Publish now');
  // Only here is there a cloud to copy to; on Android the visit ends with the editor.
  if (phone.device.platform === 'ios') await copyToICloud(phone);
});

/** No switch leads to iCloud: it serves where the saved state says so. */
async function copyToICloud({device, restart, see, open, press, ask}: Phone) {
  // The saved state is JSON whose `pro` is itself JSON in a string, so it is packed twice: once
  // for `pro` and once more with the whole.
  const state = JSON.parse(device.files.get(STATE)!);
  const pro = JSON.stringify({backup_params: {bkp_icloud: true}});
  // Of two entries with one key a Map keeps the later, so the changed state takes the place of the
  // old one while the other files stay. `pro` is replaced as a whole.
  await restart({files: new Map([...device.files, [STATE, JSON.stringify({...state, pro})]])});
  await see('Bitcoin');
  await open('FolioBackupScreen');
  await press('Create copy');
  await see('Test phone');
  // Takes the first name in the cloud, that of the copy just made. With an empty cloud `name`
  // would be undefined and the next line would throw.
  const [name] = device.cloud.keys();
  // The buttons bear only what stands before the first "&": of a name "a&b" that is "a". The last
  // step needs the name in full.
  const [time] = name.split('&');
  await press(`Restore ${time}`);
  await press('Ok');
  await see('Restoring this copy will replace all your portfolios with the data from the copy. Proceed?');
  // Restoring is only tried as far as its warning, so the portfolios stay as they are and the copy
  // is still there to be deleted.
  await press('Cancel');
  await press(`Delete ${time}`);
  await press('Ok');
  await ask(`delete ${name}`);
}
