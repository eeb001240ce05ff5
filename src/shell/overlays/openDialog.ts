import {useSyncExternalStore} from 'react';
import type {DialogRequest, Dialogs} from '#/components/dialog';

type DialogName = keyof Dialogs;

// A dialog costs nothing until it is first asked for: then it is fetched and mounted, and stays for the whole run.

let mounted: readonly DialogName[] = [];
const answers: Partial<Record<DialogName, (request: DialogRequest) => void>> = {};
const waiting: Partial<Record<DialogName, DialogRequest>> = {};
const listeners = new Set<() => void>();

const follow = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};
export const useMountedDialogs = () => useSyncExternalStore(follow, () => mounted);

function setMounted(names: readonly DialogName[]) {
  mounted = names;
  listeners.forEach(listener => listener());
}

/** Only what shows something is worth mounting a dialog for. */
function isOpening(request: DialogRequest) {
  const {key = true, value = true} = request as {key?: unknown; value?: unknown};
  return [key, value].every(asked => asked !== null && asked !== false);
}

/** Unmounts a dialog that can't be drawn. It gets another chance when it is next asked for. */
export function dropDialog(name: DialogName) {
  delete answers[name];
  setMounted(mounted.filter(other => other !== name));
}

/** From now on `answer` gets the requests for a dialog; first the one that has waited for it. */
export function answerRequests<Name extends DialogName>(name: Name, answer: (asked: Dialogs[Name]) => void) {
  answers[name] = answer as (request: DialogRequest) => void;
  const request = waiting[name];
  delete waiting[name];
  if (request) openDialog(request);
}

/** Opens or closes an app-wide dialog. */
export function openDialog(request: DialogRequest) {
  const {type} = request;
  const answer = answers[type];
  if (answer) return answer(request);
  if (!isOpening(request)) {
    delete waiting[type];
    return;
  }
  waiting[type] = request;
  if (!mounted.includes(type)) setMounted([...mounted, type]);
}
