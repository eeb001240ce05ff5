/*
 * Turns a list of action descriptions into the pressable rows of a bottom sheet. A press calls
 * hideModal and then the row's own action, while the owner of the sheet decides what the rows are
 * and how it closes.
 */
import {View} from 'react-native';
import {SheetScrollView} from '#/components/frames/SheetScrollView';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';

export type ActionRow = {
  icon: IconName;
  /**
   * 20 when left out. The icon sits in a box of 24 by 24, so labels line up whatever the icon's
   * size up to that.
   */
  size?: number;
  /**
   * Also serves as the row's key, so a text may appear only once in a sheet.
   */
  text: TextKey;
  /**
   * Runs in the same press, right after hideModal has returned, without waiting for any closing
   * animation.
   */
  action: () => void;
  /**
   * The row stays in its place at half opacity and can't be pressed.
   */
  isDisabled?: boolean;
  /** It takes something away for good. */
  isDanger?: boolean;
};

/** The rows of a sheet of actions. One that is pressed closes the sheet. */
export function ActionRows({rows, hideModal}: {rows: ActionRow[]; hideModal: () => void}) {
  const {getColor, getStyle, lang} = useApp();
  return (
    <SheetScrollView style={getStyle(styles.list)}>
      {rows.map(({icon, size = 20, text, action, isDisabled = false, isDanger}) => {
        // One colour for both icon and label: red for a row that is marked as dangerous.
        const color = getColor(isDanger ? 'qvRed' : 'dark_white');
        return (
          <DebouncedTouchable
            key={text}
            disabled={isDisabled}
            onPress={() => {
              // First, since the action may open the next dialog.
              hideModal();
              action();
            }}
            style={[getStyle(styles.row), isDisabled && {opacity: 0.5}]}
          >
            <View style={getStyle(styles.icon)}>
              <Icon name={icon} size={size} color={color} />
            </View>
            <QVText style={[getStyle(styles.label), {color}]}>{lang(text)}</QVText>
          </DebouncedTouchable>
        );
      })}
    </SheetScrollView>
  );
}

const styles = styleTable({
  list: {flexGrow: 0, flexShrink: 1},
  row: {minHeight: 46, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center', gap: 12},
  icon: {width: 24, height: 24, alignItems: 'center', justifyContent: 'center'},
  label: {flexShrink: 1, paddingVertical: 4, fontSize: 14, lineHeight: 20, fontFamily: font(500)},
});
