import {StyleSheet} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import type {LegendEntry} from '#/model/folioLegend';
import {sliceOutline, type Slice} from './donut';

type Props = {
  legend: LegendEntry[];
  slices: Slice[];
  /** The index of the lifted slice; -1 for none. */
  active: number;
};

/** The side of the area that the ring fills and is tapped in. */
export const RING_AREA = 220;
const SIDE = 260;
const overhang = (RING_AREA - SIDE) / 2;

const ring = {centre: SIDE / 2, outer: 111.2, inner: 88.5, corner: 0.9};
const lifted = {centre: SIDE / 2, outer: 118.6, inner: 82.1, corner: 1.4};
/** Closes the hairlines between neighbours. */
const SEAM = 0.45;

/** The ring of a portfolio's coins. The chosen one stands out of it. */
export function DonutChart({legend, slices, active}: Props) {
  // One path for all slices of a colour: there are far fewer of them.
  const outlines = new Map<string, string>();
  legend.forEach(({color}, index) => {
    const outline = sliceOutline(slices[index], index === active ? lifted : ring);
    outlines.set(color, (outlines.get(color) ?? '') + outline);
  });
  return (
    <Svg width={SIDE} height={SIDE} style={styles.ring}>
      {[...outlines].map(([color, outline]) => (
        <Path key={color} d={outline} fill={color} stroke={color} strokeWidth={SEAM} />
      ))}
    </Svg>
  );
}

const styles = StyleSheet.create({
  // It reaches over the edges of its area, which stays where it is in every layout direction.
  ring: {position: 'absolute', top: overhang, left: overhang, pointerEvents: 'none'},
});
