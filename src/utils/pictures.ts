const TIME_LIMIT = 3000;
/** As many arguments as every engine takes in one call. */
const CHUNK = 8192;

function toBase64(bytes: Uint8Array) {
  let binary = '';
  for (let i = 0; i < bytes.length; i += CHUNK)
    binary += String.fromCharCode(...bytes.subarray(i, i + CHUNK));
  return btoa(binary);
}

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
