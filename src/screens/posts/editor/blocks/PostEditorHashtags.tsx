/*
 * Turns the stored hashtags into chips with uids, lets the author add, change and remove them, and
 * turns them back into plain values for the block. Typing in a chip also asks the editor for
 * suggestions, and a picked one replaces the text of that same chip. Chips and the active entry
 * live in the two hooks, so each change has to go through their functions.
 */
import {useRef} from 'react';
import {View} from 'react-native';
import {useApp} from '#/components/useApp';
import {generateUID} from '#/platform/running/generateUID';
import {styleTable} from '#/theme/styleTable';
import type {PostBlockOf} from '#/types/selvar';
import type {BlockEditorProps} from './blockEditor';
import {EntryButton} from './EntryButton';
import {chipOf, hashtagOf, withHashtag, withTyped, type Chip} from './hashtagChips';
import {PostEditorHashtagItem} from './PostEditorHashtagItem';
import {useEntries} from './useEntries';
import {useWriting} from './useWriting';

/** What the post is about: a chip for each hashtag. */
export function PostEditorHashtags(props: BlockEditorProps<PostBlockOf<'hashtags'>>) {
  const {isOpen, actions} = props;
  const {getStyle} = useApp();
  const box = useRef<View>(null);
  // Stored tags have no uid, so their position serves as one: the first two become "0" and "1".
  // Added chips get a generated uid, which does not clash with these. A missing value gives no
  // chips.
  const [chips, write] = useWriting(
    props,
    ({value}) => ({entries: (value ?? []).map((tag, at) => chipOf(String(at), tag))}),
    ({entries}) => ({value: entries.map(hashtagOf)}),
    true,
  );
  const {active, setActive, add, change, remove} = useEntries(chips, write);

  const type = (chip: Chip, text: string) => {
    const typed = withTyped(chip, text);
    // An unchanged chip comes back as the same object. Then nothing is written, and the
    // suggestions stay as they are.
    if (typed === chip) return;
    change(typed);
    // While the box is not mounted this passes null, which means no suggestions. The sign is put
    // before the text because the chip's own text does not contain it.
    actions.suggest(
      box.current && {
        before: `#${text}`,
        block: box.current,
        // Starts from the chip as it was before this typing, so the picked tag takes the place of
        // the half-written word.
        insert: tag => change(withHashtag(chip, tag)),
      },
    );
  };
  const activate = ({uid}: Chip) => {
    // Open suggestions are bound to the chip that was typed in. Left standing, a pick would change
    // that one and not the chip just entered.
    actions.suggest(null);
    setActive(uid);
  };

  return (
    <View ref={box} style={getStyle(styles.block)}>
      <EntryButton
        label="add"
        icon="plus_thick"
        size={14}
        isOpen={isOpen}
        onPress={() => add(chipOf(generateUID()))}
      />
      <View style={getStyle(styles.chips)}>
        {chips.entries.map(chip => (
          <PostEditorHashtagItem
            key={chip.uid}
            text={chip.text}
            isOpen={isOpen}
            isActive={chip.uid === active}
            onActive={() => activate(chip)}
            onText={text => type(chip, text)}
            onDelete={() => remove(chip)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = styleTable({
  // As large as the block's frame, under which the suggestions stand.
  block: {margin: -8, padding: 8, alignItems: 'flex-start', gap: 4},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
});
