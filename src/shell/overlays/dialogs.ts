import type {ComponentType} from 'react';
import type {GlobalModalProps, ModalName} from '#/components/globalModal';
import {NoInetModal} from './NoInetModal';

/** The app-wide dialogs by the name under which they register; later ones lie above earlier ones. */
export const dialogs = {
  // Asked for when nothing can be fetched.
  no_inet: NoInetModal,
} satisfies Partial<Record<ModalName, ComponentType<GlobalModalProps>>>;

export type DialogName = keyof typeof dialogs;
