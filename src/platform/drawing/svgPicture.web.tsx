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

/** The app's own drawing in this box, whatever size is written in it. */
const inBox = (xml: string, width: number, height: number) =>
  xml.replace(/ width="[^"]*" height="[^"]*"/, ` width="${width}" height="${height}"`);

/**
 * A foreign drawing is a picture: its ids are its own, and scripts in it never run. The browser makes a document for
 * each, which takes long, so the app's own drawings without ids become part of the page.
 */
export const SvgPicture = ({xml, width, height, style, isOwn = false}: SvgPictureProps) => (
  <View style={[{width, height}, style]}>
    {isOwn && !xml.includes(' id="') ? (
      <div
        style={{display: 'flex', width, height}}
        dangerouslySetInnerHTML={{__html: inBox(xml, width, height)}}
      />
    ) : (
      <img src={addressOf(xml)} width={width} height={height} alt="" draggable={false} />
    )}
  </View>
);
