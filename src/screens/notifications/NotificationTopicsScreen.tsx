/*
 * Lets the user pick rubrics from a list and writes the choice to the store on unmount. Until then
 * the picks live only in this component, so a series of taps causes at most one store update. The
 * list as it was on opening is kept beside the picks, so that on leaving both can be merged with
 * whatever the store holds by then.
 */
import isEqual from 'fast-deep-equal';
import {useEffect, useEffectEvent, useState} from 'react';
import {transformRubrics} from '#/client/serverData';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {SelectRow} from '#/components/rows/SelectRow';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {withPicked, withTopic} from '#/model/pushTopics';
import {FlashList} from '#/platform/drawing/flashList';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {settingsNotifParamsAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';

/** Rubrics whose news are never pushed. */
const NOT_PUSHED = [-2, 13];

/** The news rubrics whose pushes the user wants. The choice is stored when the screen is left. */
export function NotificationTopicsScreen({navigation}: ScreenProps<'NotificationTopicsScreen'>) {
  const {getStyle, lang} = useApp();
  // May be undefined while the start data has not come; it goes to transformRubrics as it is.
  const rubrics = useAppSelector(({app}) => app.init_response_data?.rubrics);
  // Read once and not subscribed to: this is the base against which the user's own changes are
  // told from those that reached the store meanwhile. A live value would lose that difference.
  const [opened] = useState(() => store.getState().app.notif_params.topics ?? []);
  // Starts as the same array as opened, so withTopic has to give a new one rather than change it.
  // The list also gets picked as extraData, since its data doesn't change with a tap and the rows
  // would otherwise keep their old marks.
  const [picked, setPicked] = useState(opened);
  useScreenView({Name: 'Settings Topics notifications'});

  const keep = useEffectEvent(() => {
    // Read at the moment of leaving, so the other settings in the record are kept at their latest
    // values when it is replaced.
    const {notif_params} = store.getState().app;
    // The account's may have come since.
    const topics = withPicked(notif_params.topics, opened, picked);
    // Missing topics count as an empty list, so a visit without picks stores nothing. The order
    // matters in this comparison: [1, 2] and [2, 1] are different.
    if (!isEqual(topics, notif_params.topics ?? []))
      store.dispatch(settingsNotifParamsAction({...notif_params, topics}));
  });
  // The empty dependencies make the cleanup run on unmount and not after each tap; as an effect
  // event, keep still sees the last picks.
  useEffect(() => () => keep(), []);

  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={lang('notifs.topics')} onBack={navigation.goBack} />
      <FlashList
        data={transformRubrics(rubrics).filter(({id}) => !NOT_PUSHED.includes(id))}
        extraData={picked}
        keyExtractor={({id}) => String(id)}
        renderItem={({item: {id, name}}) => (
          <SelectRow
            text={name}
            isPicked={picked.includes(id)}
            onPress={() => setPicked(withTopic(picked, id))}
            textStyle={getStyle(styles.name)}
          />
        )}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={getStyle(styles.list)}
        ListHeaderComponent={
          <QVText style={getStyle(styles.description)}>{lang('notifs.topics.descr')}</QVText>
        }
      />
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  list: {paddingHorizontal: 16, paddingBottom: 24},
  name: {color: 'dark_light'},
  description: {
    marginVertical: 12,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(400),
    color: 'dark_light',
  },
});
