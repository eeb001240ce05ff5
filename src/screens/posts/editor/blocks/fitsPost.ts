import type {PickedPicture} from '#/platform/exchange/pickPicture';

const MEGABYTE = 1024 ** 2;

/** Whether the server takes the picture as a part of a post. */
export const fitsPost = ({size, width, height}: Omit<PickedPicture, 'data'>) =>
  size <= MEGABYTE && width >= 650 && height >= 400;
