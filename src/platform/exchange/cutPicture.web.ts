import type * as phone from './cutPicture';

const read = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error!);
    reader.readAsDataURL(file);
  });

/** Browsers have nothing to cut with: the picture is taken whole. */
export const cutPicture: typeof phone.cutPicture = async ({file, width, height}) => ({
  data: (await read(file!)).replace(/^.*,/, ''),
  width,
  height,
});
