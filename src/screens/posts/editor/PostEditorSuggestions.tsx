import {useEffect} from 'react';
import {useAppDispatch} from '#/store/hooks/useAppSelector';
import {tagBegun} from './blocks/tagMarkup';
import type {Typing} from './blocks/blockEditor';
import {emptied} from './suggestedTags';
import {SuggestionCard} from './SuggestionCard';

type Props = {
  /** What the author types just now, where tags can be picked. */
  typing: Typing | null;
  onClose: () => void;
};

/** Authors, hashtags or coins for the tag that is being typed. */
export function PostEditorSuggestions({typing, onClose}: Props) {
  const dispatch = useAppDispatch();
  const begun = typing && tagBegun(typing.before);
  const isOpen = Boolean(begun);
  // No tag begins with what was found for another one.
  useEffect(() => {
    const empty = () => emptied().forEach(dispatch);
    empty();
    return empty;
  }, [dispatch, isOpen]);
  return begun ? <SuggestionCard typing={typing} begun={begun} onClose={onClose} /> : null;
}
