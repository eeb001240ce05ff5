import {tagBegun} from './blocks/tagMarkup';
import type {Typing} from './blocks/blockEditor';
import {SuggestionCard} from './SuggestionCard';

type Props = {
  /** What the author types just now, where tags can be picked. */
  typing: Typing | null;
  onClose: () => void;
};

/** Authors, hashtags or coins for the tag that is being typed. */
export function PostEditorSuggestions({typing, onClose}: Props) {
  const begun = typing && tagBegun(typing.before);
  if (!begun) return null;
  // Another tag begins with a new search.
  const place = typing.before.length - begun.length;
  return <SuggestionCard key={begun[0]! + place} typing={typing} begun={begun} onClose={onClose} />;
}
