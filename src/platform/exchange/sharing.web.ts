import {copyText} from './clipboard';
import type * as phone from './sharing';

async function fileOf({address, type}: NonNullable<phone.Shared['file']>) {
  const content = await (await fetch(address)).blob();
  return new File([content], `quorvin.${type.split('/').at(-1)}`, {type: content.type || type});
}

// Browsers without a share sheet leave the text on the clipboard instead.
export const share: typeof phone.share = async ({title, message, file}) => {
  if (!('share' in navigator)) return message ? copyText(message) : false;
  try {
    const shared: ShareData = {title, text: message};
    const withFile = file && {...shared, files: [await fileOf(file)]};
    await navigator.share(withFile && navigator.canShare(withFile) ? withFile : shared);
    return true;
  } catch {
    return false;
  }
};
