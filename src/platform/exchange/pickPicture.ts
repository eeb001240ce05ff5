import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';
import {launchImageLibraryAsync} from 'expo-image-picker';

export type PickedPicture = {
  /** The picture as PNG, in base64. */
  data: string;
  /** In bytes. */
  size: number;
};

/** Lets the user choose a picture and cut it to a square of `side` pixels; nothing when the choice is called off. */
export async function pickSquarePicture(side: number): Promise<PickedPicture | null> {
  const choice = await launchImageLibraryAsync({mediaTypes: ['images'], allowsEditing: true, aspect: [1, 1]});
  if (choice.canceled) return null;
  const {uri, width, height} = choice.assets[0];
  // Not every system offers the cutting; what is left over then lies at the edges.
  const shorter = Math.min(width, height);
  const square = {
    originX: Math.floor((width - shorter) / 2),
    originY: Math.floor((height - shorter) / 2),
    width: shorter,
    height: shorter,
  };
  const picture = await ImageManipulator.manipulate(uri)
    .crop(square)
    .resize({width: side, height: side})
    .renderAsync();
  const {base64 = ''} = await picture.saveAsync({format: SaveFormat.PNG, base64: true});
  const padding = /=*$/.exec(base64)![0].length;
  return {data: base64, size: (base64.length * 3) / 4 - padding};
}
