/*
 * Draws the reactions a user has received as icons with counts, the most frequent first. The known
 * kinds come from the app's start data in the store and the counts from the profile;
 * receivedReactions joins and sorts them, and iconSide makes frequent ones larger. Each icon sits
 * in a container that spins when tapped, which changes nothing but the picture.
 */
import type {ReactNode} from 'react';
import {Pressable, View} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ReactionSummary} from '#/types/comments';
import type {InitResponse} from '#/types/init';
import {utils} from '#/utils';
import {iconSide, receivedReactions} from './receivedReactions';

/**
 * One shared array, so the fallback keeps the same reference between renders.
 */
const none: NonNullable<InitResponse['commentReactions']> = [];
const TURN = 700;

/** How many reactions of each kind the user's comments have received. */
export function UserProfileReactions({data}: {data: ReactionSummary}) {
  const {getStyle} = useApp();
  const kinds = useAppSelector(({app}) => app.init_response_data?.commentReactions) ?? none;
  return (
    <View style={getStyle(styles.row)}>
      {receivedReactions(kinds, data).map(({kind, count}) => (
        <View key={kind.code} style={getStyle(styles.reaction)}>
          <AnimatedContainer>
            <QvBaseImage source={kind.icon} width={iconSide(count)} height={iconSide(count)} />
          </AnimatedContainer>
          <QVText style={getStyle(styles.count)}>{utils.abbreviateNumber({num: count})}</QVText>
        </View>
      ))}
    </View>
  );
}

/** Turns once around itself at a tap. */
function AnimatedContainer({children}: {children: ReactNode}) {
  const angle = useSharedValue(0);
  // A tap in mid-turn starts a new animation from the current angle: at 180 degrees the remaining
  // half takes the full TURN again. The interrupted one reports hasEnded as false and so leaves
  // the angle alone.
  const spin = () =>
    angle.set(
      withTiming(360, {duration: TURN}, hasEnded => {
        // 360 and 0 look the same, so the reset is invisible. Without it the next tap would
        // animate from 360 to 360 and nothing would move.
        if (hasEnded) angle.set(0);
      }),
    );
  const spinning = useAnimatedStyle(() => ({transform: [{rotate: `${angle.get()}deg`}]}));
  // The spin is mere decoration, so it is kept away from screen readers and keyboard focus.
  return (
    <Pressable accessible={false} tabIndex={-1} hitSlop={8} onPress={spin}>
      <Animated.View style={spinning}>{children}</Animated.View>
    </Pressable>
  );
}

const styles = styleTable({
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16, rowGap: 8},
  reaction: {flexDirection: 'row', alignItems: 'center', gap: 6},
  count: {fontSize: 14, lineHeight: 20, fontFamily: font(700), color: 'dark_white'},
});
