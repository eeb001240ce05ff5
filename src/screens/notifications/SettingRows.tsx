/*
 * Provides the building blocks of the push settings: a titled box, a row with a switch and a row
 * that leads to the topics. A press on a switch row computes a new settings record from the store,
 * dispatches it and reports the result; the row then redraws from the store, with no state of its
 * own. The topics row only reads, and leaves the navigation to its parent.
 */
import type {ReactNode} from 'react';
import {Pressable, View} from 'react-native';
import {CustomSwitch} from '#/components/controls/CustomSwitch';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {SeeAllHeader} from '#/components/paging/SeeAllHeader';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {settingsNotifParamsAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';
import {utils} from '#/utils';
import {isOn, switched, toggles, type Toggle} from './pushSettings';

/** Settings of one kind, in a box under their title. */
export function Group({title, children}: {title: TextKey; children: ReactNode}) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.group)}>
      <SeeAllHeader inSettings headerTextKey={title} />
      <ShadowContainer style={getStyle(styles.box)}>{children}</ShadowContainer>
    </View>
  );
}

/**
 * Flips the setting relative to the store and takes no wanted value, so two quick presses end
 * where they began. Calling it twice for one press would undo the change.
 */
function toggle(setting: Toggle) {
  // The whole record is replaced: what is stored now counts, not what was drawn.
  const params = switched(store.getState().app.notif_params, setting);
  store.dispatch(settingsNotifParamsAction(params));
  // Taken from the new record, so the event carries the state after the press, not the one before
  // it.
  const Value = isOn(params, setting);
  const data = {Item: toggles[setting], Group: 'News', Subgroup: 'News Notifications', Value};
  utils.eventReporter({analyticsEvent: 'ChangeSettings', data});
}

/**
 * mark is added to the translated text as it is, with its own leading space. isFirst leaves out
 * the line above the row, which would otherwise double the edge of the box.
 */
type SwitchProps = {setting: Toggle; text: TextKey; mark?: string; isFirst?: boolean};

/** A setting that is on or off; the whole row switches it. */
export function ToggleRow({setting, text, mark = '', isFirst = false}: SwitchProps) {
  const {getStyle, lang} = useApp();
  // Selects this one setting instead of the whole record, so switching another row doesn't make
  // this selector ask for a redraw.
  const isSet = useAppSelector(({app}) => isOn(app.notif_params, setting));
  // Serves both as the visible text and as the switch's spoken label, so the two can't drift
  // apart; the mark is in both.
  const label = lang(text) + mark;
  // Shared by the text and the switch, which lie side by side and not inside each other, so one
  // touch reaches only one of them.
  const press = () => toggle(setting);
  return (
    <View style={[getStyle(styles.row), !isFirst && getStyle(styles.separated)]}>
      {/* For fingers only: the switch says and does the same. */}
      <Pressable accessible={false} tabIndex={-1} onPress={press} style={getStyle(styles.texts)}>
        <QVText style={getStyle(styles.label)}>{label}</QVText>
      </Pressable>
      <CustomSwitch syncSwitcherState aria-label={label} isOn={isSet} onSwitch={press} />
    </View>
  );
}

/** The chosen topics, and the way to others. */
export function TopicsRow({onPress}: {onPress: () => void}) {
  const {getStyle, lang} = useApp();
  // Gives the names ready for display; when there are none, the row shows the text for an empty
  // choice instead. The separating line is always drawn, so this row belongs below another one.
  const topics = useAppSelector(state => selectors.rubricNames(state, state.app.notif_params.topics));
  return (
    <Pressable role="button" onPress={onPress} style={[getStyle(styles.row), getStyle(styles.separated)]}>
      <View style={getStyle(styles.texts)}>
        <QVText style={getStyle(styles.label)}>{lang('settings.notifs.topics')}</QVText>
        <QVText style={getStyle(styles.description)}>
          {lang('settings.notifs.currentChoice')} {topics || lang('settings.notifs.none')}
        </QVText>
      </View>
      <QVText style={getStyle(styles.link)}>{lang('settings.notifs.select')}</QVText>
    </Pressable>
  );
}

/**
 * A label of one line needs 20 + 2 × 12 = 44, less than the row's 56; alignSelf 'stretch' lets the
 * pressable text fill the full height all the same. With a description it comes to 20 + 4 + 16 +
 * 24 = 64, and the row grows.
 */
const styles = styleTable({
  group: {gap: 8},
  box: {borderRadius: 8, backgroundColor: 'default_dark_grey'},
  row: {minHeight: 56, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', gap: 16},
  separated: {borderTopWidth: 1, borderColor: 'separator'},
  texts: {flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingVertical: 12, gap: 4},
  label: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_white'},
  description: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'medium_light'},
  link: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'qvBlue'},
});
