import {account} from './account';
import {analyticsNames} from './analyticsNames';
import {game} from './game';
import {market} from './market';
import {navigation} from './navigation';
import {portfolio} from './portfolio';
import {posts} from './posts';
import {services} from './services';
import {settingsMenus} from './settingsMenus';
import {sizes} from './sizes';
import {tooltips} from './tooltips';

/** The app's fixed values. Copy a record before changing it. */
export const AppConstants = {
  ...sizes,
  ...navigation,
  ...market,
  ...portfolio,
  ...analyticsNames,
  ...settingsMenus,
  ...account,
  ...posts,
  ...game,
  ...tooltips,
  ...services,
} as const;
