import type {ModalName} from '#/components/globalModal';
import {later, type Later} from '#/components/later';
import {NoInetModal} from './NoInetModal';

/** The app-wide dialogs by the name under which they register; later ones lie above earlier ones. */
export const dialogs = {
  // Asked for when nothing can be fetched.
  no_inet: NoInetModal,
  news_stories: later(async () => (await import('#/screens/news/stories/NewsStoriesModal')).NewsStoriesModal),
  global_tooltip: later(async () => (await import('./GlobalTooltip')).GlobalTooltip),
  react: later(async () => (await import('#/components/reactions/ReactionsModal')).ReactionsModal),
  comment_react: later(
    async () => (await import('#/components/comments/CommentReactionsModal')).CommentReactionsModal,
  ),
  login_benefit: later(async () => (await import('#/screens/engagement/LoginBenefits')).LoginBenefits),
  sync: later(async () => (await import('#/screens/portfolio/sync/FolioSyncModal')).FolioSyncModal),
} satisfies Partial<Record<ModalName, Later>>;

export type DialogName = keyof typeof dialogs;
