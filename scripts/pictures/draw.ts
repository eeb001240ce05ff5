/** Draws the app's pictures into `src/images`. With words as arguments, only the files whose names hold one of them. */
import {mkdirSync, writeFileSync} from 'node:fs';
import {dirname, join} from 'node:path';
import sharp from 'sharp';
import {appPictures} from './app';
import {gamePictures} from './game';
import {launcherPictures} from './launcher';
import {withRenderer} from './render';

const wanted = process.argv.slice(2);

void withRenderer(async render => {
  for (const [file, drawing] of Object.entries({...appPictures, ...launcherPictures, ...gamePictures})) {
    if (wanted.length && !wanted.some(word => file.includes(word))) continue;
    const path = join('src/images', file);
    mkdirSync(dirname(path), {recursive: true});
    // A palette of 256 colours takes a quarter of the room, and nobody sees it; the launcher's pictures aren't in the bundle.
    const palette = !(file in launcherPictures);
    writeFileSync(
      path,
      await sharp(await render(drawing))
        .png({palette, effort: 10})
        .toBuffer(),
    );
  }
});
