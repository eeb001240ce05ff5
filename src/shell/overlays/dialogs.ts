import type {ModalName} from '#/components/globalModal';
import {later, type Later} from '../later';
import {NoInetModal} from './NoInetModal';

/** The app-wide dialogs by the name under which they register; later ones lie above earlier ones. */
export const dialogs = {
  // Asked for when nothing can be fetched.
  no_inet: NoInetModal,
  news_stories: later(async () => (await import('#/screens/news/stories/NewsStoriesModal')).NewsStoriesModal),
  react: later(async () => (await import('#/components/reactions/ReactionsModal')).ReactionsModal),
  login_benefit: later(async () => (await import('#/screens/engagement/LoginBenefits')).LoginBenefits),
  sync: later(async () => (await import('#/screens/portfolio/sync/FolioSyncModal')).FolioSyncModal),
} satisfies Partial<Record<ModalName, Later>>;

export type DialogName = keyof typeof dialogs;
