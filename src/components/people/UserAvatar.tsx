/*
 * Draws a picture in a circle, or the user icon when there is no address or loading has failed.
 * With a coin picture the circle has two faces that lie on top of each other, and only their
 * opacity decides which one shows. A tap then starts two things side by side: the animation of the
 * angle, and a timer as long as half a turn that swaps the faces. Both take their length from TURN
 * and must keep doing so, or the swap would be seen.
 */
import {useEffect, useState} from 'react';
import {Pressable, View, type StyleProp, type ViewStyle} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withSequence, withTiming} from 'react-native-reanimated';
import {Icon} from '#/icons/Icon';
import {useFailedPicture} from '#/platform/drawing/useFailedPicture';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';
import {QvBaseImage} from '../pictures/QvBaseImage';
import {useApp} from '../useApp';
import {AttentionRipple} from './AttentionRipple';

type Props = {
  userPic?: string;
  /** Draws the picture without its colours while the user is blocked. */
  userId?: number | string;
  size?: number;
  onPress?: () => void;
  /** Makes the avatar two-sided: a tap turns it to this picture and back. */
  favoriteCoinImage?: string;
  coinName?: string;
  nickname?: string;
  resizeMode?: 'cover' | 'contain' | 'fill';
  style?: StyleProp<ViewStyle>;
};

/** Of each half of a turn, in milliseconds. */
const TURN = 200;

/** The server's default pictures show a small figure: enlarged, its upper part fills the circle. */
const ENLARGED = 1.6;
/**
 * Looks for the marks anywhere in the address; an empty address has neither and so isn't enlarged.
 */
const isDefaultPicture = (address: string) =>
  address.includes('body-default') || address.includes('no_photo');

/** A user's picture in a circle. */
export function UserAvatar({
  userPic = '',
  userId,
  size = 72,
  onPress,
  favoriteCoinImage,
  coinName,
  nickname,
  resizeMode,
  style,
}: Props) {
  const {getColor} = useApp();
  // Compared with undefined, so that a userId of 0 is still looked up; without an id the picture
  // keeps its colours.
  const isBlocked = useAppSelector(state => userId !== undefined && selectors.isBlocked(state, userId));
  const {hasFailed, onError} = useFailedPicture(userPic);
  const [showsCoin, setShowsCoin] = useState(false);
  // Never goes back to false: the ripple invites to the first turn and stays away after it.
  const [wasTurned, setTurned] = useState(false);
  const [isTurning, setTurning] = useState(false);
  const angle = useSharedValue(0);

  // The face changes while it is seen from the side.
  useEffect(() => {
    if (!isTurning) return;
    const timer = setTimeout(() => {
      setTurning(false);
      setShowsCoin(shown => !shown);
    }, TURN);
    // Drops the pending swap if the avatar goes away in the middle of a turn.
    return () => clearTimeout(timer);
  }, [isTurning]);

  const turn = () => {
    // Ignores taps until the faces have been swapped, so a double tap starts one turn and reports
    // one event.
    if (isTurning) return;
    setTurning(true);
    setTurned(true);
    utils.eventReporter({
      analyticsEvent: 'FavoriteCoinAction',
      data: {
        Language: utils.getLang(),
        Coin: coinName ?? '',
        Account: nickname ?? '',
        Action: showsCoin ? 'Hide' : 'Show',
      },
    });
    // The jump from 90 to -90 takes place edge-on, where the circle has no visible width. Turning
    // on from 90 to 180 instead would show the new face mirrored.
    angle.set(
      withSequence(
        withTiming(90, {duration: TURN}),
        withTiming(-90, {duration: 0}),
        withTiming(0, {duration: TURN}),
      ),
    );
  };
  const flipping = useAnimatedStyle(() => ({
    transform: [{perspective: 500}, {rotateY: `${angle.get()}deg`}],
  }));

  const circle: ViewStyle = {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
  };
  // Goes to both faces, so the coin loses its colours too when the user is blocked.
  const full = {width: size, height: size, resizeMode, gray: isBlocked};
  // For a size of 72 the picture is 115.2 wide and starts at (72 - 115.2) / 2 = -21.6. It is thus
  // centred sideways, while its top stays at 0 and the circle cuts off the lower part.
  const enlarged = {width: size * ENLARGED, height: size * ENLARGED, borderRadius: (size * ENLARGED) / 2};
  const isEnlarged = isDefaultPicture(userPic);
  const ground: ViewStyle = {alignSelf: 'center', backgroundColor: hex2rgba(getColor('qvMedium'), 10)};
  // The caller's style comes last and so wins over the circle and its ground.
  const outer = [circle, ground, style];
  const nobody = <Icon name="user" size={size} color={getColor('qvLight')} />;
  const content = (
    <>
      <Animated.View style={[circle, favoriteCoinImage && flipping]}>
        {userPic ? (
          <View style={[circle, {overflow: 'hidden'}]}>
            {/* Drawn from the start, so that the first turn shows it at once. */}
            {favoriteCoinImage ? (
              <QvBaseImage {...full} source={favoriteCoinImage} style={face(showsCoin)} />
            ) : null}
            {hasFailed ? (
              <View style={face(!showsCoin)}>{nobody}</View>
            ) : (
              <QvBaseImage
                {...full}
                source={userPic}
                onFail={onError}
                style={[face(!showsCoin), isEnlarged && {...enlarged, left: (size - enlarged.width) / 2}]}
              />
            )}
          </View>
        ) : (
          nobody
        )}
        {showsCoin ? (
          <Icon
            name="heart"
            size={16}
            color={getColor('white')}
            style={{position: 'absolute', top: 6, right: 5}}
          />
        ) : null}
      </Animated.View>
      {favoriteCoinImage && !wasTurned ? <AttentionRipple /> : null}
    </>
  );
  // With a coin picture the tap turns the avatar and onPress isn't called. With neither of them
  // the avatar is a plain View, without a button's role.
  const act = favoriteCoinImage ? turn : onPress;
  return act ? (
    <Pressable role="button" aria-label={nickname ?? coinName} onPress={act} style={outer}>
      {content}
    </Pressable>
  ) : (
    <View style={outer}>{content}</View>
  );
}

/**
 * Sets no left: the enlarged picture brings its own.
 */
const face = (isShown: boolean) => ({position: 'absolute', top: 0, opacity: isShown ? 1 : 0}) as const;
