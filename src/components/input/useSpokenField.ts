import {fieldName} from '#/platform/drawing/textField';
import {useAnnounced} from '../text/useAnnounced';
import {useSpoken} from '../text/useSpoken';

/** Names a field to a screen reader, and tells as soon as its entry is wrong. */
export function useSpokenField(label: string, isWrong: boolean) {
  const say = useSpoken();
  const fault = isWrong ? [label, say('wrongEntry')].filter(Boolean).join(', ') : null;
  useAnnounced(fault);
  return fieldName(label, fault);
}
