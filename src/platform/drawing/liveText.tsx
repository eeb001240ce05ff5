import {useImperativeHandle, useRef, type Ref} from 'react';
import {TextInput, type StyleProp, type TextStyle} from 'react-native';

export type LiveTextHandle = {write: (text: string) => void};

type LiveTextProps = {ref: Ref<LiveTextHandle>; style?: StyleProp<TextStyle>};

/** One line of text that follows a finger: it is written in place, without drawing a component anew. */
export function LiveText({ref, style}: LiveTextProps) {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({write: text => field.current?.setNativeProps({text})}), []);
  // Only a text field takes its text this way.
  return (
    <TextInput
      ref={field}
      editable={false}
      allowFontScaling={false}
      underlineColorAndroid="transparent"
      style={[{padding: 0, pointerEvents: 'none'}, style]}
    />
  );
}
