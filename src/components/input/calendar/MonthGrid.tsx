/*
 * Lays out one month as rows of seven cells, with its days as buttons. `weeksOf` decides which
 * dates exist, which are disabled and which is today; the grid adds the mark by comparing dates
 * with `markedDate`. A null day becomes an empty cell of the same size, so that the dates stay
 * under their weekday. The grid holds no state: a press hands the date to `onPick`, and the mark
 * moves when the owner passes another `markedDate`.
 */
import {memo} from 'react';
import {Pressable, View} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {QVText} from '../../text/QVText';
import {useApp} from '../../useApp';
import {weeksOf, type CalendarDay} from './days';

type Props = {
  /**
   * Counted from year 0, with January as 0: March 2024 is 2024 * 12 + 2 = 24290.
   */
  month: number;
  today: string;
  /**
   * The first day that can be picked; without it no day is disabled.
   */
  minDate?: string;
  markedDate?: string;
  /**
   * Has to stay the same function between renders, or `memo` can't skip the grid.
   */
  onPick: (date: string) => void;
};

/** The days of one month. */
export const MonthGrid = memo(function MonthGrid({month, today, minDate, markedDate, onPick}: Props) {
  const {getStyle} = useApp();
  return weeksOf(month, {today, minDate}).map((week, index) => (
    <View key={index} style={getStyle(styles.week)}>
      {week.map((day, weekday) =>
        day ? (
          <Day key={weekday} {...day} isMarked={day.date === markedDate} onPick={onPick} />
        ) : (
          <View key={weekday} style={getStyle(styles.cell)} />
        ),
      )}
    </View>
  ));
});

type DayProps = CalendarDay & {isMarked: boolean; onPick: (date: string) => void};

function Day({date, day, isDisabled, isToday, isMarked, onPick}: DayProps) {
  const {getStyle} = useApp();
  return (
    <Pressable
      role="button"
      aria-label={date}
      aria-selected={isMarked}
      disabled={isDisabled}
      onPress={() => onPick(date)}
      style={getStyle(styles.cell)}
    >
      {({pressed}) => (
        <View style={[getStyle(styles.day), (isMarked || pressed) && getStyle(styles.marked)]}>
          <QVText
            style={[
              getStyle(styles.number),
              isToday && getStyle(styles.today),
              isDisabled && getStyle(styles.disabled),
              (isMarked || pressed) && getStyle(styles.markedNumber),
            ]}
          >
            {day}
          </QVText>
        </View>
      )}
    </Pressable>
  );
}

/**
 * A number takes today's, the disabled and the marked colour in this order, and the last one wins:
 * today is white while it is marked.
 */
const styles = styleTable({
  week: {flexDirection: 'row'},
  cell: {flex: 1, height: 44, alignItems: 'center', justifyContent: 'center'},
  day: {width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center'},
  marked: {backgroundColor: 'qvBlue'},
  number: {fontSize: 16, lineHeight: 24, maxFontSize: 20, fontFamily: font(500), color: 'dark_white'},
  today: {color: 'qvBlue'},
  disabled: {color: 'light_medium'},
  markedNumber: {color: 'white'},
});
