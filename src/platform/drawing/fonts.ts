import {loadAsync} from 'expo-font';
import {fontFiles} from './fontFiles';

/** Makes the faces of the theme available to texts. */
export const loadFonts = () => loadAsync(fontFiles);
