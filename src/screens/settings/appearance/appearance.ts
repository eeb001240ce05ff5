import {AppConstants} from '#/constants/AppConstants';
import type {StyleParams} from '#/types/settings';

type MainScreen = StyleParams['main_screen'];

/** A tap on the chosen main screen switches it off, and another one takes its place. */
export function mainScreenAfter(tapped: MainScreen, current: MainScreen): MainScreen {
  if (tapped !== current) return tapped;
  return current === 'News' ? 'Coins' : 'News';
}

export const reportedMainScreen: Record<MainScreen, string> = {
  News: 'News',
  Coins: 'MarketCap',
  Folio: 'Trevano',
  Selvar: 'Trevano',
};

/** How the analytics name a font scale: "large 3" for 1.3. */
export function reportedFontSize(scale: number) {
  const steps = Math.round(Math.abs(scale - 1) * 10);
  if (!steps) return 'medium';
  return `${scale > 1 ? 'large' : 'small'} ${steps}`;
}

const {minFontMultiplier: least, maxFontMultiplier: most} = AppConstants;

/** The scale at a place of the slider, from 0 at its start to 1 at its end: a tenth. */
export function scaleAt(place: number) {
  const inside = Math.min(1, Math.max(0, place));
  return Math.round((least + inside * (most - least)) * 10) / 10;
}

export const placeOf = (scale: number) => (scale - least) / (most - least);
