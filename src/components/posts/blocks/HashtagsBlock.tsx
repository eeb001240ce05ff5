/*
 * Draws the hashtags of a post as chips that wrap onto further lines. Each chip opens the list of
 * posts for its id, and one without an id is shown but can't be tapped. A block without a value
 * leaves an empty row.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {HashtagValue, PostBlockOf} from '#/types/selvar';
import {utils} from '#/utils';
import {openPosts} from '../openPosts';

/** What a post is about; a tap leads to the posts with the same hashtag. */
export function HashtagsBlock({block}: {block: PostBlockOf<'hashtags'>}) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.row)}>
      {block.value?.map((tag, at) => (
        <Hashtag key={at} {...tag} />
      ))}
    </View>
  );
}

function Hashtag({id, value}: HashtagValue) {
  const {getStyle} = useApp();
  // Takes off the first sign only, so #defi becomes defi; the name goes on to the list in this
  // form, and the label gets its sign back below.
  const name = value.replace('#', '');
  return (
    <DebouncedTouchable
      role="link"
      // Its author has only typed it: it has no posts yet.
      disabled={!id}
      hitSlop={4}
      onPress={() => id && openPosts('hashtags', {id, name})}
      style={getStyle(styles.chip)}
    >
      <QVText plain style={getStyle(styles.name)}>{`#${utils.capitalize(name)}`}</QVText>
    </DebouncedTouchable>
  );
}

/**
 * The gap of 8 is twice the chips' hitSlop of 4, so the reaches of neighbours meet without
 * overlapping.
 */
const styles = styleTable({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 4},
  chip: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: 'light_medium',
  },
  name: {fontSize: 12, lineHeight: 17, fontFamily: font(400), color: 'qvBlue'},
});
