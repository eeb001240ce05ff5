/*
 * Turns a rating into bars: ratingLevel gives the number of filled ones, their colour and the
 * words, and the words also serve as the label that is read out. Outside of comments a tap
 * measures the bars and opens the global tooltip with their place. In comments the same badge is
 * announced as an image and can't be reached with the keyboard.
 */
import {useRef} from 'react';
import {Pressable, View, type StyleProp, type ViewStyle} from 'react-native';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font, type ThemeKey} from '#/theme/theme';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';
import {ratingLevel} from './ratingLevel';

type Props = {
  rating?: number;
  /** Of the bars that are not filled. */
  emptyRatingColor?: ThemeKey;
  /** A tap explains nothing. */
  inComments?: boolean;
  /**
   * Adds the level's words and a question mark beside the bars.
   */
  withDescription?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * From the lowest bar to the highest; they also serve as keys and so must differ. A rating of 40
 * gives filled = 2: the bars of 6 and 10 take the level's colour, the one of 14 the empty colour.
 */
const heights = [6, 10, 14];

/** Three bars that tell how active a user is. */
export function UserRating({
  rating = 0,
  emptyRatingColor = 'light_medium',
  inComments = false,
  withDescription = false,
  style,
}: Props) {
  const {getColor, getStyle, lang, open} = useApp();
  const bars = useRef<View>(null);
  // No rating and a rating of 0 draw nothing, while 0.5 draws three empty bars. The hooks must
  // stay above this return, since React needs them in the same order at each render.
  if (!rating) return null;

  const {filled, color, text} = ratingLevel(rating);
  // Measures at the tap, because scrolling may have moved the bars since they were drawn. The
  // answer comes in a callback, so the tooltip opens only once the place is known.
  const explain = () =>
    bars.current?.measure((_x, _y, width, height, pageX, pageY) =>
      open({
        type: 'global_tooltip',
        value: {
          subtype: 'rating',
          position: {width, height, pageX, pageY},
          text: lang('user.rating.tooltip'),
        },
      }),
    );
  return (
    <Pressable
      role={inComments ? 'img' : 'button'}
      tabIndex={inComments ? -1 : 0}
      aria-label={lang(text)}
      hitSlop={inComments ? 0 : 12}
      // Without a tooltip it still takes the tap, which would otherwise open what it lies on.
      onPress={() => !inComments && explain()}
      style={[getStyle(styles.badge), style]}
    >
      <View ref={bars} style={getStyle(styles.bars)}>
        {heights.map((height, index) => (
          <View
            key={height}
            style={{
              width: 2,
              height,
              borderRadius: 1,
              backgroundColor: getColor(index < filled ? color : emptyRatingColor),
            }}
          />
        ))}
      </View>
      {withDescription ? (
        <>
          <QVText style={getStyle(styles.description)}>{lang(text)}</QVText>
          <Icon name="question_circled" size={14} color={getColor('medium_light')} />
        </>
      ) : null}
    </Pressable>
  );
}

const styles = styleTable({
  badge: {flexDirection: 'row', alignItems: 'center', gap: 6},
  bars: {flexDirection: 'row', alignItems: 'center', gap: 2},
  description: {flexShrink: 1, fontSize: 11, lineHeight: 14, fontFamily: font(500), color: 'dark_light'},
});
