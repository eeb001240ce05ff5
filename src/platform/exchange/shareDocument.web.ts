import {documents} from '../storage/documents';
import type * as phone from './shareDocument';

/** In the browser a shared file becomes a download. */
export const shareDocument: typeof phone.shareDocument = async (path, {type}) => {
  try {
    const address = URL.createObjectURL(new Blob([await documents.read(path)], {type}));
    const link = document.createElement('a');
    link.href = address;
    link.download = path.split('/').at(-1) ?? path;
    link.click();
    // The browser has begun to save it by then.
    setTimeout(() => URL.revokeObjectURL(address), 10_000);
    return true;
  } catch {
    return false;
  }
};
