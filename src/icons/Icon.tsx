import type {StyleProp, ViewStyle} from 'react-native';
import {StyleSheet} from 'react-native';
import {isRTL} from '#/platform/drawing/layoutDirection';
import {SvgPicture} from '#/platform/drawing/svgPicture';
import {toSvg} from './glyph';
import type {IconName} from './names';
import {iconTable} from './table';

type Props = {
  name?: IconName;
  size?: number;
  color?: string;
  /** Of the box that it is drawn in; without them it is a square of `size`. */
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  /** Mirrors it where the layout runs from right to left. */
  rtl?: boolean;
  /** A drawing from the server, which takes the place of the table's. */
  customXml?: string;
  /** Gives that drawing the icon's colour. */
  injectColors?: boolean;
};

/** The drawing with its six-digit fills and strokes in another colour. */
const recolour = (xml: string, color: string) =>
  xml.replace(/(stroke|fill)="#[0-9a-fA-F]{6}"/g, `$1="${color}"`);

const mirror = {scaleX: -1};

/** The style with the mirroring after its own transforms. */
function mirrored(style: StyleProp<ViewStyle>): ViewStyle {
  const flat = StyleSheet.flatten(style) ?? {};
  const own = Array.isArray(flat.transform) ? flat.transform : [];
  return {...flat, transform: [...own, mirror]};
}

const drawn = new Map<string, string>();

/** The drawing of an icon; each is put together once. */
function xmlOf(name: IconName | undefined, size: number, color: string) {
  const glyph = name && Object.hasOwn(iconTable, name) ? name : 'test';
  const key = `${glyph} ${size} ${color}`;
  let xml = drawn.get(key);
  if (!xml) {
    xml = toSvg(iconTable[glyph], size, color);
    drawn.set(key, xml);
  }
  return xml;
}

/** An icon of the table, or a drawing from the server. */
export function Icon({
  name,
  size = 20,
  color = '#FFF',
  width,
  height,
  style,
  rtl = false,
  customXml = '',
  injectColors = false,
}: Props) {
  const custom = injectColors ? recolour(customXml, color) : customXml;
  return (
    <SvgPicture
      xml={custom || xmlOf(name, size, color)}
      isOwn={!custom}
      width={width || size}
      height={height || size}
      style={rtl && isRTL() ? mirrored(style) : style}
    />
  );
}
