/*
 * Lists the pictures to take of each screen and how the app gets into the condition they show. The
 * runner signs in the user if there is one, opens the route with its params, runs press and then
 * takes the picture; it repeats this for each entry in states with that entry's answers queued.
 * Where nothing has to be pressed, press often just waits for a sign that the screen is there. The
 * looks include German and Arabic, so a label that the app translates has to be matched in all
 * three languages.
 */
import type {Page} from 'playwright-core';
import type {StackRoute} from '#/shell/navigation/routes';
import type {RouteParams, ScreenName, TabRoute} from '#/types/navigation';
import {openScreen} from '../../e2e/appStore';

/** What the servers answer while a state is shown: a status, a body or a delay for each part of an address. */
type Answers = Record<string, {status?: number; body?: unknown; delay?: number}>;

/**
 * The route decides which params are allowed. A picture's name becomes its file name, so it must
 * be unique across all routes, or one sheet overwrites another. The press also runs in every
 * state: what it waits for has to appear while loading or after an error too, or the wait fails
 * and ends the run.
 */
export type ScreenShot<Route extends ScreenName = ScreenName> = {
  params?: Partial<RouteParams[Route]>;
  /** Signs this sample user in first. */
  user?: 'ada' | 'boris';
  /** What is pressed before the picture is taken. */
  press?: (page: Page) => Promise<unknown>;
  /** Further pictures of the same screen. */
  states?: Record<string, Answers>;
};

/**
 * Far longer than the runner's pauses of 2.5 seconds after opening and after a press, so the
 * answer is still outstanding when the picture is taken.
 */
const LONG = 60_000;

/** The button of a coin's actions, in the languages of the pictures. */
const moreActions = /: (More actions|Weitere Aktionen|إجراءات أخرى)$/;

/** A coin as a push message names it. */
const solana = {id: 4, name: 'Solana', symbol: ''};
/**
 * Unlike the coin above, this one comes with its symbol; the portfolio's screens are opened with
 * it.
 */
const bitcoin = {id: 1, name: 'Bitcoin', symbol: 'BTC'};

/** The chips above the market's list: currency, period, sort. */
const chip = (page: Page, index: number) => page.getByRole('toolbar').getByRole('button').nth(index);

/**
 * Counting starts at 0, so this waits for the second tab, and one tab alone is not enough.
 */
const coinOpened = (page: Page) => page.getByRole('tab').nth(1).waitFor();

/** Waits until a screen has been loaded that is full of fields. */
const whenLoaded = (page: Page) => page.getByRole('textbox').first().waitFor();
/**
 * Here a single tab will do.
 */
const whenPaged = (page: Page) => page.getByRole('tab').first().waitFor();
const whenTitled = (page: Page) => page.getByRole('heading').first().waitFor();

/** The first drawing of the portfolios. */
const withFolios = (page: Page) => page.getByRole('radio', {name: /^BTC/}).first().waitFor();

/** It has a player, pictures, a quote, a list, links and related articles. */
const story = {article_id: 261440};
/**
 * Shares its id with the story, so the comments and the article belong together.
 */
const discussed = {
  id: story.article_id,
  title: 'What people talk about',
  link: 'http://localhost:4100/site/news/',
  publication: 1_780_000_000,
  relatedCount: 3,
};
/**
 * The id is repeated in the addresses of the poll's states. The picture of the results replaces it
 * by 2 and keeps the rest.
 */
const poll = {
  id: 1,
  title: 'How do you follow the market?',
  image: 'http://localhost:4100/pictures/polls/1.jpg',
};
/**
 * A valid but empty page, which shows the empty list rather than an error.
 */
const noComments = {items: [], page: 1, more: false, total: 0};
/** It has every kind of block. */
const post = {item: {id: 50225}};
/**
 * Several matches would make waitFor throw, hence the choice of the last. The pattern is anchored
 * at both ends, so a longer label that merely contains "Back" does not count.
 */
const whenOpened = (page: Page) =>
  page
    .getByLabel(/^(Back|Zurück|رجوع)$/)
    .last()
    .waitFor();

/**
 * Matches only a label that consists of these words alone, while moreActions wants a colon and a
 * space before them, as in "Bitcoin: More actions".
 */
const pressActions = (page: Page) =>
  page
    .getByLabel(/^(More actions|Weitere Aktionen|إجراءات أخرى)$/)
    .first()
    .click();

/** The screen before the lists fetches what they show. */
const openOwnPosts = async (page: Page) => {
  // The runner has already opened the list itself at this point; this goes to the screen before it
  // and enters the list again from there.
  await openScreen(page, 'SelvarPostSettingsScreen');
  // Only the count at the end of the name is matched, which spares the translations. It relies on
  // the sample data: exactly one button may end in "(3)", since a click on several matches throws.
  await page.getByRole('button', {name: /\(3\)$/}).click();
};

/** The pictures of each screen, by their names. */
export const screens: {[Route in StackRoute | TabRoute]: Record<string, ScreenShot<Route>>} = {
  News: {
    news: {
      states: {
        loading: {'/rubrics/all/': {delay: LONG}},
        error: {'/rubrics/': {status: 500}},
      },
    },
    newsStories: {
      // The stories are reached through the developer's screen, whose labels are matched in one
      // language only.
      press: async page => {
        await openScreen(page, 'DebugScreen');
        // The step up to the parent keeps the search within the label's own row, because the text
        // on the button does not say which row it belongs to.
        await page.getByText('Вызвать News Stories').locator('xpath=..').getByText('Открыть').click();
        // The close button shows that the stories have opened.
        await page
          .getByLabel(/^(Close|Schließen|إغلاق)$/)
          .last()
          .waitFor();
      },
    },
  },
  Market: {
    market: {
      states: {
        loading: {'/coins/ticker/': {delay: LONG}, '/start/': {delay: LONG}},
        error: {'/coins/ticker/': {status: 500}, '/start/': {status: 500}},
      },
    },
    marketSort: {press: page => chip(page, 2).click()},
    marketCurrency: {press: page => chip(page, 0).click()},
    coinActions: {press: page => page.getByRole('button', {name: moreActions}).nth(1).click()},
  },
  PollScreen: {
    poll: {
      params: {item: poll},
      press: whenOpened,
      states: {
        loading: {'/surveys/1/': {delay: LONG}},
        error: {'/surveys/1/': {status: 500}},
      },
    },
    pollResults: {params: {item: {...poll, id: 2}}, press: whenOpened},
  },
  MemeScreen: {
    memes: {
      press: whenOpened,
      states: {
        loading: {'/memes/': {delay: LONG}},
        none: {'/memes/': {body: {memes: [], page: 1, more: false}}},
        error: {'/memes/': {status: 500}},
      },
    },
  },
  ReadNewsScreen: {
    article: {
      params: story,
      press: whenOpened,
      states: {
        loading: {'/articles/261440/': {delay: LONG}},
        gone: {'/articles/261440/': {status: 410}},
      },
    },
    articleEnd: {
      params: story,
      user: 'ada',
      // The embedded frame comes first, then a second for the page to take its final height.
      // Scrolling earlier could stop short of the end if the page still grows.
      press: async page => {
        await page.locator('iframe').waitFor();
        await page.waitForTimeout(1000);
        // The wheel acts on what lies under the pointer, so the pointer has to be over the content
        // first. The point 180, 400 is inside even the narrow phone of 360 by 740.
        await page.mouse.move(180, 400);
        // More than the page is meant to be long; the browser stops at the end by itself.
        await page.mouse.wheel(0, 9000);
      },
    },
    articleComments: {
      params: {...story, toComments: true},
      user: 'ada',
      press: whenOpened,
      states: {
        loading: {'/comments/': {delay: LONG}},
        none: {'/comments/': {body: noComments}},
        error: {'/comments/': {status: 500}},
      },
    },
  },
  NewsCommentsScreen: {
    comments: {
      params: {item: discussed},
      press: whenOpened,
      states: {
        loading: {'/comments/': {delay: LONG}},
        none: {'/comments/': {body: noComments}},
        error: {'/comments/': {status: 500}},
      },
    },
    commentAnswer: {
      params: {item: discussed},
      user: 'ada',
      // Every comment may have such a button, so the first one is taken.
      press: page =>
        page
          .getByText(/^(Reply|Antworten|رد)$/)
          .first()
          .click(),
    },
    olderComments: {
      params: {item: discussed},
      user: 'ada',
      press: async page => {
        await page.mouse.move(180, 400);
        // A negative distance scrolls up, and the browser stops at the top.
        await page.mouse.wheel(0, -9000);
      },
    },
  },
  SimilarNewsScreen: {
    relatedNews: {
      params: {...story, title: '', link: '', from: 'post'},
      press: whenOpened,
      states: {
        loading: {'/related/': {delay: LONG}},
        none: {'/related/': {body: []}},
        error: {'/related/': {status: 500}},
      },
    },
  },
  NewsSearchScreen: {
    newsSearch: {
      // Types key by key as a user would, so the search sees each step from "b" to "bitcoin".
      // There must be just one text field on the page.
      press: page => page.getByRole('textbox').pressSequentially('bitcoin'),
      states: {
        loading: {'/articles/search/': {delay: LONG}},
        none: {'/articles/search/': {body: {items: [], page: 1, more: false}}},
        error: {'/articles/search/': {status: 500}},
      },
    },
  },
  CustomizeFeedScreen: {
    newsSources: {
      user: 'ada',
      press: whenOpened,
    },
    newsSourcesQuestion: {
      user: 'ada',
      // Pressing the link is what brings up the question, so this picture differs from newsSources
      // by this one click.
      press: page => page.getByRole('link').first().click(),
    },
  },
  CoinsSearchScreen: {
    coinsSearch: {
      press: page => page.getByRole('textbox').pressSequentially('coin'),
      states: {none: {'/coins/search/': {body: []}}, error: {'/coins/search/': {status: 500}}},
    },
  },
  CoinInfoScreen: {
    coin: {
      params: {item: solana},
      press: coinOpened,
    },
    coinAlerts: {params: {item: solana, page: 0}, press: coinOpened},
    coinCandles: {
      params: {item: solana},
      // Finds the period that starts with 24, climbs three levels to a container around it and
      // takes the last button in there. Another wrapper around the periods would change which
      // button that is. The number needs no translation, unlike the unit after it.
      press: page =>
        page.getByRole('radio', {name: /^24/}).locator('xpath=../../..').getByRole('button').last().click(),
      states: {
        loading: {'/charts/': {delay: LONG}},
        error: {'/charts/': {status: 500}},
      },
    },
    coinPrices: {
      params: {item: solana, page: 2},
      states: {
        loading: {'/price/exchanges/': {delay: LONG}},
        none: {'/price/exchanges/': {body: []}},
        error: {'/price/exchanges/': {status: 500}},
      },
    },
    coinNews: {
      params: {item: solana},
      // The fourth tab, counted from 0. In the states its answers are queued before the screen
      // opens, so they are ready when the tab asks for them.
      press: page => page.getByRole('tab').nth(3).click(),
      states: {
        loading: {'/articles/coins/': {delay: LONG}},
        none: {'/articles/coins/': {body: {items: [], page: 1, more: false}}},
        error: {'/articles/coins/': {status: 500}},
      },
    },
  },
  MarketCapNotifsScreen: {
    marketAlerts: {},
  },
  NotifScreen: {
    newCoinAlert: {params: {type: 'coins', isNew: true, coin_id: 1}},
    newMarketAlert: {params: {type: 'global', isNew: true}},
  },
  Portfolio: {
    portfolio: {user: 'ada', press: withFolios},
    portfolioSlice: {
      user: 'ada',
      // Waits for the drawing of the portfolios, then picks the slice by its symbol, which is the
      // same in every language.
      press: async page => {
        await withFolios(page);
        await page.getByRole('radio', {name: /^BTC/}).first().click();
      },
    },
    portfolioActions: {
      user: 'ada',
      // The buttons are looked for only once the portfolios are drawn, so the first match comes
      // from a filled screen.
      press: async page => {
        await withFolios(page);
        await page.getByRole('button', {name: moreActions}).first().click();
      },
    },
    noPortfolio: {user: 'boris', states: {error: {'/trevano/': {status: 500}}}},
  },
  AddCoinScreen: {
    coinPicker: {
      press: whenTitled,
      states: {error: {'/coins/ticker/': {status: 500}}},
    },
  },
  FolioTransactionScreen: {
    newTransaction: {params: {item: bitcoin}, user: 'ada', press: whenLoaded},
  },
  FolioCoinInfoScreen: {
    folioCoin: {params: {item: bitcoin}, user: 'ada', press: coinOpened},
    folioTransactions: {
      params: {item: bitcoin, page: 2},
      user: 'ada',
      press: coinOpened,
    },
  },
  FolioNotifsScreen: {folioAlerts: {user: 'ada', press: whenTitled}},
  NotificationCenterScreen: {
    notifications: {
      states: {
        none: {'?page=1': {body: {items: [], page: 1, pages: 0, total: 0}}},
      },
    },
  },
  NotificationSettingsScreen: {
    notificationSettings: {user: 'ada'},
  },
  NotificationTopicsScreen: {
    notificationTopics: {user: 'ada'},
  },
  AuthScreen: {
    signIn: {press: whenTitled},
    signInByMail: {press: page => page.getByRole('button').last().click()},
    register: {params: {register: true}, press: whenLoaded},
    nickname: {params: {confirmOauth: true, oauthMethod: 'google'}, press: whenLoaded},
  },
  CodeConfirmScreen: {
    code: {
      params: {verification: true, email: 'ada@example.com'},
      press: whenLoaded,
    },
  },
  Settings: {
    settings: {},
    settingsOfUser: {user: 'ada'},
    languages: {
      // Each language is listed under its own name. Exactly one of the three may be on the screen
      // at this moment, since the click does not choose between several.
      press: page => page.getByText(/^(English|Deutsch|العربية)$/).click(),
    },
    signInBenefits: {
      // No user is given, so this is pressed as a guest.
      press: page => page.getByText(/^(News settings|News-Einstellungen|إعدادات الأخبار)$/).click(),
    },
  },
  SubSettingsScreen: {
    appearance: {params: {type: 'style', header: 'Appearance'}},
  },
  FontScreen: {
    fontSize: {},
  },
  PolicyScreen: {
    policy: {params: {type: 'about', header: 'About us'}},
  },
  FeedbackScreen: {
    feedback: {params: {type: 'feedback', header: 'Feedback'}},
  },
  Selvar: {
    posts: {
      user: 'ada',
      states: {
        loading: {'/posts/': {delay: LONG}},
        error: {'/start/': {status: 500}},
      },
    },
    postsOfGuest: {},
  },
  PostEditorScreen: {
    postEditor: {user: 'ada'},
  },
  SelvarSettingsScreen: {
    postSettings: {user: 'ada'},
  },
  SelvarPostSettingsScreen: {
    newPost: {
      user: 'ada',
      press: whenTitled,
      states: {
        loading: {'/account/posts/': {delay: LONG}},
        error: {'/account/posts/': {status: 500}},
      },
    },
  },
  SelvarDraftsScreen: {
    ownPosts: {params: {type: 'published', headerText: 'Published'}, user: 'ada', press: openOwnPosts},
    noDrafts: {params: {type: 'drafts', headerText: 'Drafts'}, user: 'boris'},
  },
  NewsSettingsScreen: {
    newsSettings: {user: 'ada'},
  },
  FolioSecurityScreen: {
    lock: {press: whenTitled},
  },
  SecurityScreen: {
    passcode: {
      params: {isSetup: true},
      // Without exact, a name given as text also matches any longer name that contains it. One
      // digit leaves the passcode partly entered.
      press: page => page.getByRole('button', {name: '7', exact: true}).click(),
    },
  },
  OfflineModeScreen: {
    offlineMode: {
      press: async page => {
        await page.getByRole('switch').first().click();
        // Comes on top of the runner's own pause, so the switch has 4 seconds to take effect.
        await page.waitForTimeout(1500);
      },
    },
  },
  FolioBackupScreen: {
    backups: {
      user: 'ada',
      press: async page => {
        // The wait has to begin before the click, or a popup that opens at once would be missed.
        // It is awaited only two lines further down.
        const opened = page.waitForEvent('popup');
        await page.getByRole('switch').last().click();
        // The popup is matched in English in every look.
        await (await opened).getByText('Allow').click();
        // A switch that is on means the permission has arrived; saving makes sense only after
        // that.
        await page.getByRole('switch', {checked: true}).waitFor();
        const save = page.getByRole('button', {name: /^(Create copy|Sicherung erstellen|إنشاء نسخة)$/});
        // Two copies, one after the other, so that the list has more than one entry. The pause
        // gives each of them time to be stored before the next begins.
        for (let copies = 0; copies < 2; copies++) {
          await save.click();
          await page.waitForTimeout(1500);
        }
      },
    },
  },
  DebugScreen: {
    developer: {},
    promotion: {
      // Finds the button through the parent of its label, as newsStories does, but leaves the
      // waiting to the runner.
      press: page => page.getByText('Вызвать промо логин').locator('xpath=..').getByText('Открыть').click(),
    },
  },
  ApiErrorsScreen: {
    developerErrors: {},
  },
  AccountSettingsScreen: {
    ownAccount: {user: 'ada', press: whenLoaded},
    ownAccountEnd: {
      user: 'ada',
      // Playwright scrolls a field into view before it clicks, so this both shows the end of the
      // form and puts the focus into its last field.
      press: page => page.getByRole('textbox').last().click(),
    },
  },
  SelvarReadPostScreen: {
    post: {
      params: post,
      user: 'ada',
      press: whenOpened,
      states: {loading: {'/posts/50225/': {delay: LONG}}, gone: {'/posts/50225/': {status: 410}}},
    },
    postMiddle: {
      params: post,
      // No user is given, so a guest sees the post here. The distance of 900 is fixed, so what is
      // in view depends on the length of the sample post and on the font size.
      press: async page => {
        await page.mouse.move(180, 400);
        await page.mouse.wheel(0, 900);
      },
    },
    postEnd: {
      params: post,
      // Goes 1700 down instead of 900. This too is a fixed distance, unlike the 9000 used
      // elsewhere to run into the end, so a longer sample post needs a larger number.
      press: async page => {
        await page.mouse.move(180, 400);
        await page.mouse.wheel(0, 1700);
      },
    },
    postComments: {params: {...post, toComments: true}, user: 'ada', press: whenOpened},
    postActions: {params: post, user: 'ada', press: pressActions},
  },
  SelvarPostsScreen: {
    hashtagPosts: {
      params: {type: 'hashtags', item: {id: 3, name: 'defi'}},
      user: 'ada',
      press: whenOpened,
      states: {
        loading: {'/posts/hashtags/3/': {delay: LONG}},
        error: {'/posts/hashtags/3/': {status: 500}},
      },
    },
    tickerPosts: {params: {type: 'tickers', item: {id: 1, name: 'BTC'}}, press: whenOpened},
    postsOfDay: {params: {type: 'pod'}, press: whenOpened},
  },
  UserInfoScreen: {
    profile: {
      params: {id: 1},
      user: 'boris',
      press: whenOpened,
      states: {
        loading: {'/account/1/profile/': {delay: LONG}},
        error: {'/account/1/profile/': {status: 500}},
      },
    },
    profileEnd: {
      params: {id: 1},
      user: 'boris',
      press: async page => {
        // Scrolling before the tabs are there would move a page that has nothing to scroll yet.
        await whenPaged(page);
        await page.mouse.move(180, 400);
        await page.mouse.wheel(0, 9000);
      },
    },
    profileService: {
      params: {id: 1},
      user: 'boris',
      // Boris is signed in while the profile has the id 1, which the followers' picture gives to
      // ada, so this is someone else's profile.
      press: page => page.getByRole('tab').first().click(),
    },
    profileServiceRequest: {
      params: {id: 1},
      user: 'boris',
      // Continues from the same tab as profileService. The last button is looked up after the tab
      // was clicked, so it can be one that the tab has brought in.
      press: async page => {
        await page.getByRole('tab').first().click();
        await page.getByRole('button').last().click();
      },
    },
    profileComments: {
      params: {id: 1},
      // The third tab, seen by a guest.
      press: page => page.getByRole('tab').nth(2).click(),
      states: {none: {'/account/1/comments/': {body: {items: [], page: 1, more: false}}}},
    },
  },
  SelvarAuthorsScreen: {
    followers: {
      params: {type: 'followers', id: 1, nickname: 'ada'},
      user: 'ada',
      press: whenLoaded,
      states: {
        loading: {'/subscriptions/followers/': {delay: LONG}},
        none: {'/subscriptions/followers/': {body: {items: [], page: 1, more: false}}},
        error: {'/subscriptions/followers/': {status: 500}},
      },
    },
    blockedAuthors: {
      params: {type: 'blocked'},
      user: 'ada',
      press: whenTitled,
      states: {none: {'/blacklist/': {body: []}}},
    },
  },
  SelvarSearchScreen: {
    postSearch: {
      user: 'ada',
      // Sets the text in one go instead of key by key. The question mark in the addresses of the
      // states keeps them apart from longer ones such as "/posts/hashtags/3/".
      press: page => page.getByRole('textbox').last().fill('bit'),
      states: {
        loading: {'/posts/?': {delay: LONG}},
        none: {'/posts/?': {body: {posts: [], page: 1, more: false}}},
        error: {'/posts/?': {status: 500}},
      },
    },
    hashtagSearch: {
      user: 'ada',
      // The tab must be chosen before the text is filled in. The field is looked up anew after the
      // click, so the text lands in the one that is last at that moment.
      press: async page => {
        await whenLoaded(page);
        await page.getByRole('tab').last().click();
        await page.getByRole('textbox').last().fill('ing');
      },
    },
    ownSubscriptions: {params: {type: 'personal'}, user: 'ada', press: whenLoaded},
    authorsOfTheDay: {params: {type: 'top_authors'}, user: 'ada', press: whenLoaded},
  },
  SelvarSearchSettingsScreen: {
    searchSettings: {params: {type: 0}, press: whenTitled},
    searchPeriod: {
      params: {type: 0},
      // Open at the end, so the button's name may go on after the first word; the last match is
      // taken because several buttons can begin this way.
      press: page =>
        page
          .getByRole('button', {name: /^(More|Weitere|خيارات)/})
          .last()
          .click(),
    },
  },
  UserServiceScreen: {
    ownService: {user: 'ada', press: whenLoaded},
  },
  UserSpecScreen: {
    specializations: {params: {type: 'secondary', picked: [2]}, user: 'ada'},
  },
  PasswordChangeScreen: {
    newPassword: {params: {email: 'ada@example.com'}, press: whenLoaded},
  },
  AccountDeleteScreen: {
    deleteAccount: {user: 'ada', press: whenTitled},
  },
  ProfileRestoreScreen: {
    restoreAccount: {params: {}, press: whenTitled},
  },
};
