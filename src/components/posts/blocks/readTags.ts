import {escapePattern} from '#/components/text/markup';
import type {TextTag} from '#/types/selvar';

/** A piece of a text; one that is tagged has its tag. */
export type TextRun = {text: string; tag?: TextTag};

/** A key in braces, as it stands before each tagged word. */
const marker = /\{\d+\}(?=[@#$])/g;

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** Reads a text as posts store it: without its markers, cut where tags begin and end. */
export function readTags(stored: string, tags: TextTag[] = []): TextRun[] {
  const text = stored.replace(marker, '');
  // Of two tags that begin alike, the longer one is meant.
  const values = tags.map(({value}) => value).filter(Boolean);
  const longestFirst = values.sort((a, b) => b.length - a.length).map(escapePattern);
  const pieces = values.length ? text.split(new RegExp(`(${longestFirst.join('|')})`, 'i')) : [text];
  return pieces
    .map((piece, at) =>
      // Every second piece is what the pattern has found.
      at % 2 ? {text: piece, tag: tags.find(({value}) => isSame(value, piece))} : {text: piece},
    )
    .filter(run => run.text);
}
