import {View} from 'react-native';
import type {SvgPictureProps} from './svgPicture';

const addresses = new Map<string, string>();

function addressOf(xml: string) {
  let address = addresses.get(xml);
  if (!address) {
    address = `data:image/svg+xml,${encodeURIComponent(xml)}`;
    addresses.set(xml, address);
  }
  return address;
}

/** Drawn as a picture: its ids are its own, and scripts in it never run. */
export const SvgPicture = ({xml, width, height, style}: SvgPictureProps) => (
  <View style={[{width, height}, style]}>
    <img src={addressOf(xml)} width={width} height={height} alt="" draggable={false} />
  </View>
);
