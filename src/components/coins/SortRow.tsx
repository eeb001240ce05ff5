/*
 * Shows the sort in force in a drop-down field and reports a new one through `onSort`. The texts
 * and the turned order come from `sortRowTexts`; the settings come from the parent, and nothing is
 * stored here. Picking an item and turning the order both end in the same kind of report, so the
 * parent needs a single handler.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {DropDown} from '#/components/input/DropDown';
import {useApp} from '#/components/useApp';
import type {SortRowOption} from '#/constants/records';
import {styleTable} from '#/theme/styleTable';
import type {RowSort} from '#/types/settings';
import {currentSortText, sortOptions, turnedSort} from './sortRowTexts';

/**
 * Carries the value and the order together, even if only one of them has changed.
 */
export type SortReport = {data: {value: string; order: 'asc' | 'desc'}};

type Props = {
  filters: readonly SortRowOption[];
  currentSettings: RowSort;
  onSort: (report: SortReport) => void;
  /** The order can be turned round. */
  ascDesc?: boolean;
  /** The sheet has its title. */
  sortable?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Picks the sort of a list that the server puts in order. */
export function SortRow({filters, currentSettings, onSort, ascDesc, sortable = true, style}: Props) {
  const {getStyle, lang} = useApp();
  // Serves twice: whole, when only the order is turned, and as the fallback for an item that
  // brings no order. A missing order counts as 'desc', so it turns to 'asc'; the 'desc' given to
  // the drop-down below has to agree with that.
  const turn = turnedSort(currentSettings);
  return (
    <View style={[{flexDirection: 'row', paddingHorizontal: 16}, style]}>
      <DropDown
        items={sortOptions(filters, currentSettings, lang)}
        placeholder={currentSortText(filters, currentSettings, lang)}
        containerStyle={getStyle(styles.box)}
        customTextStyle={getStyle(styles.text)}
        currentSettings={{...currentSettings, order: currentSettings.order ?? 'desc'}}
        ascDesc={ascDesc}
        sortable={sortable}
        onChangeItem={({data}) => onSort({data: {value: data.value, order: data.order ?? turn.order}})}
        onChangeOrder={() => onSort({data: turn})}
      />
    </View>
  );
}

const styles = styleTable({
  // Like the chips above the market.
  box: {flexShrink: 1, backgroundColor: 'pale_grey_darker'},
  text: {marginVertical: 4, fontSize: 12, lineHeight: 16, maxFontSize: 14},
});
