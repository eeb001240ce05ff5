import type {ComponentType} from 'react';
import {BonusDialog} from './BonusDialog';
import type {GameDialog, GameProps, GameScreen} from './gameProps';
import {MainTab} from './main/MainTab';

type Part = ComponentType<GameProps>;

/** What each screen shows under the header. */
export const tabs: Partial<Record<GameScreen, Part>> = {
  main: MainTab,
};

/** Drawn while they are open; later ones lie above earlier ones. */
export const dialogs: Partial<Record<GameDialog, Part>> = {
  bonus: BonusDialog,
};

/** What surrounds the tabs: the `ground` lies behind them, the `menu` over their foot. */
export const surroundings: {ground?: ComponentType; menu?: Part} = {};
