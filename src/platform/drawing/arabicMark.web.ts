/*
 * Adds nothing whatever the style, so callers needn't tell platforms apart.
 */
import type * as phone from './arabicMark';

export const arabicMark: typeof phone.arabicMark = () => '';
