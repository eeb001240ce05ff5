import {useState} from 'react';
import {View} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {QVModal} from '../frames/QVModal';
import {useSpoken} from '../text/useSpoken';
import {useApp} from '../useApp';
import {dayText, monthOf, parseDay, secondsAt} from './calendar/days';
import {MonthPages} from './calendar/MonthPages';
import {TimeWheel} from './calendar/TimeWheel';

type Props = {
  /** Asks for hour and minute after the day. */
  withTime?: boolean;
  /** Receives unix seconds: at once, or with the time when the calendar is closed. */
  onPickDate: (seconds: number) => void;
  /** The owner removes the calendar. */
  hideCalendar: () => void;
  /** "YYYY-MM-DD": shown as selected. */
  markedDate?: string;
  /** "YYYY-MM-DD": the first day that can be picked. */
  minDate?: string;
};

const MAX_WIDTH = 360;
const MARGINS = 64;

/** Picks a day, and a time of that day. */
export function QvCalendar({withTime = false, onPickDate, hideCalendar, markedDate, minDate}: Props) {
  const {getStyle} = useApp();
  const say = useSpoken();
  const [today] = useState(() => new Date());
  const [pickedDate, setPickedDate] = useState<string | null>(null);
  const [hour, setHour] = useState(11);
  const [minute, setMinute] = useState(30);

  const pick = (date: string) => {
    if (withTime) setPickedDate(date);
    else onPickDate(secondsAt(date));
  };
  const close = () => {
    if (pickedDate) onPickDate(secondsAt(pickedDate, hour, minute));
    hideCalendar();
  };

  const marked = parseDay(markedDate);
  const width = Math.min(utils.getScreenWidth() - MARGINS, MAX_WIDTH);
  return (
    <QVModal hideModal={close} closeTextKey={pickedDate ? 'common.apply' : undefined}>
      {pickedDate ? (
        <View style={getStyle(utils.isRTL() ? styles.mirroredTime : styles.time)}>
          <TimeWheel label={say('hour')} count={24} start={hour} onChange={setHour} />
          <TimeWheel label={say('minute')} count={60} start={minute} onChange={setMinute} />
        </View>
      ) : (
        <MonthPages
          start={marked?.month ?? monthOf(today)}
          width={width}
          today={dayText(today)}
          minDate={minDate}
          markedDate={markedDate}
          onPick={pick}
        />
      )}
    </QVModal>
  );
}

const styles = styleTable({
  time: {flexDirection: 'row', marginBottom: 16},
  // Hours stand before minutes in every language.
  mirroredTime: {flexDirection: 'row-reverse', marginBottom: 16},
});
