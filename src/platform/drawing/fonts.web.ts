import {Asset} from 'expo-asset';
import {fontFiles} from './fontFiles';
import type * as phone from './fonts';

const firstFaces = ['Inter-Medium', 'Inter-SemiBold'];

/** Of itself the browser fetches a face when the first text needs it, and by then the connection may be gone. */
const fetchFaces = (faces: string[]) => faces.forEach(face => void document.fonts.load(`16px "${face}"`));

/** Texts are shown in another face until theirs has come. */
export const loadFonts: typeof phone.loadFonts = async () => {
  const faces = Object.entries(fontFiles).map(
    ([face, file]) =>
      `@font-face{font-family:"${face}";src:url("${Asset.fromModule(file).uri}");font-display:swap}`,
  );
  const sheet = document.createElement('style');
  sheet.textContent = faces.join('');
  document.head.append(sheet);
  fetchFaces(firstFaces);
};

export const loadOtherFonts: typeof phone.loadOtherFonts = () => fetchFaces(Object.keys(fontFiles));
