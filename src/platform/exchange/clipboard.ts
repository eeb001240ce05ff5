import {setStringAsync} from 'expo-clipboard';

/** Whether the text now lies on the clipboard; a browser may refuse it. */
export const copyText = (text: string) => setStringAsync(text).catch(() => false);
