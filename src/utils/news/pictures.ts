import {toBase64} from '../files/base64';

const TIME_LIMIT = 3000;

/** A picture as a data address, to be shared; fails when it doesn't arrive in time. */
export async function getB64Image(address = ''): Promise<string | null> {
  if (!address) return null;
  const download = new AbortController();
  const timer = setTimeout(() => download.abort(), TIME_LIMIT);
  try {
    const answer = await fetch(address, {signal: download.signal});
    if (!answer.ok) throw new Error(`No picture: ${answer.status}`);
    return `data:image/png;base64,${toBase64(new Uint8Array(await answer.arrayBuffer()))}`;
  } finally {
    clearTimeout(timer);
  }
}
