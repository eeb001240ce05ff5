/*
 * Draws the background, changes its screen twice and reads the picture sources in tree order, in
 * which a later one lies over an earlier one.
 */
import {screen} from '@testing-library/react-native';
import {draw} from '#/components/forTests';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {images} from '#/images/images';
import {Background} from './Background';

const pictures = () => screen.UNSAFE_getAllByType(QvBaseImage).map(({props}) => props.source);

test('a screen’s picture stays beneath the next one, so that nothing flashes through', () => {
  const {redraw} = draw(<Background screen="main" />);
  redraw(<Background screen="boost" />);
  expect(pictures()).toEqual([images.farmingMainBG, images.farmingBoostBG]);
  // The oldest picture goes; main comes back as a new one on top.
  redraw(<Background screen="main" />);
  expect(pictures()).toEqual([images.farmingBoostBG, images.farmingMainBG]);
});
