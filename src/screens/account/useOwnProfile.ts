/*
 * Keeps the edits of the own profile beside the stored record, saves them in one request and asks
 * before they would be lost. When the record changes, `follow` works out the edits anew from the
 * old and the new record; when the session ends, unsaved ones are put away under `PLACE`, with the
 * record they belong to. The buttons of the question end in `leave` or `stay` of `useRecordForm`,
 * which goes the stopped way or forgets it.
 */
import isEqual from 'fast-deep-equal';
import {useState} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {keepWork, useKeptWork, useSessionEnd} from '#/store/session/keptWork';
import {logoutRequestAction, userUpdateRequestAction} from '#/store/slices/user';
import {store} from '#/store/store';
import type {AuthPayload} from '#/types/user';
import {utils} from '#/utils';
import {editedFrom, follow, hasChanged, updateBody, type Edited} from './ownProfile';
import {cancelReports, saveReports} from './profileReports';
import {useRecordForm} from './useRecordForm';

const stored = () => store.getState().user.auth_payload;
const reportLogout = (Action: 'Logout' | 'Cancel') =>
  utils.eventReporter({analyticsEvent: 'LogOut', data: {Action, Language: utils.getLang()}});

const PLACE = 'own profile';
/** Edits that couldn't be saved, and the record that they were made in. */
type Unsaved = {edited: Edited; record: AuthPayload};

/** The edits of the own profile: saved all at once, and never lost without a question. */
export function useOwnProfile() {
  const record = useAppSelector(({user}) => user.auth_payload);
  const [known, setKnown] = useState(record);
  const [edited, setEdited] = useState<Edited>(() => editedFrom(record));
  /** What is on its way to the server. */
  const [sent, setSent] = useState<Edited | null>(null);
  const [question, setQuestion] = useState<'save' | 'logout' | null>(null);
  const update = useOwnRequest();
  const logout = useOwnRequest();

  const isSignedIn = Object.keys(record).length > 0;
  // Done during the drawing, and once for each record because `known` moves along. The empty
  // record after a sign-out is passed over, so the edits aren't measured against nothing.
  if (known !== record && isSignedIn) {
    setKnown(record);
    setEdited(follow(edited, editedFrom(known), editedFrom(record)));
  }

  useSessionEnd(() => {
    if (hasChanged(edited, record)) keepWork(PLACE, {edited, record} satisfies Unsaved);
  });
  useKeptWork<Unsaved>(PLACE, kept =>
    setEdited(follow(kept.edited, editedFrom(kept.record), editedFrom(record))),
  );

  // What was typed while a save runs isn't part of it.
  const isUnsaved = sent ? !isEqual(edited, sent) : hasChanged(edited, record);
  const {leave, stay} = useRecordForm(isUnsaved, () => setQuestion('save'));

  return {
    record,
    isSignedIn,
    edited,
    question,
    isRunning: update.isRunning || logout.isRunning,
    change: (part: Partial<Edited>) => setEdited(held => ({...held, ...part})),
    // Without a nickname in the record the question doesn't come up.
    askToSave: () => record.nickname && setQuestion('save'),
    askToLogout: () => setQuestion('logout'),
    closeQuestion() {
      if (question === 'logout') reportLogout('Cancel');
      setQuestion(null);
      // Forgets the stopped way; otherwise a later save would still go there.
      stay();
    },
    save() {
      setQuestion(null);
      // `leave` does nothing when no way was stopped, so a save without changes then just closes
      // the question.
      if (!hasChanged(edited, record)) return leave();
      saveReports(edited, record).forEach(utils.eventReporter);
      // From here on `isUnsaved` compares with this copy: who types nothing more can go back
      // during the save without being asked.
      setSent(edited);
      // The callback keeps the `edited` of the press. If 'A' was sent and 'AB' stands there by
      // now, `follow` gets 'AB' as held and 'A' as its base, with the record read fresh from the
      // store.
      update.send(userUpdateRequestAction(updateBody(edited, record)), end => {
        setSent(null);
        // After a failure the edits remain, and the user stays on the screen with them.
        if (end !== 'accepted') return stay();
        // What was typed meanwhile isn't saved yet.
        setEdited(held => follow(held, edited, editedFrom(stored())));
        leave();
      });
    },
    drop() {
      cancelReports(edited, record).forEach(utils.eventReporter);
      setQuestion(null);
      setEdited(editedFrom(record));
      leave();
    },
    logout() {
      setQuestion(null);
      logout.send(logoutRequestAction());
      reportLogout('Logout');
    },
  };
}
