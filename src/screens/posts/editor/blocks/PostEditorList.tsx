/*
 * Edits a numbered or marked list as a row of fields, one for each entry. The block's plain
 * strings become entries with uids, which the entry functions use to find the one to change or
 * remove, and go back as strings in the same order. The kind of list is held together with the
 * entries, so that switching it is written like any other change.
 */
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {postTexts} from '#/components/posts/blocks/postTexts';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {generateUID} from '#/platform/running/generateUID';
import {styleTable} from '#/theme/styleTable';
import type {PostBlockOf} from '#/types/selvar';
import type {BlockEditorProps} from './blockEditor';
import {EntryButton} from './EntryButton';
import {useEntries} from './useEntries';
import {useWriting} from './useWriting';
import {WritingField} from './WritingField';

/**
 * Both kinds store the same array of strings and differ only in their type, which is why one
 * component can turn one into the other.
 */
type ListBlock = PostBlockOf<'numeric_list' | 'marked_list'>;

/** A list whose entries are numbered or marked by points. */
export function PostEditorList(props: BlockEditorProps<ListBlock>) {
  const {isOpen} = props;
  const {getStyle} = useApp();
  // A stored ["Milk", "Tea"] becomes entries with the uids "0" and "1". A missing value opens with
  // one empty entry to write in, while an empty array stays empty.
  const [list, write] = useWriting(
    props,
    ({type, value}) => ({type, entries: (value ?? ['']).map((text, at) => ({uid: String(at), text}))}),
    ({type, entries}) => ({type, value: entries.map(({text}) => text)}),
    true,
  );
  const {active, setActive, add, change, remove} = useEntries(list, write);
  const isNumbered = list.type === 'numeric_list';
  // Positions count from zero, so the first entry shows "1.". Numbers are not stored: after a
  // removal the rest count anew.
  const markOf = (at: number) => (isNumbered ? `${at + 1}.` : '•');
  // Works on the newest list and not on the one last drawn, so words typed just before the press
  // are kept. The entries stay untouched.
  const turn = () =>
    write(now => ({...now, type: now.type === 'numeric_list' ? 'marked_list' : 'numeric_list'}));

  // Entries are keyed by uid, so a field keeps its focus when one above it is removed. While the
  // list is open, the mark is hidden from screen readers, because the field already carries it as
  // its label.
  return (
    <View style={getStyle(styles.block)}>
      {list.entries.map((entry, at) => (
        <View key={entry.uid} style={getStyle(styles.entry)}>
          <QVText plain aria-hidden={isOpen} style={[getStyle(postTexts.text), getStyle(styles.mark)]}>
            {markOf(at)}
          </QVText>
          <ShadowContainer softShadow style={getStyle(styles.card)}>
            <WritingField
              text={entry.text}
              aria-label={markOf(at)}
              isOpen={isOpen}
              isActive={entry.uid === active}
              onActive={() => setActive(entry.uid)}
              onText={text => change({...entry, text})}
              padding={6}
              textStyle={getStyle(postTexts.text)}
            />
          </ShadowContainer>
          <EntryButton
            label="delete"
            icon="trash_circled"
            size={18}
            isOpen={isOpen}
            isWarning
            onPress={() => remove(entry)}
          />
        </View>
      ))}
      <View style={getStyle(styles.buttons)}>
        <EntryButton
          label="add"
          icon="plus_thick"
          size={14}
          isOpen={isOpen}
          onPress={() => add({uid: generateUID(), text: ''})}
        />
        <EntryButton
          label="numberedList"
          icon="numeric_list"
          size={24}
          isOpen={isOpen}
          isChosen={isNumbered}
          onPress={turn}
        />
        <EntryButton
          label="bulletedList"
          icon="editor_list"
          size={24}
          isOpen={isOpen}
          isChosen={!isNumbered}
          onPress={turn}
        />
      </View>
    </View>
  );
}

/**
 * The least width of the mark keeps short numbers and points in one column, and its top margin
 * brings it level with the padded text of the field.
 */
const styles = styleTable({
  block: {gap: 8},
  entry: {flexDirection: 'row', alignItems: 'flex-start', gap: 8},
  mark: {minWidth: 20, marginTop: 7},
  card: {flex: 1, borderRadius: 8, backgroundColor: 'default_bg_dark'},
  buttons: {flexDirection: 'row', gap: 8},
});
