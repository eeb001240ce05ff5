/*
 * Shows one of two sheets, the post types or the video and period options, and edits a copy of the
 * parameters in local state. Ticks and picked days change this copy alone; `onApply` hands over
 * the part that belongs to the sheet, and `hideModal` leaves without handing over anything. While
 * a day is being picked the calendar is rendered instead of the sheet, and the copy outlives the
 * switch because it belongs to the component around both.
 */
import {useState} from 'react';
import {Pressable, View} from 'react-native';
import {Checkbox} from '#/components/controls/Checkbox';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {SheetCard} from '#/components/frames/SheetCard';
import {SheetScrollView} from '#/components/frames/SheetScrollView';
import {dayText} from '#/components/input/calendar/days';
import {QvCalendar} from '#/components/input/QvCalendar';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {ButtonPair} from '#/components/touch/ButtonPair';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {SelvarSearchParams} from '#/types/selvar';
import {utils} from '#/utils';
import {dateText, groupTitles, withDate, type SheetType} from './searchParams';

type Props = {
  type: SheetType;
  searchParams: SelvarSearchParams;
  /**
   * Receives only the keys that the sheet edits, so the caller has to merge them into its
   * parameters and not replace these.
   */
  onApply: (params: Partial<SelvarSearchParams>) => void;
  hideModal: () => void;
};

/** Chooses the types of the posts, or whether they have a video and from which days they are. */
export function SelvarSearchparamsModal({type, searchParams, onApply, hideModal}: Props) {
  const {lang, getStyle} = useApp();
  // Only the first value of `searchParams` is used. The sheet has to be mounted anew for each
  // opening, or it would show an older choice.
  const [chosen, setChosen] = useState(searchParams);
  /** The calendar stands in place of the sheet, for this end of the period. */
  const [dated, setDated] = useState<'start_date' | 'end_date' | null>(null);
  const {post_types, has_video, start_date, end_date} = chosen;
  // Builds on the `chosen` of this render, so two calls within one event would lose the first
  // change. Put changes that belong together into one call.
  const change = (params: Partial<SelvarSearchParams>) => setChosen({...chosen, ...params});
  // The copy holds all parameters, and the clear button resets all of them. Picking out the keys
  // here keeps a clear in one sheet from wiping the authors, hashtags or the other sheet's choice
  // once it is applied.
  const apply = () => onApply(type === 'post_types' ? {post_types} : {has_video, start_date, end_date});
  // This early return has to stay below the hooks, which must run in the same order at every
  // render.
  if (dated) {
    // Days are kept in seconds while `Date` takes milliseconds, hence the factor: 1772323200
    // becomes 1772323200000, the start of 1 March 2026 in UTC. Without a day nothing is marked.
    const date = chosen[dated];
    return (
      <QvCalendar
        markedDate={date ? dayText(new Date(date * 1000)) : undefined}
        onPickDate={seconds => {
          // The calendar closes whether or not the day is accepted. `withDate` returns the old
          // period when the start would come after the end, so the sheet then shows the same days
          // as before.
          setDated(null);
          change(withDate(chosen, dated, seconds));
        }}
        hideCalendar={() => setDated(null)}
      />
    );
  }
  return (
    <BottomSheet hideModal={hideModal}>
      <SheetCard title={lang(groupTitles[type])}>
        <SheetScrollView
          style={{flexGrow: 0, flexShrink: 1}}
          contentContainerStyle={getStyle(styles.options)}
        >
          {type === 'post_types' ? (
            AppConstants.selvarPostTypes.map(({id, key}) => (
              <TickRow
                key={id}
                text={lang(key)}
                isTicked={post_types.includes(id)}
                onPress={() => change({post_types: utils.addOrUpdate(id, post_types)})}
              />
            ))
          ) : (
            <>
              <TickRow
                text={lang('selvar.search.video')}
                isTicked={has_video}
                onPress={() => change({has_video: !has_video})}
              />
              <QVText style={getStyle(styles.caption)}>{lang('selvar.search.period')}</QVText>
              <View style={getStyle(styles.dates)}>
                <DateBox date={start_date} onPress={() => setDated('start_date')} />
                <View style={getStyle(styles.dash)} />
                <DateBox date={end_date} onPress={() => setDated('end_date')} />
              </View>
            </>
          )}
        </SheetScrollView>
        <ButtonPair gap={8} style={{marginHorizontal: 24}}>
          <Button
            shared
            noBackground
            text={lang('common.clear')}
            onPress={() => setChosen(AppConstants.selvarSearchParams)}
          />
          <Button shared text={lang('common.apply')} onPress={apply} />
        </ButtonPair>
      </SheetCard>
    </BottomSheet>
  );
}

type TickProps = {text: string; isTicked: boolean; onPress: () => void};

/**
 * The row and its checkbox share one handler, so a tap on the text toggles just as a tap on the
 * box does. The tick itself comes from the parent through `isTicked`; nothing is remembered here.
 */
function TickRow({text, isTicked, onPress}: TickProps) {
  const {getStyle} = useApp();
  return (
    // For fingers only: the box says and does the same.
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={getStyle(styles.tickRow)}>
      <Checkbox aria-label={text} checked={isTicked} onCheck={onPress} />
      <QVText numberOfLines={5} style={getStyle(styles.label)}>
        {text}
      </QVText>
    </Pressable>
  );
}

type DateProps = {date: number | null; onPress: () => void};

/**
 * Style and text follow the same test: null, like zero, gives an empty `dateText`, so the
 * placeholder appears in the paler colour. A debounce of zero is passed to the touchable.
 */
function DateBox({date, onPress}: DateProps) {
  const {getColor, getStyle} = useApp();
  return (
    <DebouncedTouchable debounce={0} onPress={onPress} style={getStyle(styles.date)}>
      <QVText numberOfLines={1} style={getStyle(date ? styles.day : styles.noDay)}>
        {dateText(date) || '00:00:0000'}
      </QVText>
      <Icon name="calendar" size={20} color={getColor('medium_light')} />
    </DebouncedTouchable>
  );
}

const text = {flexShrink: 1, fontSize: 14, lineHeight: 20, fontFamily: font(400)} as const;

/**
 * Colours are given by name and looked up by `getStyle`. In `date`, `flex: 1` gives both boxes an
 * equal share of the row, whatever the length of their texts.
 */
const styles = styleTable({
  options: {paddingHorizontal: 24, paddingTop: 16, paddingBottom: 24},
  tickRow: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12},
  label: {...text, color: 'dark_white'},
  // Both boxes stand side by side at every font size.
  day: {...text, maxFontSize: 16, color: 'dark_white'},
  noDay: {...text, maxFontSize: 16, color: 'medium_light'},
  caption: {...text, marginTop: 12, marginBottom: 8, color: 'dark_light'},
  dates: {flexDirection: 'row', alignItems: 'center', gap: 8},
  dash: {width: 8, height: 1, backgroundColor: 'medium_light'},
  date: {
    flex: 1,
    minHeight: 44,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'qvLight',
  },
});
