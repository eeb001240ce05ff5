/*
 * Draws a text field fixed to the bottom of its container and runs two timers around it. The owner
 * holds the text: `onInput` passes typing on to it, and a changed `value` starts the pause before
 * `onSearch`. When `searchFetching` falls from true to false, a second timer takes the focus from
 * the field, provided that there are results. Both timers call effect events, so they use the
 * props of the latest render and not those of the render that started them.
 */
import {useEffect, useEffectEvent, useRef} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {hex2rgba} from '#/theme/theme';
import {Loader} from '../loaders/Loader';
import {useApp} from '../useApp';
import type {InputReport, QVInputHandle} from './inputProps';
import {QVInput} from './QVInput';

type Props = {
  value: string;
  field?: string;
  onInput?: (report: InputReport) => void;
  /** Called when the text has changed and the user pauses. */
  onSearch?: () => void;
  /** Milliseconds of that pause. */
  debounce?: number;
  autoFocus?: boolean;
  tooltip?: string;
  searchFetching?: boolean;
  /** Lets the keyboard go away some time after the search. */
  hasResults?: boolean;
  style?: StyleProp<ViewStyle>;
};

const SHORTEST = 3;
const READING_TIME = 1500;

/** The search field at the bottom of a screen. */
export function SearchBar({
  value,
  field,
  onInput,
  onSearch,
  debounce = 200,
  autoFocus,
  tooltip,
  searchFetching = false,
  hasResults = false,
  style,
}: Props) {
  const {getColor, getStyle} = useApp();

  const search = useEffectEvent(() => onSearch?.());
  // Keeps the first `debounce`; a later change of the prop has no effect.
  const pause = useRef(debounce);
  const searched = useRef(value);
  useEffect(() => {
    if (value === searched.current) return;
    // Texts that are too short are remembered too: going from "bitcoin" to "bi" and back to
    // "bitcoin" searches again.
    searched.current = value;
    if (value.length < SHORTEST) return;
    const timer = setTimeout(() => search(), pause.current);
    // Runs before the next value's effect and on unmounting, so a burst of keys leaves one timer.
    return () => clearTimeout(timer);
  }, [value]);

  const input = useRef<QVInputHandle>(null);
  const hideKeyboard = useEffectEvent(() => {
    // By now the user may type in another field, which must keep its focus.
    if (hasResults && value.length >= SHORTEST) input.current?.blurInput();
  });
  const wasFetching = useRef(searchFetching);
  useEffect(() => {
    // Looks for the change from true to false; a bar that is first drawn without a running search
    // starts no timer.
    const hasEnded = wasFetching.current && !searchFetching;
    wasFetching.current = searchFetching;
    if (!hasEnded) return;
    const timer = setTimeout(() => hideKeyboard(), READING_TIME);
    // A new search within the 1500 ms cancels the hiding, and its own end starts the time afresh.
    return () => clearTimeout(timer);
  }, [searchFetching]);

  const strip = {backgroundColor: hex2rgba(getColor('contentBackground'), 80)};
  return (
    <View style={getStyle(styles.bar)}>
      <View style={[getStyle(styles.strip), strip]} />
      <QVInput
        keyboardType="default"
        value={value}
        field={field}
        onInput={onInput}
        onRef={handle => {
          input.current = handle;
        }}
        autoFocus={autoFocus}
        tooltip={tooltip}
        style={[getStyle(styles.input), style]}
        rightElement={
          <View style={getStyle(styles.sign)}>
            {searchFetching ? (
              <Loader size={30} />
            ) : (
              <Icon name="search" size={15} color={getColor('medium_light')} />
            )}
          </View>
        }
      />
    </View>
  );
}

/**
 * Touches beside the field reach what lies under the bar, and those on the sign reach the field.
 * The sign takes 8 + 40 = 48 points at the end, which the field's padding of 56 keeps free of
 * text.
 */
const styles = styleTable({
  bar: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    padding: 16,
    zIndex: 999,
    pointerEvents: 'box-none',
  },
  strip: {position: 'absolute', bottom: 0, start: 0, end: 0, height: 30, pointerEvents: 'none'},
  input: {minHeight: 56, borderRadius: 16, paddingEnd: 56},
  sign: {
    position: 'absolute',
    end: 8,
    alignSelf: 'center',
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
