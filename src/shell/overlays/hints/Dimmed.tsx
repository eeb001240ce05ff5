/*
 * Draws a dark sheet over the whole window as an SVG and leaves the given holes clear. It takes no
 * touches, so they reach what lies around or beneath it.
 */
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {SvgPicture} from '#/platform/drawing/svgPicture';
import type {Hole} from './holes';

/** The screen beneath lies in the dark, but for the holes. */
export function Dimmed({holes}: {holes: Hole[]}) {
  const {width, height} = useWindowDimensions();
  // In the mask, white keeps the dark sheet and black removes it. Hole coordinates are window
  // coordinates, because the view box has the window's size.
  const cut = holes.map(
    ({x, y, borderRadius, ...size}) =>
      `<rect x="${x}" y="${y}" width="${size.width}" height="${size.height}" rx="${borderRadius}" fill="#000"/>`,
  );
  const xml = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><mask id="holes" maskUnits="userSpaceOnUse" x="0" y="0" width="${width}" height="${height}"><rect width="${width}" height="${height}" fill="#fff"/>${cut.join('')}</mask><rect width="${width}" height="${height}" fill="#000" fill-opacity="0.8" mask="url(#holes)"/></svg>`;
  return (
    <View style={[StyleSheet.absoluteFill, {pointerEvents: 'none'}]}>
      <SvgPicture xml={xml} width={width} height={height} />
    </View>
  );
}
