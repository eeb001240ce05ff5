import {Asset} from 'expo-asset';
import {fontFiles} from './fontFiles';
import type * as phone from './fonts';

/** The browser fetches a face when the first text needs it; until then it shows the text in another one. */
export const loadFonts: typeof phone.loadFonts = async () => {
  const faces = Object.entries(fontFiles).map(
    ([face, file]) =>
      `@font-face{font-family:"${face}";src:url("${Asset.fromModule(file).uri}");font-display:swap}`,
  );
  const sheet = document.createElement('style');
  sheet.textContent = faces.join('');
  document.head.append(sheet);
};
