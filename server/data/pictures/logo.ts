import {draw, svg} from './draw';

/** A round logo with a letter. */
export const logo = (letter: string, hue: number) =>
  draw(`logo ${letter} ${hue}`, () =>
    svg(
      96,
      96,
      `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="hsl(${hue},75%,58%)"/><stop offset="1" stop-color="hsl(${(hue + 35) % 360},70%,42%)"/></linearGradient></defs><circle cx="48" cy="48" r="48" fill="url(#g)"/><text x="48" y="63" font-family="sans-serif" font-size="42" font-weight="700" text-anchor="middle" fill="#fff">${letter}</text>`,
    ),
  );
