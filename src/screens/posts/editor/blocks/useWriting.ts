import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {PostBlock} from '#/types/selvar';
import type {BlockChange, BlockEditorProps} from './blockEditor';

/**
 * What a block shows: while it is open, what its author makes of it. The screen is told each change, and asks for it when
 * it needs it. `always`: also when nothing was changed.
 */
export function useWriting<Block extends PostBlock, State>(
  {block, isOpen, actions}: BlockEditorProps<Block>,
  begin: (block: Block) => State,
  changeOf: (state: State) => BlockChange | null,
  always = false,
) {
  const [state, setState] = useState(() => begin(block));
  // Two keys may come before the block is drawn anew.
  const latest = useRef(state);
  const tell = (now: State) => actions.typed(() => changeOf(now));
  const begun = useEffectEvent(() => tell(latest.current));
  useEffect(() => {
    if (isOpen && always) begun();
  }, [isOpen, always]);
  const write = (change: (now: State) => State) => {
    const next = change(latest.current);
    if (next === latest.current) return;
    latest.current = next;
    setState(next);
    tell(next);
  };
  return [isOpen ? state : begin(block), write] as const;
}
