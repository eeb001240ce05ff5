/*
 * Renders each drawing of the icon table to SVG text and checks that it parses, has no gaps in its
 * values and refers to ids of its own; some drawings must also ignore the colour passed in.
 */
import {parse} from 'react-native-svg';
import {toSvg} from './glyph';
import type {IconName} from './names';
import {iconTable} from './table';

const names = Object.keys(iconTable) as IconName[];

test.each(names)('%s can be read and finds its own gradients, masks and clips', name => {
  const xml = toSvg(iconTable[name], 24, '#123456');
  expect(parse(xml)).toBeTruthy();
  // A brace left over would be an {ink} that got no colour.
  expect(xml).not.toMatch(/NaN|undefined|[{}]/);
  const ids = [...xml.matchAll(/ id="(\w+)"/g)].map(([, id]) => id);
  expect(new Set(ids).size).toBe(ids.length);
  expect(ids).toEqual(expect.arrayContaining([...xml.matchAll(/url\(#(\w+)\)/g)].map(([, id]) => id)));
});

test.each<IconName>([
  'ripple',
  'heart',
  'info_farming',
  'policy_bg',
  'promo_auth_bg',
  'qv_pattern_icon',
  'qv_logo_w_text',
  'qv_logo_small',
])('%s keeps its own colours', name => {
  expect(toSvg(iconTable[name], 24, 'red')).toBe(toSvg(iconTable[name], 24, 'blue'));
});
