/*
 * Draws all of iconNames, all of images and two looping animations, one section each. The startup
 * logo is imported statically, while the cube's film is a separate import that suspends CubeFilm,
 * so the boundary in index.tsx shows nothing of the page until it arrives.
 */
import {use} from 'react';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {iconNames} from '#/icons/names';
import startupLogoAnimation from '#/images/animations/startupLogoAnimation.json';
import {images} from '#/images/images';
import {Animation} from '#/platform/drawing/animation';
import {Named, Section} from './Section';

/**
 * Started once, as the module loads: use() needs the same promise on each render, and one made
 * inside CubeFilm would be new every time and suspend again.
 */
const cubeFilm = import('#/images/animations/farmingCubeAnimation.json');

function CubeFilm() {
  const {default: film} = use(cubeFilm);
  return <Animation source={film} loop style={{width: 192, height: 192}} />;
}

export function Drawings() {
  const {getColor} = useApp();
  return (
    <>
      <Section title="Icons">
        {iconNames.map(name => (
          <Named key={name} name={name}>
            <Icon name={name} size={32} color={getColor('dark_white')} />
          </Named>
        ))}
      </Section>
      <Section title="Pictures">
        {Object.entries(images).map(([name, source]) => (
          <Named key={name} name={name}>
            <QvBaseImage source={source} width={72} height={72} resizeMode="contain" />
          </Named>
        ))}
      </Section>
      <Section title="Animations">
        <Animation source={startupLogoAnimation} loop style={{width: 180, height: 360}} />
        <CubeFilm />
      </Section>
    </>
  );
}
