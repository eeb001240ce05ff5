import {utils} from '#/utils';

/** A recorded answer with one key per line; null for a request that the app has cancelled itself. */
export function recordText(data: string) {
  let text = data;
  try {
    text = JSON.stringify(utils.maskSecrets(JSON.parse(data)), null, 2);
  } catch {
    // It is shown as it was recorded.
  }
  return text.includes('CANCEL_ERROR') ? null : text;
}

/** What matters in a record; none of them reaches past the end of its line. */
const marked = [
  /"method": .*,/gi,
  /"url": .*"/gi,
  /"problem".*,/gi,
  /"status".*\d/gi,
  /"duration".*\d/gi,
  /"Authorization":.*"/gi,
];

type Chunk = {text: string; isMarked: boolean};

/** The whole text in parts; marks that overlap are one part. */
export function chunksOf(text: string): Chunk[] {
  const found = marked
    .flatMap(pattern => [...text.matchAll(pattern)])
    .map(match => ({from: match.index, to: match.index + match[0].length}))
    .sort((a, b) => a.from - b.from);
  const chunks: Chunk[] = [];
  let end = 0;
  for (const {from, to} of found) {
    const last = chunks.at(-1);
    if (from < end && last) {
      last.text += text.slice(end, to);
    } else {
      if (from > end) chunks.push({text: text.slice(end, from), isMarked: false});
      chunks.push({text: text.slice(from, to), isMarked: true});
    }
    end = Math.max(end, to);
  }
  return end < text.length ? [...chunks, {text: text.slice(end), isMarked: false}] : chunks;
}

const notes: [part: RegExp, note: string][] = [
  [/duration/, ' (длительность запроса в миллисекундах)'],
  [/url/, ' (серверный метод)'],
  [/"status": 500/, ' (ошибка сервера)'],
  [/"status": 408/, ' (превышено время ожидания ответа сервера)'],
];

/** The marked parts alone, each with what it means. */
export const simplified = (chunks: Chunk[]) =>
  chunks
    .filter(({text, isMarked}) => isMarked && !/"authorization"/i.test(text))
    .map(({text}) => text + notes.map(([part, note]) => (part.test(text) ? note : '')).join(''));
