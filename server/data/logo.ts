const drawing = (letter: string, hue: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 64 64"><defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="hsl(${hue},75%,58%)"/><stop offset="1" stop-color="hsl(${(hue + 35) % 360},70%,42%)"/></linearGradient></defs><circle cx="32" cy="32" r="32" fill="url(#g)"/><text x="32" y="42" font-family="sans-serif" font-size="28" font-weight="700" text-anchor="middle" fill="#fff">${letter}</text></svg>`;

const made = new Map<string, Promise<Buffer>>();

/** A round logo with a letter, as a PNG file. */
export function logo(letter: string, hue: number) {
  const key = `${letter} ${hue}`;
  if (!made.has(key)) {
    // Loaded with the first picture: the server shall start at once.
    const picture = import('sharp').then(({default: sharp}) =>
      sharp(Buffer.from(drawing(letter, hue)))
        .png()
        .toBuffer(),
    );
    made.set(key, picture);
  }
  return made.get(key)!;
}
