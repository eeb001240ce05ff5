/*
 * Lays out the push settings in groups of rows and asks for the server's copy once the opening
 * transition is over. The rows read and write the store themselves, so this screen passes them
 * only setting names and texts. It also compares the chosen topics with the previous ones at each
 * change and reports the difference; the switches report their own changes.
 */
import isEqual from 'fast-deep-equal';
import {useEffect, useEffectEvent, useRef} from 'react';
import {ScrollView} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {notifsNewsSettingsRequestAction} from '#/store/slices/notifications';
import {topicChanges} from '#/model/pushTopics';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {Group, ToggleRow, TopicsRow} from './SettingRows';

/**
 * Sends one event for all the ids of a change, with their names in lower case; an empty list sends
 * nothing.
 */
function reportTopics(Item: 'remove' | 'add', ids: number[]) {
  if (!ids.length) return;
  const Value = utils.rubricIds2Name(ids, true).toLowerCase();
  const data = {Item, Group: 'News', Subgroup: 'Topics Notifications', Value};
  utils.eventReporter({analyticsEvent: 'ChangeSettings', data});
}

/** Topics change on the screen above this one, and when the server's settings arrive. */
function useTopicReports() {
  // Compared by content, so a new array with the same topics in the same order keeps the old
  // reference and doesn't run the effect below.
  const topics = useAppSelector(({app}) => app.notif_params.topics, isEqual);
  const before = useRef(topics);
  const report = useEffectEvent(() => {
    // On mount both arguments are the same array, so there is no difference to report.
    const {removed, added} = topicChanges(before.current, topics);
    // Moved on before reporting, so that the next change is measured from this one. If it stayed
    // at the first value, earlier changes would be reported again.
    before.current = topics;
    reportTopics('remove', removed);
    reportTopics('add', added);
  });
  // The topics are the only dependency; report is an effect event and reads the current ones
  // without being listed.
  useEffect(() => report(), [topics]);
}

/** Which pushes the user wants. */
export function NotificationSettingsScreen({route, navigation}: ScreenProps<'NotificationSettingsScreen'>) {
  const {getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  // Where this is off, the group for posts and followers is left out; the stored values of its
  // settings aren't touched here.
  const hasPosts = useAppSelector(({app}) => app.selvar_enabled);
  useScreenView({Name: 'Settings Notifications', From: route.params?.from ?? ''});
  useTopicReports();
  // Waiting for the transition keeps the request and the redraws it may cause out of the
  // animation. Whatever afterTransition returns becomes the cleanup of the effect.
  useEffect(() => afterTransition(() => dispatch(notifsNewsSettingsRequestAction({}))), [dispatch]);

  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={lang('settings.notifs.title')} onBack={navigation.goBack} />
      <ScrollView bounces={false} contentContainerStyle={getStyle(styles.groups)}>
        <Group title="settings.notifs.news">
          <ToggleRow isFirst setting="editors_choice" text="settings.notifs.editors" mark=" ⚡" />
          <ToggleRow setting="main_news" text="settings.notifs.main" mark=" 🔥" />
          <TopicsRow onPress={() => navigation.navigate('NotificationTopicsScreen')} />
        </Group>
        {hasPosts ? (
          <Group title="settings.notifs.selvar">
            <ToggleRow isFirst setting="commentOnPost" text="settings.notifs.postComment" />
            <ToggleRow setting="newFollower" text="settings.notifs.newFollower" />
          </Group>
        ) : null}
        <Group title="settings.notifs.comments">
          <ToggleRow isFirst setting="replyComment" text="settings.notifs.commentReply" />
          <ToggleRow setting="mentionedComment" text="settings.notifs.commentMention" />
        </Group>
      </ScrollView>
    </ScreenWrapper>
  );
}

/**
 * The gap alone separates the groups, so a hidden group leaves no hole.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  groups: {padding: 16, gap: 24},
});
