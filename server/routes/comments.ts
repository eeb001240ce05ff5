/*
 * Serves comments on articles: reading and writing them, reactions and moderator marks, and a
 * person's profile with the comments they wrote. Article routes turn the path's id into a thread
 * through threadIn, while comment routes go through commentIn, which first finds the article that
 * the comment belongs to; both end in a 404 when nothing is found. Changes are made in the shared
 * world, so a later read sees them. Failures are thrown as Refusal, and the handlers check the
 * caller before they change anything.
 */
import type {FastifyInstance} from 'fastify';
import type {
  CommentItem,
  CommentPage,
  CommentSort,
  PublicUserProfile,
  ReactionSummary,
  UserCommentPage,
} from '#/types/comments';
import {hostOf, pageOf, signedIn, type Call} from '../call';
import {
  checkMayComment,
  commentPage,
  commentRecord,
  moderatorMarks,
  ownComment,
} from '../data/comments/records';
import {commentsBy, findComment, threadIdOf, writeComment} from '../data/comments/thread';
import {articleThread, findArticle, recentArticles, writeArticle} from '../data/news/articles';
import {accountOf} from '../data/people/accounts';
import {publicProfile} from '../data/people/profile';
import {mainReactionIn, reactionsTo} from '../data/people/records';
import {postFigures} from '../data/posts/figures';
import {react} from '../data/reactions';
import {Refusal} from '../refusal';
import {userOf} from '../tokens';
import type {World} from '../world';
import {DAY} from '../data/times';

export function commentRoutes(app: FastifyInstance, world: World) {
  const articles = '/m-api/v6/:lang/articles';

  const threadOf = (articleId: number) => {
    const stub = findArticle(world, articleId);
    return stub && articleThread(world, stub);
  };
  // Here the path's id is an article's. In commentIn the same parameter is a comment's id, so the
  // two helpers can't be swapped between routes.
  const threadIn = ({params}: Call) => {
    const thread = threadOf(Number(params.id));
    if (!thread) throw new Refusal(404, 'error.not_found');
    return thread;
  };
  /** The comment that a path names, with its thread. */
  const commentIn = ({params}: Call) => {
    const id = Number(params.id);
    // The -1 only gives threadOf a number when no article is known for this comment. A missing
    // article, thread or comment all end in the same 404 below.
    const thread = threadOf(threadIdOf(world, 'article', id) ?? -1);
    const comment = thread && findComment(world, thread, id);
    if (!comment) throw new Refusal(404, 'error.not_found');
    return {thread, comment};
  };

  app.get(`${articles}/:id/comments/`, (call: Call): CommentPage => {
    const {page, sortDir} = call.query;
    const userId = userOf(world, call);
    const answer = commentPage(world, hostOf(call), threadIn(call), userId, page, sortDir as CommentSort);
    const marks = world.data(moderatorMarks);
    // Keeps just the marks of comments on this page, as pairs for Object.fromEntries. With
    // comments 5 and 6 on the page and marks for 6 and 9, the result has the single key 6.
    const marked = answer.items.flatMap(({id}) => (marks.has(id) ? [[id, marks.get(id)!] as const] : []));
    return {...answer, moderatingReactions: Object.fromEntries(marked), moderatingProcessReactions: {}};
  });

  app.post(`${articles}/:id/comments/`, (call: Call<{content: string; commentId?: number}>): CommentItem => {
    const authorId = signedIn(world, call);
    // This runs before the text and the article are looked at, so a person who may not comment
    // gets that refusal even for an empty text or an unknown article.
    checkMayComment(world, authorId);
    if (!call.body.content) throw new Refusal(400, 'error.empty');
    const thread = threadIn(call);
    const {content: text, commentId} = call.body;
    // commentId is the comment being answered. It is undefined for a comment on the article
    // itself.
    const comment = writeComment(world, thread, {authorId, text, toId: commentId});
    return commentRecord(world, hostOf(call), thread, comment);
  });

  app.put(`${articles}/comments/:id/edit/`, (call: Call<{content: string}>) => {
    const {thread, comment} = commentIn(call);
    const own = ownComment(world, thread, comment.id, signedIn(world, call), 'edit');
    // The record is changed in place and not written back, so ownComment has to return the very
    // object that the thread is read from. The same holds for deletion.
    Object.assign(own, {text: call.body.content, edited: true});
    return {ok: true};
  });
  app.delete(`${articles}/comments/:id/delete/`, (call: Call) => {
    const {thread, comment} = commentIn(call);
    const own = ownComment(world, thread, comment.id, signedIn(world, call), 'delete');
    // The comment stays in its thread with its text blanked and a flag set. Nothing is taken out
    // of the thread here, so its id can still be looked up.
    Object.assign(own, {text: '', deleted: true});
    return {ok: true};
  });
  app.post('/m-api/v6/:lang/feedback/client/claim-comment/', () => ({ok: true}));

  app.post(`${articles}/:id/reactions/:code/`, (call: Call) => {
    react(world, 'article', threadIn(call).id, signedIn(world, call), call.params.code);
    return {ok: true};
  });
  app.delete(`${articles}/:id/reactions/:code/`, (call: Call) => {
    // No code is passed on, so the reaction named in the path plays no part: what changes is the
    // person's reaction to this article, whichever it was.
    react(world, 'article', threadIn(call).id, signedIn(world, call));
    return {ok: true};
  });

  const reactToComment = (call: Call, code?: string) => {
    const {comment} = commentIn(call);
    // The limit includes its last second: a comment dated 1000 can be reacted to up to second 1000
    // + DAY - 1 and is refused from 1000 + DAY on. Both routes below share this check, so a
    // reaction can't be withdrawn later either.
    if (comment.date + DAY <= world.seconds()) throw new Refusal(400, 'error.too_late');
    react(world, 'comment', comment.id, signedIn(world, call), code);
    return {ok: true};
  };
  app.post(`${articles}/comments/:id/reactions/:code/`, (call: Call) =>
    reactToComment(call, call.params.code),
  );
  app.delete(`${articles}/comments/:id/reactions/:code/`, (call: Call) => reactToComment(call));

  app.post(`${articles}/comments/:id/moderating-reactions/`, (call: Call<{reactions: ReactionSummary}>) => {
    if (!accountOf(world, signedIn(world, call))?.moderator) throw new Refusal(403, 'error.forbidden');
    const {id} = commentIn(call).comment;
    const marks = world.data(moderatorMarks);
    // New marks are laid over the old ones key by key. With {a: 1, b: 1} kept and {b: 0} sent, {a:
    // 1, b: 0} remains, so leaving a key out does not clear it.
    marks.set(id, {...marks.get(id), ...call.body.reactions});
    return {ok: true};
  });

  const personIn = ({params}: Call) => {
    const account = accountOf(world, Number(params.id));
    if (!account) throw new Refusal(404, 'error.not_found');
    return account;
  };
  const placesBy = (call: Call) => {
    // The threads handed over are those of recent articles in the path's language. threadOf goes
    // along as well, so that commentsBy can reach a thread by its article's id.
    const threads = recentArticles(world, [call.params.lang]).map(stub => articleThread(world, stub));
    return commentsBy(world, personIn(call).user.id, threads, threadOf);
  };

  // Later spreads win where keys coincide, and commentsCount comes last, so it replaces a field of
  // that name from either spread. It counts the same list that the comments route pages through,
  // which keeps the two in agreement.
  app.get('/m-api/v6/:lang/account/:id/profile/', (call: Call): PublicUserProfile => ({
    ...publicProfile(world, hostOf(call), personIn(call), userOf(world, call)),
    ...postFigures(world, hostOf(call), call.params.lang, personIn(call).user.id),
    commentsCount: placesBy(call).length,
  }));

  app.get('/m-api/v6/:lang/account/:id/comments/', (call: Call): UserCommentPage => {
    // The page is cut before records are written, so only the comments shown are looked up. The
    // lookups below use "!" and rely on commentsBy naming only comments and articles that can
    // still be found.
    const {items, ...page} = pageOf(placesBy(call), call.query.page);
    return {
      ...page,
      items: items.map(({thread, id}) => ({
        ...commentRecord(world, hostOf(call), thread, findComment(world, thread, id)!),
        article: {id: thread.id, title: writeArticle(world, findArticle(world, thread.id)!).title},
      })),
      mainReaction: mainReactionIn(reactionsTo(world, personIn(call))),
    };
  });
}
