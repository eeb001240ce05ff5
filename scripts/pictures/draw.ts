/** Draws the app's pictures into `src/images`. With words as arguments, only the files whose names hold one of them. */
import {mkdirSync, writeFileSync} from 'node:fs';
import {dirname, join} from 'node:path';
import {appPictures} from './app';
import {gamePictures} from './game';
import {withRenderer} from './render';

const wanted = process.argv.slice(2);

void withRenderer(async render => {
  for (const [file, drawing] of Object.entries({...appPictures, ...gamePictures})) {
    if (wanted.length && !wanted.some(word => file.includes(word))) continue;
    const path = join('src/images', file);
    mkdirSync(dirname(path), {recursive: true});
    writeFileSync(path, await render(drawing, file.endsWith('.webp') ? 'image/webp' : 'image/png'));
  }
});
