import type {ComponentType} from 'react';
import type {DialogProps} from '#/components/dialog';
import {later, type Later} from '#/components/later';
import {NoInetModal} from './NoInetModal';

type Dialog<Asked extends object> = ComponentType<DialogProps<Asked>> & Pick<Later, 'fetch'>;

/** What a dialog draws has no say in its type: it may ask for dialogs itself. */
const dialog = <Asked extends object>(
  load: () => Promise<(props: DialogProps<Asked>) => any>,
): Dialog<Asked> => later(load);

/** The app-wide dialogs by the type of their requests; later ones lie above earlier ones. */
export const dialogs = {
  // Asked for when nothing can be fetched, so it is always at hand.
  no_inet: dialog(async () => NoInetModal),
  news_stories: dialog(
    async () => (await import('#/screens/news/stories/NewsStoriesModal')).NewsStoriesModal,
  ),
  base_tooltip: dialog(async () => (await import('./hints/FirstRunHints')).FirstRunHints),
  global_tooltip: dialog(async () => (await import('./GlobalTooltip')).GlobalTooltip),
  react: dialog(async () => (await import('#/components/reactions/ReactionsModal')).ReactionsModal),
  comment_react: dialog(
    async () => (await import('#/components/comments/CommentReactionsModal')).CommentReactionsModal,
  ),
  sync: dialog(async () => (await import('#/screens/portfolio/sync/FolioSyncModal')).FolioSyncModal),
  base_promo: dialog(async () => (await import('#/screens/engagement/polls/PollInvitation')).PollInvitation),
  farming_unclaimed: dialog(async () => (await import('#/screens/game/Reminder')).Reminder),
  farming: dialog(async () => (await import('#/screens/game/GameOverlay')).GameOverlay),
  login_benefit: dialog(async () => (await import('#/screens/engagement/LoginBenefits')).LoginBenefits),
  promo_auth: dialog(
    async () => (await import('#/screens/engagement/promotion/RegistrationPromotion')).RegistrationPromotion,
  ),
  farming_increase: dialog(async () => (await import('#/screens/game/PointsHost')).PointsHost),
};

type RequestsOf<All> = {[Name in keyof All]: All[Name] extends Dialog<infer Asked> ? Asked : never};

declare module '#/components/dialog' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface Dialogs extends RequestsOf<typeof dialogs> {}
}
