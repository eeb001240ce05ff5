import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/** The texts of the dialogs about a coin or a portfolio. */
export const dialogTexts = styleTable({
  title: {
    marginTop: 8,
    marginBottom: 16,
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_light',
  },
  warning: {
    marginTop: 16,
    marginBottom: 24,
    textAlign: 'center',
    fontSize: 12,
    lineHeight: 18,
    fontFamily: font(400),
    color: 'medium_light',
  },
});
