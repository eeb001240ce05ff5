import {lazy, type ComponentType} from 'react';
import type {GlobalModalProps, ModalName} from '#/components/globalModal';
import {NoInetModal} from './NoInetModal';

/** Fetched when it is first asked for. */
const later = (load: () => Promise<ComponentType<GlobalModalProps>>) =>
  lazy(async () => ({default: await load()}));

/** The app-wide dialogs by the name under which they register; later ones lie above earlier ones. */
export const dialogs = {
  // Asked for when nothing can be fetched.
  no_inet: NoInetModal,
  react: later(async () => (await import('#/components/reactions/ReactionsModal')).ReactionsModal),
  login_benefit: later(async () => (await import('#/screens/engagement/LoginBenefits')).LoginBenefits),
} satisfies Partial<Record<ModalName, ComponentType<GlobalModalProps>>>;

export type DialogName = keyof typeof dialogs;
