import {isSameTag, tagNamed, tagPatterns, withoutMarkers} from '#/components/posts/blocks/readTags';
import type {TextTag} from '#/types/selvar';
import type {PickedTag} from './blockEditor';

/** A text as its author sees it, and the tags that it may hold. */
export type Written = {
  text: string;
  tags: PickedTag[];
  /** Where the caret goes when something else than a key has changed the text. */
  caret?: number;
};

/** A hashtag that nobody has picked. */
const HASHTAG = '#\\w{2,32}';

/** A stored text, ready to be written on. */
export const writtenText = (stored: string | null, tags: TextTag[] = []): Written => ({
  text: withoutMarkers(stored ?? ''),
  tags,
});

/**
 * The form in which posts store a text: a key in braces stands before each tag. Tags that are gone are left out, and a text
 * that never had any says nothing of them.
 */
export function storedText({text, tags: known}: Written): {value: string; text_values?: TextTag[]} {
  // A tag ends with its word: "#bit" is no part of "#bit_coin".
  const patterns = [...tagPatterns(known).map(pattern => `${pattern}(?!\\w)`), HASHTAG];
  const pattern = new RegExp(patterns.join('|'), 'gi');
  const words = [...new Set(text.match(pattern))];
  const used = new Set(words.map(word => tagNamed(known, word)));
  const typed = words
    .filter(word => !tagNamed(known, word))
    .map(value => ({id: null, type: 'hashtag', value}) as const);
  const tags = [...known.filter(tag => used.has(tag)), ...typed].map((tag, at) => ({
    ...tag,
    key: at + 1,
  }));
  const mark = (word: string) => {
    const {key, value} = tagNamed(tags, word)!;
    return `{${key}}${value}`;
  };
  return {value: text.replace(pattern, mark), ...((tags.length || known.length) && {text_values: tags})};
}

/** A piece of a text under edit. */
export type WrittenRun = {text: string; isTag: boolean};

/** Cuts a text where tags begin and end; those that follow each other without a blank are one run. */
export function writtenRuns({text, tags}: Written): WrittenRun[] {
  const patterns = tagPatterns(tags);
  const pieces = patterns.length ? text.split(new RegExp(`((?:${patterns.join('|')})+)`, 'i')) : [text];
  // Every second piece is what the pattern has found.
  return pieces.map((piece, at) => ({text: piece, isTag: at % 2 === 1})).filter(run => run.text);
}

/** The tag that somebody types just now at the end of a text, such as "@ann". */
export const tagBegun = (before: string) => /[@#$]\w+$/.exec(before)?.[0];

/** The text with a picked tag in the place of what was typed of it before the caret. */
export function withPicked(now: Written, tag: PickedTag, typed: string, caret: number): Written {
  const start = caret - typed.length;
  if (now.text.slice(start, caret) !== typed) return now;
  return {
    text: now.text.slice(0, start) + tag.value + now.text.slice(caret),
    // Of two things that are called alike, the one that was picked last is meant.
    tags: [...now.tags.filter(({value}) => !isSameTag(value, tag.value)), tag],
    caret: start + tag.value.length,
  };
}
