/*
 * Draws meme cards, a caption on white above a face and a price line, and the banner for the
 * points game. The mood of the caption decides both the face and whether the line climbs or falls.
 * Rendering and keeping the finished pictures is left to draw, so the keys must name whatever
 * changes the result: seed and id for a meme, the language for the banner.
 */
import {fill, pick, type Random} from '../chance';
import type {World} from '../../world';
import {captionOf} from '../memes/memes';
import type {Mood} from '../memes/texts';
import {draw, svg} from './draw';
import {palettes} from './palettes';

/**
 * The template of the meme has 720 and 860 written out as well, so a new size must be changed
 * there too.
 */
const WIDTH = 720;
const HEIGHT = 860;
/**
 * Counted in characters, not measured, so it belongs to the font size of 38 used for the caption.
 */
const LINE = 26;

/** Breaks a text into lines of about the same length. */
function wrapped(text: string, length = LINE) {
  const lines = [''];
  for (const word of text.split(' ')) {
    const line = `${lines.at(-1)} ${word}`.trim();
    // The second condition keeps the first line from staying empty when the opening word is
    // already too long; such a word is never split. With a length of 10, "buy the dip now" gives
    // "buy the" and "dip now", since "buy the dip" has 11.
    if (line.length > length && lines.at(-1)) lines.push(word);
    else lines[lines.length - 1] = line;
  }
  return lines;
}

const directionOf = (language: string) => (language === 'ar' ? 'rtl' : 'ltr');
/**
 * The ampersand goes first, or the one in a fresh &lt; would be escaped again.
 */
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

/** The features of a face, drawn round its middle. */
const moods: Record<Mood, string> = {
  shocked:
    '<circle cx="-34" cy="-20" r="17" fill="#fff"/><circle cx="34" cy="-20" r="17" fill="#fff"/><circle cx="-34" cy="-18" r="7"/><circle cx="34" cy="-18" r="7"/><ellipse cy="44" rx="18" ry="26"/>',
  crying:
    '<path d="M-52-18q16-12 32 0M20-18q16-12 32 0M-34 50q34-34 68 0" fill="none" stroke="#2B1D10" stroke-width="9" stroke-linecap="round"/><path d="M-42-6v70h16V-6zM26-6v70h16V-6z" fill="#4FA8F5"/>',
  cool: '<path d="M-72-34H72v10c0 26-14 34-32 34S8 2 4-16h-8C-8 2-22 10-40 10s-32-8-32-34z"/><path d="M-26 44q30 16 58-8" fill="none" stroke="#2B1D10" stroke-width="9" stroke-linecap="round"/>',
  happy:
    '<path d="M-50-14q14-18 28 0M22-14q14-18 28 0" fill="none" stroke="#2B1D10" stroke-width="9" stroke-linecap="round"/><path d="M-50 18H50c0 32-22 52-50 52s-50-20-50-52z"/><path d="M-26 56q26-20 52 0-12 12-26 12t-26-12z" fill="#F0616D"/>',
};

/**
 * Thirteen points, 55 apart, run from x 30 to 690. Since y grows downwards, a rising line
 * subtracts its slope: it goes from about 700 to 450, a falling one from 430 to 680, with up to 35
 * of jitter either way. The exponent makes the start gentle and the end steep.
 */
function line(random: Random, rises: boolean) {
  const points = Array.from({length: 13}, (_, at) => {
    const slope = (rises ? -1 : 1) * (at / 12) ** 1.6 * 250;
    return `${30 + at * 55} ${Math.round((rises ? 700 : 430) + slope + (random() - 0.5) * 70)}`;
  });
  return `<path d="M${points.join('L')}" fill="none" stroke="${rises ? '#21C17A' : '#F0435A'}" stroke-width="14" stroke-linejoin="round" stroke-linecap="round"/>`;
}

export const memePicture = (world: World, id: number) => {
  const caption = captionOf(id);
  // Leaves before draw is called, so nothing is kept for an id without a caption; callers must
  // expect undefined.
  if (!caption) return undefined;
  return draw(`meme ${world.seed} ${id}`, () => {
    const random = world.random(`meme picture ${id}`);
    const {sky} = pick(random, palettes);
    const {text: words, mood, language} = caption;
    const rises = mood === 'cool' || mood === 'happy';
    const lines = wrapped(words);
    // Moves the block up as lines are added: one line sits at 130, two at 108 and 158, four run
    // from 64 to 214, just above the coloured part that begins at 230.
    const text = lines.map(
      (part, at) =>
        `<text x="${WIDTH / 2}" y="${108 - (lines.length - 2) * 22 + at * 50}">${escaped(part)}</text>`,
    );
    const template =
      '<defs><linearGradient id="s" x2="0" y2="1"><stop stop-color="{from}"/><stop offset="1" stop-color="{to}"/></linearGradient><radialGradient id="f" cx=".4" cy=".3" r=".8"><stop stop-color="#FFE27A"/><stop offset="1" stop-color="#F5AE27"/></radialGradient></defs><rect width="720" height="860" fill="#fff"/><rect y="230" width="720" height="630" fill="url(#s)"/>';
    // The face covers the price line, being painted after it. It stands at the left above a line
    // that is still low, or at the right when the line falls.
    return svg(
      WIDTH,
      HEIGHT,
      `${fill(template, {from: sky[1], to: sky[2]})}${line(random, rises)}<g transform="translate(${rises ? 220 : 500} ${rises ? 430 : 480}) scale(1.35)" fill="#2B1D10"><circle r="100" fill="url(#f)"/>${moods[mood]}</g><g font-family="Inter,DejaVu Sans,sans-serif" font-weight="700" font-size="38" text-anchor="middle" direction="${directionOf(language)}" fill="#14161F">${text.join('')}</g>`,
    );
  });
};

/**
 * English also serves languages that have no entry here.
 */
const slogans: Record<string, string> = {
  en: 'Farm points with me!',
  de: 'Sammle Punkte mit mir!',
  ru: 'Собирай баллы со мной!',
  es: '¡Suma puntos conmigo!',
  ar: 'اجمع النقاط معي!',
};

/** What people send to friends whom they invite to the points game. */
export const gameBanner = (language: string) =>
  draw(`game ${language}`, () =>
    svg(
      1080,
      1080,
      `<defs><linearGradient id="s" x2="1" y2="1"><stop stop-color="#0A1F2B"/><stop offset="1" stop-color="#0F6B57"/></linearGradient></defs><rect width="1080" height="1080" fill="url(#s)"/><g transform="translate(540 420)" stroke="#0A1F2B" stroke-width="6" stroke-linejoin="round"><path d="M0-230L200-115L0 0L-200-115z" fill="#9CF7C5"/><path d="M-200-115L0 0V230L-200 115z" fill="#34C98A"/><path d="M200-115L0 0V230L200 115z" fill="#178A63"/></g><g font-family="Inter,DejaVu Sans,sans-serif" font-weight="700" text-anchor="middle" direction="${directionOf(language)}" fill="#fff"><text x="540" y="800" font-size="72">${slogans[language] ?? slogans.en}</text><text x="540" y="900" font-size="48" fill="#9CF7C5">Quorvin</text></g>`,
    ),
  );
