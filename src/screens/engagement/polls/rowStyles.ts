import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/** What the rows of a question share, before and after the vote. */
export const rowStyles = styleTable({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 40,
    marginBottom: 8,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: 'pollsGrey',
  },
  title: {flexShrink: 1, fontSize: 12, lineHeight: 16, fontFamily: font(500), color: 'dark_white'},
});
