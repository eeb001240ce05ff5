import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import {keepsFocus} from '#/platform/drawing/textField';
import {styleTable} from '#/theme/styleTable';
import type {SpokenKey} from '#/translations/spoken';
import type {BlockType, PostBlock} from '#/types/selvar';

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

const titleOption: Option = {icon: 'editor_title', label: 'postTitle', type: 'title'};
const headerOption: Option = {icon: 'editor_title', label: 'postHeader', type: 'header', also: 'title'};
const bodyOptions: Option[] = [
  {icon: 'editor_text', label: 'postText', type: 'text'},
  {icon: 'editor_quote', label: 'quote', type: 'quote'},
  {icon: 'editor_list', label: 'list', type: 'marked_list', also: 'numeric_list'},
  {icon: 'editor_picture', label: 'picture', type: 'image'},
  {icon: 'editor_video', label: 'video', type: 'video'},
  {icon: 'editor_hashtag', label: 'hashtags', type: 'hashtags'},
];

/** A finger needs 44. */
const REACH = 6;

/** The types of blocks that can be added to a post; the one that is being written is marked. */
export function PostEditorOptions({hasTitle, activeItemType, onPressOption}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  return (
    <ShadowContainer style={getStyle(styles.bar)}>
      {[hasTitle ? headerOption : titleOption, ...bodyOptions].map(({icon, label, type, also}) => {
        const isActive = activeItemType !== null && (activeItemType === type || activeItemType === also);
        return (
          <DebouncedTouchable
            key={icon}
            aria-label={say(label)}
            aria-pressed={isActive}
            debounce={0}
            hitSlop={REACH}
            onPress={() => onPressOption(type)}
            style={getStyle(isActive ? styles.active : styles.option)}
            {...keepsFocus}
          >
            <Reach by={REACH} />
            <Icon name={icon} size={24} color={getColor(isActive ? 'qvDark' : 'dark_light')} />
          </DebouncedTouchable>
        );
      })}
    </ShadowContainer>
  );
}

const option = {
  width: 32,
  height: 32,
  borderRadius: 8,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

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
  option,
  active: {...option, backgroundColor: 'qvYellow'},
});
