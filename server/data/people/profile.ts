/*
 * Joins the author record, a choice of the owner's own data and the viewer's trust into one
 * profile; a viewer who is null gets a trust of -1.
 */
import type {PublicUserProfile} from '#/types/comments';
import type {World} from '../../world';
import type {Account} from './account';
import {userData} from './accounts';
import {authorRecord, reactionsTo} from './records';
import {trustIn} from './relations';

/** What others see of a person, without the counts of what the person has written. */
export function publicProfile(
  world: World,
  host: string,
  account: Account,
  viewerId: number | null,
): PublicUserProfile {
  // Fields are picked by name because userData also carries the e-mail address and other things
  // meant for the owner alone.
  const {image, favoriteCoin, specializations, service, socialLink, about} = userData(world, host, account);
  return {
    ...authorRecord(world, host, account.user.id),
    image,
    favoriteCoin,
    specializations,
    service,
    socialLink,
    about,
    createdAt: account.createdAt,
    reactionCount: reactionsTo(world, account),
    currentTrust: trustIn(world, viewerId, account.user.id),
  };
}
