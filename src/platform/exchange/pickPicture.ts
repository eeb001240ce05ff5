import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';
import {launchImageLibraryAsync} from 'expo-image-picker';
import {cutPicture, type CutLabels} from './cutPicture';

export type PickedPicture = {
  /** The picture in base64. */
  data: string;
  /** In bytes. */
  size: number;
  /** In pixels. */
  width: number;
  height: number;
};

/** The bytes that a base64 text stands for. */
function decodedSize(base64: string) {
  const padding = /=*$/.exec(base64)![0].length;
  return (base64.length * 3) / 4 - padding;
}

/** Lets the user choose a picture and cut any part out of it; nothing when the choice is called off. */
export async function pickPicture(labels: CutLabels): Promise<PickedPicture | null> {
  const choice = await launchImageLibraryAsync({mediaTypes: ['images']});
  if (choice.canceled) return null;
  const {data, width, height} = await cutPicture(choice.assets[0], labels);
  return {data, size: decodedSize(data), width, height};
}

/** The same with a square of `side` pixels, as PNG. */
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
  return {data: base64, size: decodedSize(base64), width: side, height: side};
}
