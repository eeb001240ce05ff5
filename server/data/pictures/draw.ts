const drawn = new Map<string, Promise<Buffer>>();

/** An SVG drawing as a picture file; each is made once, when it is first asked for. */
export function draw(key: string, drawing: () => string, form: 'png' | 'jpeg' = 'png') {
  let picture = drawn.get(key);
  if (!picture) {
    // Loaded with the first picture: the server shall start at once.
    picture = import('sharp').then(({default: sharp}) =>
      sharp(Buffer.from(drawing()))
        .toFormat(form, {quality: form === 'jpeg' ? 84 : 100})
        .toBuffer(),
    );
    drawn.set(key, picture);
  }
  return picture;
}

export const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;
