import film from '#/images/animations/farmingCubeAnimation.json';
import {Animation} from '#/platform/drawing/animation';

export const CubeFilm = ({size}: {size: number}) => (
  <Animation source={film} loop style={{width: size, height: size}} />
);
