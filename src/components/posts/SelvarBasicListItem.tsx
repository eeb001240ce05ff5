/*
 * Draws one tappable row for an author, a hashtag or a plain text, with an icon at its end that
 * tells what a tap will do. The row's `type` looks up a drawing function in `contents`, while
 * frame, icon and press handling are common to the three kinds. No selection is kept here: the
 * picked flag comes in as a prop, and a tap hands the item and that same flag to `onPress`, so the
 * owner of the list must change the selection and pass the new flag down.
 */
import {memo, type ReactNode} from 'react';
import {View} from 'react-native';
import {Icon} from '#/icons/Icon';
import {navigationRef} from '#/platform/exchange/navigation';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {SelvarAuthor, SelvarHashtag} from '#/types/selvar';
import {utils} from '#/utils';
import {ShadowContainer} from '../layout/ShadowContainer';
import {UserAvatar} from '../people/UserAvatar';
import {UserTagsRow} from '../people/UserTagsRow';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';

/** What a row can show. */
export type RowRecords = {authors: SelvarAuthor; hashtags: SelvarHashtag; plain: {id: number; text: string}};
/**
 * Also the key into `contents`. A new kind in `RowRecords` needs an entry there, and the cast on
 * that table lets a missing one compile.
 */
type RowType = keyof RowRecords;

type Props<Type extends RowType> = {
  type: Type;
  item: RowRecords[Type];
  isPicked?: boolean;
  /** A tap takes the row away. */
  isRemovable?: boolean;
  /** Hashtags without the number of their posts. */
  plainHashtags?: boolean;
  /** Keep it the same function, or all rows are drawn anew. */
  onPress: (item: RowRecords[Type], isPicked: boolean) => void;
};

/**
 * `isRemovable` outranks `isPicked` in the icon's name and size, but the colour follows `isPicked`
 * alone. A removable row that isn't picked thus shows the trash sign at size 18 in `dark_light`,
 * and is still announced as checked. `onPress` gets the state from before the tap: true means that
 * the user wants the item gone from the selection.
 */
function Row<Type extends RowType>({
  type,
  item,
  isPicked = false,
  isRemovable = false,
  plainHashtags = false,
  onPress,
}: Props<Type>) {
  const {getColor, getStyle} = useApp();
  return (
    <ShadowContainer
      softShadow
      role="checkbox"
      aria-checked={isPicked || isRemovable}
      activeOpacity={1}
      onPress={() => onPress(item, isPicked)}
      onLongPress={
        type === 'authors' ? () => navigationRef.navigate('UserInfoScreen', {id: item.id}) : undefined
      }
      style={[
        getStyle(styles.row),
        type === 'hashtags' && getStyle(styles.hashtagRow),
        isPicked && getStyle(styles.pickedRow),
      ]}
    >
      {contents[type]({item, isPicked, isPlain: plainHashtags})}
      <Icon
        name={isRemovable ? 'trash_circled' : isPicked ? 'minus_thick' : 'plus_thick'}
        size={isRemovable ? 18 : 14}
        color={getColor(isPicked ? 'qvDark' : 'dark_light')}
        style={atEnd}
      />
    </ShadowContainer>
  );
}

/** A row that is picked or followed by a tap. */
export const SelvarBasicListItem = memo(Row) as typeof Row;

type ContentProps<Type extends RowType> = {item: RowRecords[Type]; isPicked: boolean; isPlain: boolean};

/**
 * When the row isn't picked, the extra styles are `false`, which React Native skips, and the
 * rating colour is left to `UserTagsRow`.
 */
function Author({item, isPicked}: ContentProps<'authors'>) {
  const {getStyle} = useApp();
  return (
    <>
      <UserAvatar
        userId={item.id}
        userPic={item.avatar}
        size={32}
        style={isPicked && getStyle(styles.pickedAvatar)}
      />
      <UserTagsRow
        listItem
        bottomTags
        data={item}
        nameTextAddStyle={isPicked && getStyle(styles.pickedText)}
        emptyRatingColor={isPicked ? 'qvMedium' : undefined}
      />
    </>
  );
}

/**
 * The second line needs a post count other than 0 and a list that isn't plain. The condition ends
 * in null, because a bare 0 would be drawn as text outside a text element, which React Native
 * refuses. The icon's colour reacts to picking in plain lists alone; elsewhere it stays `qvDark`.
 */
function Hashtag({item, isPicked, isPlain}: ContentProps<'hashtags'>) {
  const {getColor, getStyle, lang} = useApp();
  const plainColor = isPicked ? 'default_dark_grey' : 'defaultIcon';
  return (
    <>
      <View style={getStyle(styles.badge)}>
        <Icon name="hashtag" size={20} color={getColor(isPlain ? plainColor : 'qvDark')} />
      </View>
      <View style={{flexShrink: 1}}>
        <QVText
          plain
          numberOfLines={1}
          style={[getStyle(styles.text), isPicked && getStyle(styles.pickedText)]}
        >
          #{utils.capitalize(item.name)}
        </QVText>
        {item.numPosts && !isPlain ? (
          <QVText numberOfLines={1} style={getStyle(styles.count)}>
            {utils.abbreviateNumber({num: item.numPosts})} {lang('selvar.postCount')}
          </QVText>
        ) : null}
      </View>
    </>
  );
}

/**
 * The text style may shrink, so a long text wraps to two lines and is then cut instead of pushing
 * the icon out of the row.
 */
function Plain({item, isPicked}: ContentProps<'plain'>) {
  const {getStyle} = useApp();
  return (
    <QVText numberOfLines={2} style={[getStyle(styles.text), isPicked && getStyle(styles.pickedText)]}>
      {item.text}
    </QVText>
  );
}

/**
 * Each entry returns an element rather than calling the component, so the hooks inside belong to
 * that component and not to `Row`. The cast ties each key to the props of its own kind, which the
 * bare arrow functions couldn't express.
 */
const contents = {
  authors: props => <Author {...props} />,
  hashtags: props => <Hashtag {...props} />,
  plain: props => <Plain {...props} />,
} as {[Type in RowType]: (props: ContentProps<Type>) => ReactNode};

/**
 * The automatic margin takes up the free width of the row, which puts the icon at the far end
 * however short the content is.
 */
const atEnd = {marginStart: 'auto'} as const;

/**
 * The picked styles override colours of the base styles, so they must come after them in the style
 * arrays. The badge has the 32 of the avatar, and its radius of 16 makes it a circle.
 */
const styles = styleTable({
  row: {
    minHeight: 48,
    marginVertical: 2,
    marginHorizontal: 16,
    paddingHorizontal: 8,
    paddingVertical: 4,
    gap: 8,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
  },
  hashtagRow: {minHeight: 54},
  pickedRow: {backgroundColor: 'qvLight'},
  // The figure of who has no picture has the colour of a picked row.
  pickedAvatar: {backgroundColor: 'white'},
  badge: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'qvLight',
  },
  text: {flexShrink: 1, fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_white'},
  pickedText: {color: 'qvDark'},
  count: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'qvMedium'},
});
