/*
 * Checks the colour and font helpers against literal results, which also fix a few palette entries
 * and the fallback of the font table.
 */
import {colors, font, hex2rgba, injectTheme, type ThemeKey} from './theme';

test.each([
  ['#000', 80, 'rgba(0,0,0,0.8)'],
  ['2F3C42', 40, 'rgba(47,60,66,0.4)'],
  ['#FFF', 100, 'rgba(255,255,255,1)'],
])('%s at %d %% is %s', (hex, opacity, text) => {
  expect(hex2rgba(hex, opacity)).toBe(text);
});

const inDarkMode = ({key}: {key: ThemeKey}) => colors({color: key, isDark: true});

test('theme keys of a style become colours, all else stays', () => {
  const styles = {
    color: 'dark_white',
    backgroundColor: 'red',
    textAlign: 'left',
    fontSize: 14,
    transform: [{scale: 2}],
  };
  // `red` is a valid colour but no palette key, so it stays, as do the number and the nested
  // array.
  expect(injectTheme({styles, callback: inDarkMode})).toEqual({...styles, color: '#FFFFFF'});
  expect(injectTheme({styles: undefined, callback: inDarkMode})).toEqual({});
});

test.each([
  [600, true, true, 'Inter-SemiBoldItalic'],
  [700, true, true, 'Oswald-Bold'],
  [900, true, false, 'Inter-Black'],
  [800, false, false, 'Inter-Regular'],
])('weight %d, display %s, italic %s', (weight, display, italic, face) => {
  expect(font(weight, display, italic)).toBe(face);
});
