import {useSyncExternalStore} from 'react';
import type {DialogRequest} from '#/components/AppContext';
import type {GlobalModal, ModalName} from '#/components/globalModal';
import {dialogs, type DialogName} from './dialogs';

const modals: Partial<Record<ModalName, GlobalModal>> = {};

// A dialog costs nothing until it is first asked for: then it is fetched and mounted, and stays for the whole run.

let mounted: readonly DialogName[] = [];
const waiting: Partial<Record<ModalName, DialogRequest>> = {};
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

const isDialog = (name: ModalName): name is DialogName => Object.hasOwn(dialogs, name);

/** Only what shows something is worth mounting a dialog for. */
const isOpening = (request: DialogRequest) =>
  request.type === 'sync' || request.type === 'login_benefit'
    ? Boolean(request.key)
    : !('value' in request) || (request.value !== null && request.value !== false);

function mountFor(request: DialogRequest) {
  if (!isDialog(request.type) || !isOpening(request)) return;
  waiting[request.type] = request;
  if (mounted.includes(request.type)) return;
  setMounted([...mounted, request.type]);
}

/** Unmounts a dialog that can't be drawn. It gets another chance when it is next asked for. */
export function dropDialog(name: DialogName) {
  delete modals[name];
  setMounted(mounted.filter(other => other !== name));
}

/** Makes an overlay known under its name; one that registers again takes the place of the earlier one. */
export function onModalRef(overlay: GlobalModal, name: ModalName) {
  modals[name] = overlay;
  const request = waiting[name];
  delete waiting[name];
  if (request) openDialog(request);
}

/** Runs a dialog request; one that has no overlay does nothing. */
export function openDialog(request: DialogRequest) {
  const overlay = modals[request.type];
  if (!overlay) return mountFor(request);
  switch (request.type) {
    case 'sync':
      return overlay.modalControl?.(request.key);
    case 'login_benefit':
      overlay.setType?.(request.key);
      return modals.news_stories?.setVisible?.(false);
    case 'react':
    case 'comment_react':
    case 'base_promo':
      return overlay.setVisible?.(request.value);
    case 'news_stories':
    case 'farming_unclaimed':
      return overlay.setVisible?.(true);
    case 'promo_auth':
    case 'no_inet':
      return overlay.setVisible?.(true, request.value);
    case 'global_tooltip':
      return overlay.setVisible?.(Boolean(request.value), request.value);
    case 'farming':
      modals.base_tooltip?._internalClose?.();
      return overlay.setVisible?.(true, request.value);
    case 'farming_increase':
      return overlay.debouncedShow?.(request.value);
  }
}
