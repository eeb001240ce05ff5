import {StyleSheet} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {clock} from './typedCode';

/** Asks for a new code, as soon as the time since the last one is over. */
export function ResendLink({onPress}: {onPress: () => void}) {
  const {getStyle, lang} = useApp();
  const seconds = useAppSelector(({timers}) => timers.mail_timer);
  const isReady = seconds <= 0;
  return (
    <DebouncedTouchable
      disabled={!isReady}
      aria-disabled={!isReady}
      onPress={onPress}
      hitSlop={12}
      style={getStyle(styles.link)}
    >
      {/* In the largest font the words can take two lines, and the time stands below them. */}
      <QVText numberOfLines={3} style={[getStyle(styles.text), isReady && getStyle(styles.ready)]}>
        {lang('user.resendLink')}
        {/* The second line stays, or the cells above would move. */}
        {isReady ? '\n\u00A0' : ` ${lang('common.after')}\n`}
        {isReady ? null : <QVText style={still.clock}>{clock(seconds)}</QVText>}
      </QVText>
    </DebouncedTouchable>
  );
}

// In the other words such digits would widen the hyphens.
const still = StyleSheet.create({clock: {fontVariant: ['tabular-nums']}});

const styles = styleTable({
  link: {alignSelf: 'center', paddingVertical: 8},
  text: {
    fontSize: 14,
    lineHeight: 22,
    fontFamily: font(500),
    color: 'dark_light',
    textAlign: 'center',
  },
  ready: {color: 'qvBlue'},
});
