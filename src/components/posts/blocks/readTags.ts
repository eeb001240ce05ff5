import {escapePattern} from '#/components/text/markup';
import type {TextTag} from '#/types/selvar';

/** A piece of a text; one that is tagged has its tag. */
type TextRun = {text: string; tag?: TextTag};

type Named = {value: string};

/** A key in braces, as it stands before each tagged word. */
const marker = /\{\d+\}(?=[@#$])/g;

/** A stored text as its author typed it. */
export const withoutMarkers = (stored: string) => stored.replace(marker, '');

export const isSameTag = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** The tag that a word names. Two may differ in nothing but their letter case. */
export const tagNamed = <Tag extends Named>(tags: Tag[], word: string) =>
  tags.find(({value}) => value === word) ?? tags.find(({value}) => isSameTag(value, word));

/** What finds each tag; of two that begin alike, the longer one is meant. */
export const tagPatterns = (tags: Named[]) =>
  tags
    .map(({value}) => value)
    .filter(Boolean)
    .sort((a, b) => b.length - a.length)
    .map(escapePattern);

/** Cuts a text without markers where tags begin and end. */
function tagRuns(text: string, tags: TextTag[]): TextRun[] {
  const patterns = tagPatterns(tags);
  const pieces = patterns.length ? text.split(new RegExp(`(${patterns.join('|')})`, 'i')) : [text];
  return pieces
    .map((piece, at) =>
      // Every second piece is what the pattern has found.
      at % 2 ? {text: piece, tag: tagNamed(tags, piece)} : {text: piece},
    )
    .filter(run => run.text);
}

/** Reads a text as posts store it. */
export const readTags = (stored: string, tags: TextTag[] = []) => tagRuns(withoutMarkers(stored), tags);
