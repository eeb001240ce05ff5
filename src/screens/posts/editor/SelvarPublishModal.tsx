/*
 * Leads through the dialog that settles when a post comes out. The state is one record with the
 * step, the chosen schedule and an exact time; functions from publishSteps compute the next record
 * on OK and the former one on Cancel. Step 1 offers the schedules, step 2 asks about publishing,
 * step 3 shows the resulting time. The end is reached when OK yields a number instead of a record,
 * and that number goes to the owner.
 */
import dayjs from 'dayjs';
import {useState} from 'react';
import {View} from 'react-native';
import {SimpleModal} from '#/components/frames/SimpleModal';
import {dayText} from '#/components/input/calendar/days';
import {DropDown} from '#/components/input/DropDown';
import {QvCalendar} from '#/components/input/QvCalendar';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {afterCancel, afterOk, scheduleOf, stepsFrom, type PublishSteps} from './publishSteps';

type Props = {
  /** 1 begins with the choice of a time, 2 with the question whether to publish now. */
  step: 1 | 2;
  /**
   * Changes just the wording of the question in step 2: publishing an edit, or publishing the
   * post.
   */
  isPublished: boolean;
  /** Receives the time of the publication in unix seconds. */
  onPublish: (time: number) => void;
  /**
   * Also called by Cancel when there is no former step to return to.
   */
  hideModal: () => void;
};

/** Day and hour stay on one line. */
const timeText = (seconds: number) => dayjs.unix(seconds).format('DD.MM.YYYY\u00A0HH:mm');

/** Asks when a post is to be published. Its owner closes it once the time is known. */
export function SelvarPublishModal({step, isPublished, onPublish, hideModal}: Props) {
  const {getStyle, lang} = useApp();
  // The function form reads the clock once, on mounting. A later change of the step prop has no
  // effect while the modal stays mounted.
  const [steps, setSteps] = useState(() => stepsFrom(step, utils.currentSeconds()));
  const [isPicking, setPicking] = useState(false);

  // The calendar takes the place of the dialog. The steps live in this component and not in the
  // dialog, so they are still there when the calendar closes. Their time is in seconds while Date
  // takes milliseconds: 1700000000 becomes 1700000000000.
  if (isPicking)
    return (
      <QvCalendar
        withTime
        minDate={dayText(new Date())}
        markedDate={dayText(new Date(steps.time * 1000))}
        onPickDate={time => setSteps({...steps, time})}
        hideCalendar={() => setPicking(false)}
      />
    );

  const goOn = () => {
    // The clock is read again at each OK, because the dialog may have stood open for minutes and a
    // delay counts from now.
    const next = afterOk(steps, utils.currentSeconds());
    // A number is the final time. The steps stay as they are then, and the dialog remains until
    // the owner removes it.
    if (typeof next === 'number') onPublish(next);
    else setSteps(next);
  };
  // Cancel is one step back and closes the modal only from the first one, which is why the dialog
  // is told not to hide itself on Cancel.
  const goBack = () => {
    const last = afterCancel(steps);
    if (last) setSteps(last);
    else hideModal();
  };
  const question = isPublished ? 'selvar.editor.publishEditQ' : 'selvar.editor.publishQ';
  return (
    <SimpleModal hideOnCancel={false} onOKpress={goOn} onCancelPress={goBack} hideModal={hideModal}>
      <QVText role="heading" numberOfLines={2} style={getStyle(styles.title)}>
        {lang(steps.step === 2 ? question : 'selvar.editor.pubOnSchedule')}
      </QVText>
      {steps.step === 1 ? (
        <TimeChoice steps={steps} onChange={setSteps} onOpenCalendar={() => setPicking(true)} />
      ) : null}
      {steps.step === 3 ? (
        <QVText numberOfLines={3} style={getStyle(styles.result)}>
          {lang('selvar.editor.pubTimeResult')} {timeText(steps.time)}
        </QVText>
      ) : null}
    </SimpleModal>
  );
}

type ChoiceProps = {
  steps: PublishSteps;
  onChange: (steps: PublishSteps) => void;
  /**
   * The calendar is opened by the parent, since it replaces the whole dialog, this choice
   * included.
   */
  onOpenCalendar: () => void;
};

/** A delay from now on, or an exact time. */
function TimeChoice({steps, onChange, onOpenCalendar}: ChoiceProps) {
  // Keeps no state of its own: a choice goes up as a copy of the steps with another scheduleId.
  // The exact time is carried along, so switching to a delay and back to schedule 0, which shows
  // the date field, brings the same time again.
  const {getColor, getStyle, lang} = useApp();
  return (
    <View style={getStyle(styles.fields)}>
      <DropDown
        extended
        iconBorder={false}
        tooltip={lang('selvar.editor.scheduleVariants')}
        placeholder={lang(scheduleOf(steps).key)}
        items={AppConstants.selvarPostSchedules.map(({id, key}) => ({value: id as number, label: lang(key)}))}
        onChangeItem={({data}) => onChange({...steps, scheduleId: data.value})}
        containerStyle={getStyle(styles.field)}
        textContainerStyle={{marginTop: getStyle(styles.caption).lineHeight}}
        customTextStyle={getStyle(styles.value)}
      />
      {steps.scheduleId === 0 ? (
        <DebouncedTouchable
          debounce={0}
          onPress={onOpenCalendar}
          style={[getStyle(styles.field), getStyle(styles.date)]}
        >
          <View style={{flexShrink: 1}}>
            <QVText numberOfLines={2} style={getStyle(styles.caption)}>
              {lang('selvar.editor.selectPubTime')}
            </QVText>
            <QVText numberOfLines={1} style={getStyle(styles.value)}>
              {timeText(steps.time)}
            </QVText>
          </View>
          <Icon name="calendar" size={20} color={getColor('medium_light')} />
        </DebouncedTouchable>
      ) : null}
    </View>
  );
}

/**
 * The line height of the caption, 16, is also used as the top margin of the text in the drop-down,
 * so changing it moves that text too.
 */
const styles = styleTable({
  title: {
    marginTop: 8,
    marginBottom: 24,
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_light',
  },
  fields: {gap: 8, marginBottom: 24},
  field: {
    flexGrow: 0,
    minHeight: 56,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'separator',
    backgroundColor: 'default_bg_dark',
  },
  date: {
    paddingStart: 16,
    paddingEnd: 17,
    paddingVertical: 4,
    gap: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  caption: {alignSelf: 'flex-start', fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'qvMedium'},
  value: {alignSelf: 'flex-start', fontSize: 14, lineHeight: 24, fontFamily: font(500), color: 'dark_white'},
  result: {
    marginBottom: 24,
    textAlign: 'center',
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(400),
    color: 'dark_light',
  },
});
