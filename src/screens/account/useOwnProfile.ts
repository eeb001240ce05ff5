import type {NavigationAction} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useAppSelector} from '#/store/hooks';
import {logoutRequestAction, userUpdateRequestAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {useOwnRequest} from '#/store/useOwnRequest';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {editedFrom, follow, hasChanged, updateBody, type Edited} from './ownProfile';
import {cancelReports, saveReports} from './profileReports';

const stored = () => store.getState().user.auth_payload;
const reportLogout = (Action: 'Logout' | 'Cancel') =>
  utils.eventReporter({analyticsEvent: 'LogOut', data: {Action, Language: utils.getLang()}});

/** The edits of the own profile: saved all at once, and never lost without a question. */
export function useOwnProfile(navigation: ScreenProps<'AccountSettingsScreen'>['navigation']) {
  const record = useAppSelector(({user}) => user.auth_payload);
  const [known, setKnown] = useState(record);
  const [edited, setEdited] = useState<Edited>(() => editedFrom(record));
  const [question, setQuestion] = useState<'save' | 'logout' | null>(null);
  const update = useOwnRequest();
  const logout = useOwnRequest();
  /** The way out of the screen that the question has stopped. */
  const stopped = useRef<NavigationAction>(undefined);
  const mayLeave = useRef(false);

  const isSignedIn = Object.keys(record).length > 0;
  if (known !== record && isSignedIn) {
    setKnown(record);
    setEdited(follow(edited, known, record));
  }

  const leave = (way: NavigationAction) => {
    mayLeave.current = true;
    navigation.dispatch(way);
  };
  const guard = useEffectEvent((way: NavigationAction) => {
    if (mayLeave.current || update.isRunning || !isSignedIn || !hasChanged(edited, record)) return false;
    stopped.current = way;
    setQuestion('save');
    return true;
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        if (guard(event.data.action)) event.preventDefault();
      }),
    [navigation],
  );

  return {
    record,
    isSignedIn,
    edited,
    question,
    isRunning: update.isRunning || logout.isRunning,
    change: (part: Partial<Edited>) => setEdited(held => ({...held, ...part})),
    askToSave() {
      stopped.current = undefined;
      if (record.nickname) setQuestion('save');
    },
    askToLogout: () => setQuestion('logout'),
    closeQuestion() {
      if (question === 'logout') reportLogout('Cancel');
      setQuestion(null);
    },
    save() {
      setQuestion(null);
      if (!hasChanged(edited, record)) return;
      saveReports(edited, record).forEach(utils.eventReporter);
      const way = stopped.current;
      update.send(userUpdateRequestAction(updateBody(edited, record)), end => {
        if (end !== 'accepted') return;
        setEdited(editedFrom(stored()));
        if (way) leave(way);
      });
    },
    drop() {
      cancelReports(edited, record).forEach(utils.eventReporter);
      setQuestion(null);
      setEdited(editedFrom(record));
      if (stopped.current) leave(stopped.current);
    },
    logout() {
      setQuestion(null);
      logout.send(logoutRequestAction());
      reportLogout('Logout');
    },
  };
}
