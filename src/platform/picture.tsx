import {Image, type ImageContentFit, type ImageSource, type ImageStyle} from 'expo-image';
import type {StyleProp} from 'react-native';

export type PictureProps = {
  /** A built-in picture, or an address. */
  source: number | ImageSource | string | null;
  style?: StyleProp<ImageStyle>;
  resizeMode?: ImageContentFit;
};

/** A picture from the app or the network, kept on the device once it was loaded. */
export const Picture = ({source, style, resizeMode = 'cover'}: PictureProps) => (
  <Image source={source} style={style} contentFit={resizeMode} cachePolicy="memory-disk" transition={0} />
);
