/*
 * Draws a checkbox row: an optional logo, a label with the searched text highlighted, and a plus
 * or minus at the end. It keeps no state: isPicked comes from the parent and sets the ground, both
 * text colours and the icon together, while a tap is merely passed on to onPress. As the row is
 * memoised, a parent that makes a new onPress or style at each drawing has it drawn again each
 * time.
 */
import {memo} from 'react';
import {View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {ShadowContainer} from '../layout/ShadowContainer';
import {NoImage} from '../loaders/NoImage';
import {QvBaseImage} from '../pictures/QvBaseImage';
import {Highlighter} from '../text/Highlighter';
import {useApp} from '../useApp';

type Props = {
  text: string;
  isPicked: boolean;
  /** The address of a logo. */
  imageUri?: string;
  /** Draws no emblem behind the logo. */
  noImage?: boolean;
  /** Highlighted in the label. */
  searchString?: string;
  onPress?: () => void;
  /** The ground of a picked row. */
  selectionColor?: string;
  /** Of the label while it is not picked. */
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** A row that can be picked. */
export const SelectRow = memo(function SelectRow({
  text,
  isPicked,
  imageUri,
  noImage = false,
  searchString = '',
  onPress,
  selectionColor,
  textStyle,
  style,
}: Props) {
  const {getColor, getStyle} = useApp();
  // False while the row is not picked, which a style list skips. It stands behind the row's own
  // ground and before the caller's style, so that style can still override it.
  const picked = isPicked && {backgroundColor: selectionColor ?? getColor('light_white')};
  const highlight = [getStyle(styles.found), isPicked && {color: getColor('white_dark')}];
  return (
    <ShadowContainer
      softShadow
      role="checkbox"
      aria-checked={isPicked}
      onPress={onPress}
      style={[getStyle(styles.row), picked, style]}
    >
      {imageUri ? (
        <View style={getStyle(styles.logo)}>
          {noImage ? null : <NoImage size={20} />}
          <QvBaseImage source={imageUri} width={24} height={24} style={onTop} />
        </View>
      ) : null}
      <Highlighter
        numberOfLines={3}
        textToHighlight={text}
        searchWords={[searchString]}
        highlightStyle={highlight}
        style={[getStyle(styles.label), isPicked ? getStyle(styles.pickedLabel) : textStyle]}
      />
      <Icon
        name={isPicked ? 'minus_thick' : 'plus_thick'}
        size={12}
        color={getColor(isPicked ? 'qvDark' : 'dark_white')}
        style={atEnd}
      />
    </ShadowContainer>
  );
});

/**
 * The automatic margin takes up the free width and so pushes the icon to the row's end, however
 * short the label is.
 */
const atEnd = {marginStart: 'auto'} as const;
/**
 * Lays the logo over the emblem, which shows until the picture covers it; in the normal flow the
 * logo would stand below it and be cut off by the round frame.
 */
const onTop = {position: 'absolute'} as const;

const styles = styleTable({
  row: {
    minHeight: 40,
    marginVertical: 2,
    paddingHorizontal: 12,
    paddingVertical: 4,
    gap: 8,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: 'default_bg_dark',
  },
  logo: {width: 24, height: 24, borderRadius: 12, overflow: 'hidden'},
  label: {
    flexShrink: 1,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(400),
    color: 'qvDarker_white',
  },
  pickedLabel: {color: 'qvDark'},
  found: {fontFamily: font(600)},
});
