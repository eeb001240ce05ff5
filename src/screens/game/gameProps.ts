import type {FarmingData, FarmingMissionLists} from '#/types/farming';

export type GameScreen = 'onboarding' | 'main' | 'missions' | 'friends' | 'boost' | 'boost_penalty';

/** What the menu leads to; the overlay decides which form the boosts take. */
export type GamePage = 'main' | 'missions' | 'friends' | 'boost';

/** What lies over the screens: the help page, the one-time bonus, and the invitations with the friends' codes. */
export type GameDialog = 'help' | 'bonus' | 'invitation';

/**
 * What tabs, dialogs and menu can do. Always the same functions, which look at the newest state when they are called.
 */
export type Play = {
  hide: () => void;
  goTo: (page: GamePage) => void;
  open: (dialog: GameDialog) => void;
  close: (dialog: GameDialog) => void;
  /** Unfolds the menu or folds it. */
  setMenu: (isOpen: boolean) => void;
  /** The user has agreed: the game begins, now and at each later opening. */
  endOnboarding: () => void;
  /** Takes the points of a finished cycle, unless the game is busy. */
  claim: () => void;
  /** Takes the one-time bonus. */
  claimBonus: () => void;
  /** Reports a visited page, or with its `reward` takes that of a fulfilled mission. */
  tapMission: (code: string, reward?: number) => void;
  /** Opens the place where the mission can be done. */
  goToMission: (code: string) => void;
  /** The invitation with the user's own link and code. */
  invitation: () => string;
  /** The address of the picture that goes with it. */
  invitationPicture: () => string | undefined;
  copyInvitation: () => void;
  /** While something is shared the game stays open, though the app leaves the front. */
  setSharing: (isSharing: boolean) => void;
  /** Applies a friend's code. One that comes while the game is busy waits; only the latest does. */
  applyCode: (code: string, onAnswer: (isAccepted: boolean) => void) => void;
  /** The user follows a link to get more invitations. */
  reportInviteRequest: () => void;
};

/** What the overlay hands to every tab and dialog and to the menu. They read nothing of the game from the store. */
export type GameProps = {
  screen: GameScreen;
  /** As the server has last told it; empty when nothing is known yet. */
  game: Partial<FarmingData>;
  missions: Partial<FarmingMissionLists>;
  /** The game is being loaded, or a claim is on its way. */
  isFetching: boolean;
  /** The game is over for everybody. */
  hasEnded: boolean;
  isMenuOpen: boolean;
  play: Play;
};
