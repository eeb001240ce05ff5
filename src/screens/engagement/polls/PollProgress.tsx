import {View} from 'react-native';
import Animated, {useAnimatedStyle, useDerivedValue, withTiming} from 'react-native-reanimated';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';

/** How far into the poll the user is, from 0 to 1. */
export function PollProgress({part}: {part: number}) {
  const {getStyle} = useApp();
  const share = useDerivedValue(() => withTiming(part * 100));
  const growing = useAnimatedStyle(() => ({width: `${share.get()}%`}));
  return (
    <View style={getStyle(styles.ground)}>
      <View role="progressbar" aria-valuenow={Math.round(part * 100)} style={getStyle(styles.track)}>
        <Animated.View style={[getStyle(styles.filled), growing]} />
      </View>
    </View>
  );
}

const styles = styleTable({
  // Stays at the top while the questions scroll below it.
  ground: {paddingHorizontal: 16, paddingBottom: 8, backgroundColor: 'contentBackground'},
  track: {height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: 'pollsGrey'},
  filled: {height: '100%', borderRadius: 3, backgroundColor: 'qvYellow'},
});
