import {useEffect, useEffectEvent} from 'react';
import type {DialogRequest} from './AppContext';

/** What an overlay lets the app do with it; each offers some of these. */
export type GlobalModal = {
  setVisible?: (visible: boolean | object, value?: unknown) => void;
  setType?: (key: string | null) => void;
  modalControl?: (open: boolean) => void;
  debouncedShow?: (value: object) => void;
  _internalClose?: () => void;
};

export type ModalName = DialogRequest['type'] | 'base_tooltip';

/** What every app-wide dialog receives. */
export type GlobalModalProps = {onRef: (overlay: GlobalModal, name: ModalName) => void};

/** Makes an app-wide dialog known under its name; its operations always see the newest state. */
export function useGlobalModal({onRef}: GlobalModalProps, name: ModalName, operations: GlobalModal) {
  const call = useEffectEvent((operation: keyof GlobalModal, args: unknown[]) =>
    (operations[operation] as (...args: unknown[]) => void)(...args),
  );
  const register = useEffectEvent(() => {
    const names = Object.keys(operations) as (keyof GlobalModal)[];
    onRef(Object.fromEntries(names.map(key => [key, (...args: unknown[]) => call(key, args)])), name);
  });
  useEffect(() => register(), []);
}
