import {setStringAsync} from 'expo-clipboard';

/** Fails where the system refuses. */
export const copyText = async (text: string) => {
  if (!(await setStringAsync(text))) throw new Error('The text was not copied');
};
