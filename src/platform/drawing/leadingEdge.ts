import type {TextStyle} from 'react-native';

/** Lets the lines of a text begin where the layout does, whatever language the text is in. */
export const leadingEdge = (): Pick<TextStyle, 'textAlign'> => ({textAlign: 'left'});

/** Lets them end where the layout does. */
export const trailingEdge = (): Pick<TextStyle, 'textAlign'> => ({textAlign: 'right'});
