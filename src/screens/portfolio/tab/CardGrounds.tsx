import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {SCREENFUL} from './useGradually';

/** Stands for the coins' cards until they are drawn. */
export function CardGrounds({count}: {count: number}) {
  const {getStyle} = useApp();
  return Array.from({length: Math.min(SCREENFUL, count)}, (_, index) => (
    <ShadowContainer key={index} softShadow style={getStyle(styles.ground)} />
  ));
}

const styles = styleTable({
  ground: {
    height: 88,
    marginBottom: 4,
    marginHorizontal: 16,
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
  },
});
