/*
 * Turns SVG drawings into PNG bytes by letting Chromium paint them on a canvas. One browser and
 * one page serve all the drawings of a single withRenderer call, and both are closed when its work
 * ends or fails, so the render function must not be used afterwards.
 */
import {chromium, type Page} from 'playwright-core';
import {findChromium} from '../../e2e/chromium';
import {svgOf, type Drawing} from './drawing';

/** Opens a browser to turn drawings into picture files. */
export async function withRenderer(work: (render: Render) => Promise<void>) {
  const browser = await chromium.launch({executablePath: findChromium()});
  try {
    const page = await browser.newPage();
    await work(drawing => render(page, drawing));
  } finally {
    await browser.close();
  }
}

/** Gives the drawing as a PNG file. */
export type Render = (drawing: Drawing) => Promise<Buffer>;

async function render(page: Page, drawing: Drawing) {
  const {width, height} = drawing;
  const address = await page.evaluate(
    async ({svg, width, height}) => {
      const picture = new Image();
      picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
      // An image that is not decoded yet would leave the canvas empty.
      await picture.decode();
      const canvas = Object.assign(document.createElement('canvas'), {width, height});
      canvas.getContext('2d')!.drawImage(picture, 0, 0, width, height);
      return canvas.toDataURL('image/png');
    },
    {svg: svgOf(drawing), width, height},
  );
  // Only the part after the comma is base64.
  return Buffer.from(address.slice(address.indexOf(',') + 1), 'base64');
}
