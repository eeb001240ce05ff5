/*
 * Draws a picture through expo-image, with a CSS filter that takes its colours out.
 */
import {Image} from 'expo-image';
import type {PictureProps} from './picture';

export const GrayPicture = ({source, style, resizeMode}: PictureProps) => (
  <Image source={source} style={[style, {filter: 'grayscale(1)'} as object]} contentFit={resizeMode} />
);
