import {Asset} from 'expo-asset';
import {fontFiles} from './fontFiles';
import type * as phone from './fonts';

const firstFaces = ['Inter-Medium', 'Inter-SemiBold'];

/** Without a connection the texts stay in another face. */
const fetchFace = (face: FontFace) => void face.load().catch(() => {});

function addFaces() {
  for (const [name, file] of Object.entries(fontFiles)) {
    const face = new FontFace(name, `url("${Asset.fromModule(file).uri}")`, {display: 'swap'});
    document.fonts.add(face);
    if (firstFaces.includes(name)) fetchFace(face);
  }
}

/** Texts are shown in another face until theirs has come. It is made while the saved state is being read. */
export const loadFonts: typeof phone.loadFonts = async () => {
  setTimeout(addFaces, 0);
};

/** Of itself the browser fetches a face when the first text needs it, and by then the connection may be gone. */
export const loadOtherFonts: typeof phone.loadOtherFonts = () => document.fonts.forEach(fetchFace);
