/*
 * Loads pages of memes and sends reactions to them, keeping the counts and the user's own
 * reactions in two tables by meme id. Both workers write these tables through one helper, in one
 * step. A list leaves out what the user has reacted to since it was asked for, which works because
 * the reactions are noted in `ownChanges`.
 */
import {put, select} from 'typed-redux-saga';
import * as api from '#/api/memes';
import {movedReaction} from '#/model/reactionCounts';
import {together} from '#/store/core/together';
import * as memes from '#/store/slices/memes';
import type {RootState} from '#/store/store';
import {utils} from '#/utils';
import {recordOf} from '../checks/recordOf';
import {oneByOne} from '../oneByOne';
import {moment, ownChanges} from '../ownChanges';
import {ask, plain, worker} from '../worker';
import {countsOf, withMemePage} from './memePages';

const held = ({memes}: RootState) => memes;

type Reactions = Pick<RootState['memes'], 'memes_reactions' | 'memes_user_reactions'>;

/** The counts and the device's own reactions, changed as one. */
const setReactions = ({memes_reactions, memes_user_reactions}: Reactions) =>
  together([
    memes.memeReducerSetParam({key: 'memes_reactions', value: memes_reactions}),
    memes.memeReducerSetParam({key: 'memes_user_reactions', value: memes_user_reactions}),
  ]);

const list = worker(memes.memesRequestAction, memes.memesErrorAction, function* (query) {
  // Must be taken before the request. Taken after it, a reaction made during the wait would go
  // unnoticed and the older answer would overwrite it.
  const askedAt = moment();
  const data = yield* ask(api.getMemes, query);
  const body = recordOf(data);
  const {memes_payload, memes_reactions, memes_user_reactions} = yield* select(held);
  const counts = countsOf(body);
  // A copy, because entries are deleted from it below; an answer without reactions gives an empty
  // table.
  const own = {...body.reactions};
  // What the user has reacted to since is counted already.
  for (const {memeId} of ownChanges.memes.since(askedAt)) {
    // What is missing here keeps its held value in the spreads below: with 11 likes held and 10
    // answered, 11 stay.
    delete counts[memeId];
    delete own[memeId];
  }
  yield* put(
    setReactions({
      memes_reactions: {...memes_reactions, ...counts},
      memes_user_reactions: {...memes_user_reactions, ...own},
    }),
  );
  // Held advertisements are dropped in the join and placed anew afterwards, so the order of the
  // two calls matters.
  return memes.memesSuccessAction(utils.injectAdsToMemes(withMemePage(memes_payload, body)));
});

const react = ownChanges.memes.noting(oneByOne(api.memesReaction, ({memeId}) => memeId));

const reaction = worker(
  memes.memesReactionRequestAction,
  memes.memesReactionErrorAction,
  function* ({memeId, reaction}) {
    yield* ask(react, {memeId, reaction});
    const {memes_reactions, memes_user_reactions} = yield* select(held);
    // Null is the form in which a reset is both stored and counted.
    const own = reaction === 'reset' ? null : reaction;
    // Takes one from the reaction held so far and adds one to the new: from like to dislike,
    // {like: 3, dislike: 1} becomes {like: 2, dislike: 2}. A meme without counts starts at zero.
    const counts = movedReaction(
      memes_reactions[memeId] ?? {like: 0, dislike: 0},
      memes_user_reactions[memeId],
      own,
    );
    yield* put(
      setReactions({
        memes_reactions: {...memes_reactions, [memeId]: counts},
        memes_user_reactions: {...memes_user_reactions, [memeId]: own},
      }),
    );
    return memes.memesReactionSuccessAction();
  },
);

export const latest = [list, plain(memes, 'memesAction', api.memesAction)];

export const every = [reaction];
