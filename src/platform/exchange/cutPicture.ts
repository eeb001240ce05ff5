import {File} from 'expo-file-system';

export type CutLabels = {cancel: string; done: string};

type Chosen = {uri: string; mimeType?: string; file?: Blob; width: number; height: number};
type Cut = {data: string; width: number; height: number};

/** Between small and as it was; of a photo, nobody sees what is lost. */
const QUALITY = 0.8;

/** Lets the user cut any part out of a picture, whose data are base64 then. Fails when that is called off. */
export async function cutPicture({uri, mimeType}: Chosen, labels: CutLabels): Promise<Cut> {
  // Named above, it would run with the app's start.
  const {default: cropper} = await import('@bsky.app/expo-image-crop-tool');
  const {path, width, height} = await cropper.openCropperAsync({
    imageUri: uri,
    // A drawing stays sharp, and keeps what is transparent.
    format: mimeType === 'image/png' ? 'png' : 'jpeg',
    compressImageQuality: QUALITY,
    cancelButtonText: labels.cancel,
    doneButtonText: labels.done,
  });
  const file = new File(path);
  const data = await file.base64();
  file.delete();
  return {data, width, height};
}
