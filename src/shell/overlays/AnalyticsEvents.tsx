/*
 * Shows a small round button that opens a full-screen panel with the list of events, and a button
 * in the panel that closes it. Whether it is open is kept in the store, so it outlasts a remount
 * of this component.
 */
import {FlatList, View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {setShowAnalyticsAction} from '#/store/slices/app';
import {styleTable} from '#/theme/styleTable';
import {hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';

/** The developers' list of the analytics events that the app has sent, newest first. */
export function AnalyticsEvents() {
  const {getStyle} = useApp();
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(({app}) => app.show_analytics);
  // Read before the early return because hooks must run in the same order on every render. The
  // list shows the events in the order of the slice; nothing here sorts them.
  const events = useAppSelector(({analytics}) => analytics.events);
  // Both the button and the panel's content start 8 below the status bar.
  const top = utils.getStatusBarHeight() + 8;
  if (!isOpen)
    return (
      <DebouncedTouchable
        aria-label="Analytics"
        onPress={() => dispatch(setShowAnalyticsAction(true))}
        style={[getStyle(styles.button), {top}]}
      />
    );
  return (
    <View style={[getStyle(styles.panel), {paddingTop: top, backgroundColor: hex2rgba('#000', 80)}]}>
      <Button text="Скрыть аналитику" onPress={() => dispatch(setShowAnalyticsAction(false))} />
      <FlatList
        data={events}
        keyExtractor={(_, index) => String(index)}
        renderItem={({item}) => <QVText style={getStyle(styles.event)}>{item}</QVText>}
      />
    </View>
  );
}

/**
 * The zIndex of 1001 puts button and panel above the developer tags, which have 1000, where they
 * share a parent.
 */
const styles = styleTable({
  button: {
    position: 'absolute',
    alignSelf: 'center',
    width: 24,
    height: 24,
    zIndex: 1001,
    borderRadius: 12,
    backgroundColor: 'qvYellow',
  },
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1001,
    alignItems: 'center',
    paddingHorizontal: 16,
  },
  event: {fontSize: 12, lineHeight: 16, color: 'white'},
});
