/*
 * Builds the illustrations for cards as SVG text. A scene takes a generator and a palette and
 * returns only shapes; compose picks the palette, draws the sky, defines the shared gradients and
 * sets the scene on top. Scenes paint from back to front, and their draws happen in the same
 * order, so moving a layer also changes what the generator gives to the later ones.
 */
import {between, pick, type Random} from '../chance';
import {svg} from './draw';
import {palettes, type Palette} from './palettes';

// Landscapes and things for the cards of news and posts. What matters stands in the middle, since small cards cut
// the sides off and large ones write over the lower edge.

export const WIDTH = 800;
/**
 * The scenes place things by plain numbers made for 800 by 500, so another size means new
 * coordinates too.
 */
export const HEIGHT = 500;

/**
 * Gives a fragment, not a whole SVG. Chance must come from the generator passed in, or the picture
 * would differ from one start to the next.
 */
export type Scene = (random: Random, palette: Palette) => string;

/**
 * Includes the end when the step fits: 255 to 525 by 54 gives six values, the last being 525.
 */
const steps = (from: number, to: number, step: number) =>
  Array.from({length: Math.floor((to - from) / step) + 1}, (_, index) => from + index * step);
/**
 * One decimal is enough for drawing and keeps the SVG short: 12.34 becomes 12.3.
 */
const round = (value: number) => Math.round(value * 10) / 10;

/** A ground whose upper edge swings gently. */
function hill(random: Random, top: number, swing: number, color: string, opacity = 1) {
  // The slow wave makes about half to one full swing across the picture, the quick one adds
  // smaller bumps. Together they stay within 1.3 times the swing: a top of 330 with a swing of 34
  // lies between about 286 and 374.
  const [slow, quick, shift] = [0.004 + random() * 0.004, 0.012 + random() * 0.008, random() * 7];
  const edge = steps(0, WIDTH, 20).map(
    x => `${x} ${round(top - swing * Math.sin(x * slow + shift) - swing * 0.3 * Math.sin(x * quick))}`,
  );
  // Runs from the lower left corner along the edge to the lower right one, so the ground is filled
  // down to the bottom.
  return `<path d="M0 ${HEIGHT}L${edge.join('L')}L${WIDTH} ${HEIGHT}z" fill="${color}" opacity="${opacity}"/>`;
}

const stars = (random: Random, color: string) =>
  steps(1, 60, 1)
    .map(
      () =>
        `<circle cx="${between(random, 0, WIDTH)}" cy="${between(random, 0, 330)}" r="${round(0.6 + random() * 1.6)}" fill="${color}" opacity="${round(0.3 + random() * 0.6)}"/>`,
    )
    .join('');

/** A coin seen from the front. */
export const coin = (x: number, y: number, radius: number, {light, far}: Palette, sign = '₿') =>
  `<circle cx="${x}" cy="${y}" r="${radius * 1.9}" fill="${light}" opacity=".13"/><circle cx="${x}" cy="${y}" r="${radius * 1.4}" fill="${light}" opacity=".16"/><circle cx="${x}" cy="${y}" r="${radius}" fill="url(#gold)"/><circle cx="${x}" cy="${y}" r="${radius * 0.82}" fill="none" stroke="#FFF6D6" stroke-opacity=".75" stroke-width="${radius * 0.045}"/><text x="${x}" y="${y + radius * 0.36}" font-family="DejaVu Sans,sans-serif" font-weight="700" font-size="${radius}" text-anchor="middle" fill="${far}" opacity=".8">${sign}</text>`;

/**
 * The coin comes first so that its glow sinks behind the hills; the disc itself ends at 284 at the
 * lowest, just above the first ridge.
 */
const dunes: Scene = (random, palette) =>
  [
    coin(between(random, 300, 500), between(random, 150, 200), between(random, 62, 84), palette),
    hill(random, 330, 34, palette.far, 0.55),
    hill(random, 380, 30, palette.far),
    hill(random, 440, 22, palette.near),
  ].join('');

const chart: Scene = (random, {light, near}) => {
  // A y coordinate, so a smaller number means a higher price.
  let price = 300;
  const candles = steps(60, 740, 34).map(x => {
    const open = price;
    // The walk leans upwards by nearly 7 a candle on average and is held between 110 and 390. From
    // 300, a draw of 0.2 gives 300 - 5 - 28.8 = 266.2, a green candle 33.8 high. An unchanged
    // price counts as red and still gets a body of 6.
    price = Math.max(110, Math.min(390, price - 5 + (random() - 0.52) * 90));
    const [top, bottom] = [Math.min(open, price), Math.max(open, price)];
    const color = price < open ? '#3DDC97' : '#FF6B6B';
    return `<path d="M${x} ${round(top - random() * 26)}V${round(bottom + random() * 26)}" stroke="${color}" stroke-width="3"/><rect x="${x - 10}" y="${round(top)}" width="20" height="${round(Math.max(6, bottom - top))}" rx="3" fill="${color}"/>`;
  });
  const grid = steps(60, 440, 76).map(y => `<path d="M0 ${y}H${WIDTH}"/>`);
  return `<rect width="${WIDTH}" height="${HEIGHT}" fill="${near}" opacity=".72"/><g stroke="${light}" stroke-opacity=".14">${grid.join('')}</g>${candles.join('')}`;
};

const city: Scene = (random, palette) => {
  const row = (color: string, low: number, high: number, windows: number) => {
    // Starts left of the picture so that the row does not begin with a gap; the loop runs until
    // the right edge is passed.
    let x = -20;
    let houses = '';
    while (x < WIDTH) {
      const [width, height] = [between(random, 46, 92), between(random, low, high)];
      houses += `<rect x="${x}" y="${HEIGHT - height}" width="${width}" height="${height}" rx="3" fill="${color}"/>`;
      for (let y = HEIGHT - height + 14; y < HEIGHT - 10; y += 20) {
        for (let at = x + 9; at < x + width - 12; at += 16) {
          // One draw per possible window, so the size of a house decides how many draws are used
          // up before the next.
          if (random() < windows)
            houses += `<rect x="${at}" y="${y}" width="7" height="10" fill="${palette.light}" opacity=".85"/>`;
        }
      }
      x += width + between(random, 2, 12);
    }
    return houses;
  };
  // The far row is taller and has fewer lit windows, so it shows above the near one and looks more
  // distant.
  return `${stars(random, palette.light)}${coin(between(random, 280, 520), 140, 56, palette)}<g opacity=".7">${row(palette.far, 130, 290, 0.1)}</g>${row(palette.near, 70, 210, 0.3)}`;
};

const planets: Scene = (random, {light, near, far, sky}) => {
  const [x, y, radius] = [between(random, 330, 470), between(random, 210, 260), between(random, 92, 124)];
  // Half an ellipse from left to right; the sweep flag 1 goes over the top, 0 under the bottom.
  // The upper half is painted before the planet and the lower after it, which makes the ring pass
  // round it.
  const ring = (half: string) =>
    `<path d="M${x - radius * 1.75} ${y}A${radius * 1.75} ${radius * 0.5} 0 0 ${half} ${x + radius * 1.75} ${y}" transform="rotate(-16 ${x} ${y})" fill="none" stroke="${light}" stroke-width="13" opacity=".85"/>`;
  return `${stars(random, light)}${ring('1')}<circle cx="${x}" cy="${y}" r="${radius}" fill="${sky[2]}"/><path d="M${x} ${y - radius}a${radius} ${radius} 0 0 1 0 ${radius * 2}a${radius * 1.3} ${radius * 1.3} 0 0 0 0 ${-radius * 2}" fill="${far}" opacity=".55"/>${ring('0')}<circle cx="${x + radius * 2}" cy="${y - radius * 0.9}" r="24" fill="${light}"/>${hill(random, 455, 16, near)}`;
};

const court: Scene = (random, palette) => {
  const {light, near, far} = palette;
  // Six columns between the beam, which ends at 226, and the step at 395. Their marble gradient is
  // defined in compose.
  const columns = steps(255, 525, 54).map(
    x =>
      `<rect x="${x}" y="236" width="24" height="150" fill="url(#marble)"/><rect x="${x - 5}" y="226" width="34" height="11" fill="${light}"/><rect x="${x - 5}" y="384" width="34" height="11" fill="${light}"/>`,
  );
  return `${hill(random, 370, 26, far, 0.6)}<path d="M222 206L401 118l179 88z" fill="${light}"/><path d="M270 196L401 132l131 64z" fill="${far}" opacity=".35"/><rect x="226" y="206" width="350" height="20" fill="${light}"/><rect x="240" y="226" width="322" height="170" fill="${near}" opacity=".5"/>${columns.join('')}<rect x="216" y="395" width="370" height="16" fill="${light}"/><rect x="196" y="411" width="410" height="18" fill="${light}" opacity=".85"/>${hill(random, 440, 6, near)}`;
};

export const landscapes = {dunes, chart, city, planets, court};

/** The picture with its sky and the colours that its things share. */
export function compose(random: Random, scene: Scene) {
  // Picked before the scene makes its draws. The gradients named gold and marble must keep their
  // names, as the shapes refer to them.
  const palette = pick(random, palettes);
  const [top, middle, edge] = palette.sky;
  return svg(
    WIDTH,
    HEIGHT,
    `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${top}"/><stop offset=".55" stop-color="${middle}"/><stop offset="1" stop-color="${edge}"/></linearGradient><linearGradient id="gold" x2="1" y2="1"><stop stop-color="#FFE9A8"/><stop offset=".5" stop-color="#F9BE4B"/><stop offset="1" stop-color="#DE8A1F"/></linearGradient><linearGradient id="marble"><stop stop-color="${palette.light}"/><stop offset="1" stop-color="${palette.sky[1]}"/></linearGradient></defs><rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sky)"/>${scene(random, palette)}`,
  );
}
