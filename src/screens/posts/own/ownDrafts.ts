import {utils} from '#/utils';
import {keeperOf, openPost} from '../editor/postKeeper';

/** Deletes a post of the lists, whose last change may still be on its way. */
export const removeDraft = (uid: string) => keeperOf(uid)?.remove() ?? utils.deleteDraft(uid);

/** Sends what the server lacks of the posts that no editor has open. */
export async function sendDrafts() {
  if (!utils.loggedIn()) return;
  const drafts = await utils.getSelvarLocalDrafts();
  for (const {id, isDue, spam} of drafts) {
    if (!isDue || spam || keeperOf(id)) continue;
    const keeper = openPost({uid: id});
    await keeper.read();
    await keeper.close({isSilent: true});
  }
}
