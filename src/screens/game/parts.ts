import type {ComponentType} from 'react';
import {BonusDialog} from './BonusDialog';
import type {GameDialog, GameProps, GameScreen} from './gameProps';
import {BoostTab} from './boost/BoostTab';
import {FriendsTab} from './friends/FriendsTab';
import {InvitationDialog} from './friends/InvitationDialog';
import {HelpPage} from './HelpPage';
import {MainTab} from './main/MainTab';
import {GameMenu} from './menu/GameMenu';
import {MissionsTab} from './missions/MissionsTab';
import {Onboarding} from './Onboarding';
import {Particles} from './Particles';

type Part = ComponentType<GameProps>;

/** What each screen shows under the header. */
export const tabs: Record<GameScreen, Part> = {
  onboarding: Onboarding,
  main: MainTab,
  missions: MissionsTab,
  friends: FriendsTab,
  boost: BoostTab,
  boost_penalty: BoostTab,
};

/** Drawn while they are open; later ones lie above earlier ones. */
export const dialogs: Record<GameDialog, Part> = {
  invitation: InvitationDialog,
  help: HelpPage,
  bonus: BonusDialog,
};

/** What surrounds the tabs: the `ground` lies behind them, the `menu` over their foot. */
export const surroundings: {ground: ComponentType; menu: Part} = {ground: Particles, menu: GameMenu};
