import {lazy, type ComponentType} from 'react';
import type {GlobalModalProps, ModalName} from '#/components/globalModal';

const later = (load: () => Promise<ComponentType<GlobalModalProps>>) =>
  lazy(async () => ({default: await load()}));

/** The app-wide dialogs by the name under which they register; later ones lie above earlier ones. */
export const dialogs = {
  no_inet: later(async () => (await import('./NoInetModal')).NoInetModal),
} satisfies Partial<Record<ModalName, ComponentType<GlobalModalProps>>>;

export type DialogName = keyof typeof dialogs;
