/*
 * Draws a card for one kind of search parameters, with a head that opens the choice and a chip for
 * each chosen value. It changes nothing itself: a tap on the card calls onPress, and a tap on a
 * chip's close sign hands that chip's ready-made parameters to onMergeParams. What is chosen comes
 * back through the selected prop.
 */
import {Pressable, View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {UserAvatar} from '#/components/people/UserAvatar';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {SelvarSearchParams} from '#/types/selvar';
import {utils} from '#/utils';
import type {Chip} from './searchParams';

type Props = {
  text: string;
  /**
   * Each chip brings its name, perhaps a picture, and in "without" the parameters that hold once
   * it is taken away. With no chips, their row and its border are left out.
   */
  selected: Chip[];
  onPress: () => void;
  /**
   * Gets only the parameters that change, to be merged into the others by the caller.
   */
  onMergeParams: (params: Partial<SelvarSearchParams>) => void;
};

/** The close sign is 10 high; a finger needs more. */
const REACH = 9;

/** One kind of search parameters: a tap changes them, and each value can be taken away. */
export function SelvarSearchGroup({text, selected, onPress, onMergeParams}: Props) {
  const {getColor, getStyle} = useApp();
  // Puts the word for deleting before the chip's name in the label. The sign alone would leave a
  // screen reader with several buttons that sound the same.
  const say = useSpoken();
  // The icon points up, so a quarter turn clockwise makes it point right, and one the other way
  // makes it point left for languages written from right to left.
  const turned = {transform: [{rotate: utils.isRTL() ? '-90deg' : '90deg'}]};
  // The touchables lie within one another, and React Native gives a touch to the innermost: a tap
  // on the head calls onPress once, and one on a close sign doesn't open the choice as well. Chips
  // are keyed by their place, so when one goes, the next takes over its button; without a
  // debounce, several can be taken away in quick succession.
  return (
    <ShadowContainer softShadow style={getStyle(styles.card)}>
      {/* For fingers only, which may tap anywhere: the head says and does the same. */}
      <Pressable accessible={false} tabIndex={-1} onPress={onPress}>
        <DebouncedTouchable onPress={onPress} style={getStyle(styles.head)}>
          <QVText role="heading" style={getStyle(styles.title)}>
            {text}
          </QVText>
          <Icon name="chevron_up" size={14} color={getColor('dark_white')} style={turned} />
        </DebouncedTouchable>
        {selected.length ? (
          <View style={getStyle(styles.chips)}>
            {selected.map(({text: name, image, without}, index) => (
              <View key={index} style={getStyle(styles.chip)}>
                {image ? <UserAvatar userPic={image} size={24} /> : null}
                <QVText plain numberOfLines={1} style={getStyle(styles.name)}>
                  {name}
                </QVText>
                <DebouncedTouchable
                  debounce={0}
                  aria-label={`${say('delete')}: ${name}`}
                  hitSlop={REACH}
                  onPress={() => onMergeParams(without)}
                  style={getStyle(styles.close)}
                >
                  <Reach by={REACH} />
                  <Icon name="close_thick" size={10} color={getColor('dark_white')} />
                </DebouncedTouchable>
              </View>
            ))}
          </View>
        ) : null}
      </Pressable>
    </ShadowContainer>
  );
}

/**
 * The close button is 26 square and its slop adds 9 on each side, so 26 + 2 × 9 = 44 can be
 * touched, more than the 32 that a chip is high at least. The chips wrap into further rows, and a
 * single one is never wider than the card: its name shrinks to one cut line and leaves room for
 * the close sign.
 */
const styles = styleTable({
  card: {borderRadius: 8, backgroundColor: 'default_dark_grey'},
  head: {
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: {maxWidth: '80%', fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_white'},
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: 'separator',
  },
  chip: {
    minHeight: 32,
    maxWidth: '100%',
    paddingHorizontal: 4,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'qvLight',
  },
  name: {
    flexShrink: 1,
    marginHorizontal: 6,
    fontSize: 12,
    lineHeight: 16,
    fontFamily: font(500),
    color: 'dark_white',
  },
  close: {width: 26, height: 26, alignItems: 'center', justifyContent: 'center'},
});
