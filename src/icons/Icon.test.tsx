/*
 * Checks what `Icon` hands to the renderer. Both platform modules are mocked, so no picture is
 * drawn: each case renders the icon, then compares the recorded props.
 */
import {render} from '@testing-library/react-native';
import type {ComponentProps} from 'react';
import {isRTL} from '#/platform/drawing/layoutDirection';
import {SvgPicture} from '#/platform/drawing/svgPicture';
import {toSvg} from './glyph';
import {Icon} from './Icon';
import type {IconName} from './names';
import {iconTable} from './table';

jest.mock('#/platform/drawing/layoutDirection', () => ({isRTL: jest.fn()}));
jest.mock('#/platform/drawing/svgPicture', () => ({SvgPicture: jest.fn(() => null)}));

/** What the renderer is given. */
function drawn(props: ComponentProps<typeof Icon>, rightToLeft = false) {
  // Set before rendering, since `Icon` asks during the render. The value would otherwise persist
  // from the previous case.
  jest.mocked(isRTL).mockReturnValue(rightToLeft);
  render(<Icon {...props} />);
  // The first argument of the latest call holds the props.
  return jest.mocked(SvgPicture).mock.lastCall![0];
}

// `constructor` exists on every plain object by inheritance, so a bare lookup would find a
// function; `Object.hasOwn` turns it down.
test.each<[string, IconName | undefined, IconName]>([
  ['its own drawing', 'search', 'search'],
  ['the house without a name', undefined, 'test'],
  ['the house for an empty name', '' as IconName, 'test'],
  ['the house for a name that only objects know', 'constructor' as IconName, 'test'],
])('draws %s', (_, name, expected) => {
  expect(drawn({name, size: 16, color: '#123456'}).xml).toBe(toSvg(iconTable[expected], 16, '#123456'));
});

// In the last row the width 0 is falsy and gives way to `size`, hence 20 by 30.
test.each([
  [{}, 20, 20],
  [{size: 12}, 12, 12],
  [{size: 20, width: 40}, 40, 20],
  [{size: 20, width: 0, height: 30}, 20, 30],
])('the box of %j is %d by %d', (props, width, height) => {
  expect(drawn({name: 'check', ...props})).toMatchObject({width, height});
});

/**
 * The margin shows that other styles survive, the rotation that the order of transforms is kept.
 */
const turned = {margin: 4, transform: [{rotate: '90deg'}]};

test.each([
  ['left to right, it stays', false, true, turned, turned],
  ['right to left, it stays unless asked', true, false, turned, turned],
  [
    'right to left, after its own turn',
    true,
    true,
    turned,
    {margin: 4, transform: [{rotate: '90deg'}, {scaleX: -1}]},
  ],
  ['right to left, without a style', true, true, undefined, {transform: [{scaleX: -1}]}],
])('mirroring: %s', (_, rightToLeft, rtl, style, expected) => {
  expect(drawn({name: 'arrow_left', rtl, style}, rightToLeft).style).toEqual(expected);
});

// Just double-quoted fills and strokes of exactly six hex digits change; three or eight digits,
// single quotes and `stop-color` stay.
test.each([
  ['<path fill="#aB12eF" stroke="#000000"/>', '<path fill="#E05353" stroke="#E05353"/>'],
  ['<path fill="#fff" stroke="none"/>', '<path fill="#fff" stroke="none"/>'],
  ['<path fill="#11223344"/>', '<path fill="#11223344"/>'],
  ["<path fill='#112233'/>", "<path fill='#112233'/>"],
  ['<stop stop-color="#112233"/>', '<stop stop-color="#112233"/>'],
])('a server drawing %s takes the colour as %s', (customXml, expected) => {
  const props = {name: 'search', color: '#E05353', customXml} as const;
  expect(drawn({...props, injectColors: true}).xml).toBe(expected);
  expect(drawn(props).xml).toBe(customXml);
});
