/*
 * Prepares comments by user 1 for the start, under main articles old enough to have been
 * discussed. Array order matters, because thread.ts derives their ids from it.
 */
import type {World} from '../../world';
import {pick} from '../chance';
import {recentArticles} from '../news/articles';
import {commentTexts} from './texts';
import {HOUR, MINUTE} from '../times';

/** What the first sample user has written: some of it may still be edited or deleted, some not any more. */
export function sampleComments(world: World) {
  const now = world.seconds();
  const language = 'en';
  const random = world.random('sample comments');
  const {openings, followings} = commentTexts[language];
  const hot = recentArticles(world, [language]).filter(({inMain}) => inMain);
  // Two hours of age ensure that even the comment from 90 minutes ago follows publication.
  const discussed = hot.find(({publication}) => publication < now - 2 * HOUR);
  const older = hot.find(({publication}) => publication < now - 48 * HOUR);
  const comment = (threadId: number, date: number) => ({
    threadId,
    language,
    authorId: 1,
    date,
    text: `${pick(random, openings)} ${pick(random, followings)}`,
  });
  // Under ownComment's limits, 30 minutes still allows editing, 5 also deleting, 90 neither.
  return [
    ...(older ? [comment(older.id, older.publication + 2 * HOUR)] : []),
    ...(discussed ? [90, 30, 5].map(minutes => comment(discussed.id, now - minutes * MINUTE)) : []),
  ];
}
