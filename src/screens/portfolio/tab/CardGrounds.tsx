/*
 * Draws empty card shapes as placeholders while the real cards are on their way.
 */
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {useFolioCardHeight} from '#/components/portfolio/FolioCoinCard';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {SCREENFUL} from './useGradually';

/** Between two cards. */
export const CARD_GAP = 4;

/** Stands for the coins' cards until they are drawn. */
export function CardGrounds({count}: {count: number}) {
  const {getStyle} = useApp();
  // Taken from the module of the real cards, so that the list doesn't jump when they come.
  const height = useFolioCardHeight();
  // Never more than SCREENFUL; with fewer coins there is one for each.
  return Array.from({length: Math.min(SCREENFUL, count)}, (_, index) => (
    <ShadowContainer key={index} softShadow style={[getStyle(styles.ground), {height}]} />
  ));
}

const styles = styleTable({
  ground: {
    marginBottom: CARD_GAP,
    marginHorizontal: 16,
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
  },
});
