/*
 * Draws the bar of buttons with which an author adds blocks. The first button depends on whether
 * the post has a title already, and the others are fixed. A press hands the type of its button to
 * the owner, and the type of the open block comes back as a prop to decide which button is marked,
 * so the bar keeps no state.
 */
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {useApp} from '#/components/useApp';
import type {IconName} from '#/icons/names';
import {styleTable} from '#/theme/styleTable';
import type {SpokenKey} from '#/translations/spoken';
import type {BlockType, PostBlock} from '#/types/selvar';
import {EntryButton} from './blocks/EntryButton';

type Props = {
  /** The post has a title. */
  hasTitle: boolean;
  /** The type of the open block. */
  activeItemType: PostBlock['type'] | null;
  onPressOption: (type: BlockType) => void;
};

type Option = {
  icon: IconName;
  label: SpokenKey;
  type: BlockType;
  /** Is also written here. */ also?: BlockType;
};

/**
 * Offered until the post has a title.
 */
const titleOption: Option = {icon: 'editor_title', label: 'postTitle', type: 'title'};
/**
 * Takes the place of the title button. It is marked for an open title too, which would otherwise
 * have no button once it exists. Both share an icon, which is also the React key, so the button
 * stays mounted when they change places.
 */
const headerOption: Option = {icon: 'editor_title', label: 'postHeader', type: 'header', also: 'title'};
const bodyOptions: Option[] = [
  {icon: 'editor_text', label: 'postText', type: 'text'},
  {icon: 'editor_quote', label: 'quote', type: 'quote'},
  {icon: 'editor_list', label: 'list', type: 'marked_list', also: 'numeric_list'},
  {icon: 'editor_picture', label: 'picture', type: 'image'},
  {icon: 'editor_video', label: 'video', type: 'video'},
  {icon: 'editor_hashtag', label: 'hashtags', type: 'hashtags'},
];

/** The types of blocks that can be added to a post; the one that is being written is marked. */
export function PostEditorOptions({hasTitle, activeItemType, onPressOption}: Props) {
  const {getStyle} = useApp();
  return (
    <ShadowContainer style={getStyle(styles.bar)}>
      {[hasTitle ? headerOption : titleOption, ...bodyOptions].map(({icon, label, type, also}) => {
        // One button can stand for two types: with an open "numeric_list" the list button is
        // marked, though a press on it passes "marked_list".
        const isActive = activeItemType !== null && (activeItemType === type || activeItemType === also);
        return (
          <EntryButton
            key={icon}
            label={label}
            icon={icon}
            size={24}
            isOpen
            isChosen={isActive}
            onPress={() => onPressOption(type)}
          />
        );
      })}
    </ShadowContainer>
  );
}

const styles = styleTable({
  bar: {
    minHeight: 48,
    marginHorizontal: 16,
    paddingHorizontal: 8,
    borderRadius: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    backgroundColor: 'default_dark_grey',
  },
});
