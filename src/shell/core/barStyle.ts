import {appSetBarStyleAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {colors} from '#/theme/theme';
import {getRun} from './run';

/** Fits the system's bars to what is shown: the dark splash, else a screen in the user's theme. */
export function setBarStyle({
  noSafeArea = false,
  isOverDark = getRun().showLoader,
  customColor,
}: {noSafeArea?: boolean; isOverDark?: boolean; customColor?: string} = {}) {
  const isDark = store.getState().app.style_params.dark_theme;
  const barColor = customColor ?? colors({color: isOverDark ? 'qvDark' : 'contentBackground', isDark});
  const barStyle = isDark || isOverDark ? 'light-content' : 'dark-content';
  store.dispatch(appSetBarStyleAction({barColor, noSafeArea, barStyle}));
}
