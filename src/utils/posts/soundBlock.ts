import type {ApiBlock, HashtagValue, TextTag} from '#/types/selvar';

const isNamed = <T extends HashtagValue | TextTag>(tag: T | null) => Boolean(tag?.value);

/** A block of the server whose texts are all there: a quote may have lost its author, and a list one of its entries. */
export function soundBlock(block: ApiBlock): ApiBlock {
  if (!block.value) return block;
  switch (block.type) {
    case 'quote': {
      const {quote, author} = block.value;
      return {...block, value: {quote: quote ?? '', author: author ?? ''}};
    }
    case 'numeric_list':
    case 'marked_list':
      return {...block, value: Object.values(block.value).filter(text => text !== null)};
    case 'hashtags':
      return {...block, value: block.value.filter(isNamed)};
    case 'header':
    case 'text':
      return block.text_values === undefined
        ? block
        : {...block, text_values: (block.text_values ?? []).filter(isNamed)};
    default:
      return block;
  }
}
