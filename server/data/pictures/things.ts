/*
 * Draws six scenes as strings of SVG markup. A scene takes a random function and a palette, places
 * its shapes by plain arithmetic and returns a fragment without an enclosing svg element, so
 * whatever embeds it has to define the gradients gold and marble that some scenes fill with. SVG
 * paints in document order, so the order in which the strings are joined decides what covers what.
 * Random draws are taken in sequence: adding or moving one changes what the later draws of that
 * scene receive.
 */
import {between, pick} from '../chance';
import {coin, HEIGHT, WIDTH, type Scene} from './scenes';

const range = (count: number) => Array.from({length: count}, (_, index) => index);

/** A block seen from above one of its corners. */
const cube = (x: number, y: number, size: number, color: string) => {
  // The factor 0.87 is about the cosine of 30 degrees, which gives the edges their isometric
  // slope. Three faces share one colour; a white veil on the top and a black one on the right side
  // then give them depth.
  const [wide, high] = [size * 0.87, size / 2];
  return `<g fill="${color}"><path d="M${x} ${y}l${wide} ${high}l${-wide} ${high}l${-wide} ${-high}z"/><path d="M${x - wide} ${y + high}l${wide} ${high}v${size}l${-wide} ${-high}z"/><path d="M${x + wide} ${y + high}l${-wide} ${high}v${size}l${wide} ${-high}z"/></g><path d="M${x} ${y}l${wide} ${high}l${-wide} ${high}l${-wide} ${-high}z" fill="#fff" opacity=".38"/><path d="M${x + wide} ${y + high}l${-wide} ${high}v${size}l${wide} ${-high}z" fill="#000" opacity=".3"/>`;
};

const blocks: Scene = (random, {sky, far, light}) => {
  const size = 55;
  const places = range(4).flatMap(row => range(5).map(column => ({row, column})));
  return places
    .map(({row, column}) => {
      // Column minus row runs from -3 to 4, so taking off 0.5 centres the field on x 400. Growing
      // rows and columns move down the picture and are painted later, so near blocks cover those
      // behind them.
      const [x, y] = [400 + (column - row - 0.5) * size * 0.87, 128 + (column + row) * size * 0.5];
      const height = between(random, 0, 2);
      return range(height + 1)
        .map(level => cube(x, y - level * size + 40, size, pick(random, [sky[2], far, light])))
        .join('');
    })
    .join('');
};

const network: Scene = (random, {light, near, sky}) => {
  const points = range(26).map(() => ({
    x: between(random, 30, WIDTH - 30),
    y: between(random, 40, HEIGHT - 40),
    radius: between(random, 5, 17),
  }));
  // Looking only at points after the current one joins a close pair once instead of twice.
  const lines = points.flatMap((from, index) =>
    points
      .slice(index + 1)
      .filter(to => Math.hypot(to.x - from.x, to.y - from.y) < 170)
      .map(to => `<path d="M${from.x} ${from.y}L${to.x} ${to.y}"/>`),
  );
  const dots = points.map(
    ({x, y, radius}) =>
      `<circle cx="${x}" cy="${y}" r="${radius * 2}" fill="${sky[2]}" opacity=".25"/><circle cx="${x}" cy="${y}" r="${radius}" fill="${light}"/>`,
  );
  return `<rect width="${WIDTH}" height="${HEIGHT}" fill="${near}" opacity=".45"/><g stroke="${light}" stroke-width="2" opacity=".45">${lines.join('')}</g>${dots.join('')}`;
};

const ribbons: Scene = (random, {light, near, far, sky}) => {
  const shift = random() * 6;
  return range(14)
    .map(index => {
      const edge = range(41).map(step => {
        const x = step * 20;
        const y =
          110 + index * 24 + 70 * Math.sin(x / 170 + shift + index * 0.11) * Math.cos(x / 320 + index * 0.06);
        return `${x} ${Math.round(y)}`;
      });
      // Divides the ribbons into four bands of colour: indexes 0 to 3, 4 to 7, 8 to 10 and 11 to
      // 13. An index of 15 would give 4 and find no colour, so more ribbons need another divisor.
      const color = [light, sky[2], far, near][Math.floor(index / 3.6)];
      return `<path d="M${edge.join('L')}" fill="none" stroke="${color}" stroke-width="${15 - index * 0.4}" opacity="${0.9 - index * 0.02}" stroke-linecap="round"/>`;
    })
    .join('');
};

const stacks: Scene = (random, palette) => {
  const piles = range(5).map(index => {
    const x = 210 + index * 95;
    const count = 2 + index + between(random, 0, 3);
    return range(count)
      .map(level => {
        // Coins rise by 21 and are painted from the bottom up, so the face of each one lies over
        // the rim of the coin below.
        const y = 395 - level * 21;
        return `<path d="M${x - 44} ${y}v15a44 14 0 0 0 88 0v-15z" fill="#C97A1B"/><ellipse cx="${x}" cy="${y}" rx="44" ry="14" fill="url(#gold)"/><ellipse cx="${x}" cy="${y}" rx="32" ry="9" fill="none" stroke="#FFF3CC" stroke-opacity=".7" stroke-width="2"/>`;
      })
      .join('');
  });
  return `<ellipse cx="400" cy="420" rx="330" ry="34" fill="${palette.near}" opacity=".35"/>${coin(250, 165, 52, palette, pick(random, ['₿', 'Ξ', '$', '€']))}${piles.join('')}`;
};

const vault: Scene = (random, {light, near, far, sky}) => {
  const turn = between(random, 0, 40);
  const ring = (radius: number, count: number, size: number) =>
    range(count)
      .map(index => {
        const angle = (2 * Math.PI * index) / count;
        return `<circle cx="${400 + radius * Math.cos(angle)}" cy="${250 + radius * Math.sin(angle)}" r="${size}"/>`;
      })
      .join('');
  // Three bars through the centre make six spokes. They reach 86 from the centre, where the ring
  // of six knobs sits, and both get the same turn, so the knobs stay on the ends of the spokes.
  const spokes = range(3).map(
    index =>
      `<rect x="314" y="242" width="172" height="16" rx="8" transform="rotate(${turn + index * 60} 400 250)"/>`,
  );
  return `<rect width="${WIDTH}" height="${HEIGHT}" fill="${near}" opacity=".5"/><circle cx="400" cy="250" r="206" fill="${near}"/><circle cx="400" cy="250" r="190" fill="url(#marble)"/><g fill="${near}" opacity=".65">${ring(168, 16, 7)}</g><circle cx="400" cy="250" r="142" fill="${far}"/><circle cx="400" cy="250" r="128" fill="${sky[1]}"/><g fill="${light}">${spokes.join('')}${ring(86, 6, 15).replace(/<circle/g, `<circle transform="rotate(${turn} 400 250)"`)}</g><circle cx="400" cy="250" r="30" fill="url(#gold)"/>`;
};

const machines: Scene = (random, {light, near, far}) => {
  // Green stands here twice so that an even pick takes it for half of the lamps.
  const lamps = ['#3DDC97', '#3DDC97', '#FFC857', '#4CC9F0'];
  const racks = range(5).map(column => {
    const x = 50 + column * 142;
    const rows = range(9).map(row => {
      const y = 78 + row * 40;
      const dots = range(5).map(
        dot =>
          `<circle cx="${x + 18 + dot * 14}" cy="${y + 14}" r="3.5" fill="${pick(random, lamps)}" opacity="${random() < 0.75 ? 1 : 0.25}"/>`,
      );
      return `<rect x="${x + 8}" y="${y}" width="112" height="29" rx="4" fill="${far}"/><rect x="${x + 92}" y="${y + 9}" width="20" height="11" rx="2" fill="${light}" opacity=".25"/>${dots.join('')}`;
    });
    return `<rect x="${x}" y="62" width="128" height="385" rx="8" fill="${near}"/>${rows.join('')}`;
  });
  return `${racks.join('')}<rect y="447" width="${WIDTH}" height="53" fill="${near}" opacity=".8"/>`;
};

export const things = {blocks, network, ribbons, stacks, vault, machines};
