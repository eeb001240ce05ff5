import {View} from 'react-native';
import {images} from '#/images/images';
import {SvgMask} from '#/platform/drawing/svgMask';
import {useReducedMotion} from '#/platform/drawing/useReducedMotion';
import {Rotator} from '../loaders/Rotator';
import {QvBaseImage} from '../pictures/QvBaseImage';
import {sector} from './sector';

type Props = {
  picture: 'farming' | 'farmingVortex';
  size: number;
  /** Milliseconds of one turn. */
  duration: number;
  /** So much of it has lost its colours, from the top on and clockwise. A whole circle stands still. */
  grayDegrees?: number;
};

/** A slowly turning picture of the game. */
export function TurningPicture({picture, size, duration, grayDegrees}: Props) {
  const rests = useReducedMotion();
  const square = {width: size, height: size};
  const draw = (gray: boolean) => <QvBaseImage source={images[picture]} gray={gray} {...square} />;
  if (grayDegrees !== undefined && grayDegrees >= 360) return draw(true);
  const turn = (gray: boolean) => (rests ? draw(gray) : <Rotator duration={duration}>{draw(gray)}</Rotator>);
  return (
    <View style={square}>
      {turn(false)}
      {/* Also drawn at no degrees: both must have begun together to turn in step. */}
      {grayDegrees === undefined ? null : <SvgMask svg={sector(grayDegrees)}>{turn(true)}</SvgMask>}
    </View>
  );
}
