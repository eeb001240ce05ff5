import {Image, type ImageStyle} from 'expo-image';
import type {StyleProp} from 'react-native';
import {GrayPicture} from './grayPicture';

export type PictureProps = {
  /** A built-in picture, or an address. */
  source: number | {uri: string} | string | null;
  style?: StyleProp<ImageStyle>;
  resizeMode?: 'cover' | 'contain' | 'fill';
  /** Draws it without its colours. */
  gray?: boolean;
};

/** A picture from the app or the network, kept on the device once it was loaded. */
export const Picture = ({source, style, resizeMode = 'cover', gray = false}: PictureProps) =>
  gray ? (
    <GrayPicture source={source} style={style} resizeMode={resizeMode} />
  ) : (
    <Image source={source} style={style} contentFit={resizeMode} cachePolicy="memory-disk" transition={0} />
  );
