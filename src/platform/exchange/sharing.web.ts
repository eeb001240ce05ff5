/*
 * Shares through the browser's own share sheet, or copies the message where there is none; a
 * failure on the way, a closed sheet included, counts as cancelled.
 */
import {copyText} from './clipboard';
import type * as phone from './sharing';

async function fileOf({address, type}: NonNullable<phone.Shared['file']>) {
  const content = await (await fetch(address)).blob();
  // "image/jpg" gives the name "quorvin.jpg".
  return new File([content], `quorvin.${type.split('/').at(-1)}`, {type: content.type || type});
}

export const share: typeof phone.share = async ({title, message, file}) => {
  try {
    if (!('share' in navigator)) return message && (await copyText(message)) ? 'copied' : 'cancelled';
    const shared: ShareData = {title, text: message};
    const withFile = file && {...shared, files: [await fileOf(file)]};
    // A browser may refuse files; then the title and message go alone.
    await navigator.share(withFile && navigator.canShare(withFile) ? withFile : shared);
    return 'shared';
  } catch {
    return 'cancelled';
  }
};
