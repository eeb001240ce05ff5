import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

const plain = {fontSize: 12, lineHeight: 17, fontFamily: font(400), color: 'dark_light'} as const;

/** How the texts of a post look, whether they are read or written. */
export const postTexts = styleTable({
  title: {fontSize: 24, lineHeight: 30, fontFamily: font(600), color: 'dark_light'},
  header: {fontSize: 18, lineHeight: 25, fontFamily: font(600), color: 'dark_light'},
  preview: plain,
  text: plain,
  video: plain,
  quote: {fontSize: 14, lineHeight: 23, fontFamily: font(600), fontStyle: 'italic', color: 'dark_light'},
  author: {fontSize: 12, lineHeight: 20, fontFamily: font(400), color: 'dark_light'},
});
