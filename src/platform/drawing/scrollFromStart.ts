import {Platform, type ScrollView} from 'react-native';
import {isRTL} from './layoutDirection';

type Place = {
  /** Measured from where reading begins. */
  offset: number;
  /** How far the view scrolls at most. */
  most: number;
  animated: boolean;
};

/** Scrolls a view sideways. Each platform counts differently where the layout runs from right to left. */
export function scrollFromStart(view: ScrollView | null, {offset, most, animated}: Place) {
  const countsFromLeft = Platform.OS === 'android' && isRTL();
  view?.scrollTo({x: countsFromLeft ? most - offset : offset, animated});
}
