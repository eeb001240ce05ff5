import {Platform, type View} from 'react-native';

/** Takes a picture of a mounted view, which needs `collapsable={false}`; returns its address. */
export async function capture(view: View): Promise<string> {
  const {captureRef} = await import('react-native-view-shot');
  // Other apps can read a file of this one on iPhones only.
  const result = Platform.OS === 'ios' ? 'tmpfile' : 'data-uri';
  return captureRef(view, {format: 'jpg', quality: 0.9, result});
}
