import {isRTL} from './layoutDirection';
import type * as phone from './leadingEdge';

// Phones mirror the two sides by themselves.
export const leadingEdge: typeof phone.leadingEdge = () => ({textAlign: isRTL() ? 'right' : 'left'});

export const trailingEdge: typeof phone.trailingEdge = () => ({textAlign: isRTL() ? 'left' : 'right'});
