import {loadAsync} from 'expo-font';
import {fontFiles} from './fontFiles';

/** Makes the faces of the theme available to texts. */
export const loadFonts = () => loadAsync(fontFiles);

/** In a browser the faces that the first screen doesn't use come later. */
export const loadOtherFonts = () => {};
