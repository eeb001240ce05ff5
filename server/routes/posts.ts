/*
 * Serves single posts from draft to removal, along with their comments, reactions and bookmarks, a
 * user's comments, and the blacklist. Reading goes through `postIn`, which hides unpublished posts
 * from everybody but their author; changing a post goes through `own`, which requires signing in.
 * Posts and comments are altered in place, so a response built afterwards already shows the
 * change. Comments live in the thread of their post, which therefore has to be found first.
 */
import type {FastifyInstance} from 'fastify';
import type {CommentItem, UserCommentPage} from '#/types/comments';
import type {FullPost, OutgoingPost, OwnPost, PostText, SelvarCommentPage} from '#/types/selvar';
import {hostOf, pageOf, signedIn, type Call} from '../call';
import {checkMayComment, commentPage, commentRecord, ownComment} from '../data/comments/records';
import {commentsBy, findComment, threadIdOf, writeComment} from '../data/comments/thread';
import {accountOf} from '../data/people/accounts';
import {mainReactionIn, reactionsTo} from '../data/people/records';
import {setBlocked} from '../data/people/relations';
import {hashtagNamed} from '../data/posts/hashtags';
import {bookmarkedPosts} from '../data/posts/lists';
import {
  createDraft,
  findPost,
  isPublic,
  ownPost,
  postsWrittenBy,
  postThread,
  publicPosts,
  removePost,
} from '../data/posts/posts';
import {fullPost, ownPostRecord} from '../data/posts/records';
import {react} from '../data/reactions';
import {keepPicture} from '../data/uploads';
import {Refusal} from '../refusal';
import {userOf} from '../tokens';
import type {World} from '../world';
import {DAY} from '../data/times';

const ok = () => ({ok: true});

/** Single posts: reading, writing, comments and reactions. */
export function postRoutes(app: FastifyInstance, world: World) {
  const root = '/api/v1/:lang';

  const postIn = (call: Call, id = Number(call.params.id)) => {
    const post = findPost(world, id);
    // A hidden post gives the same 404 as one that doesn't exist, so its existence isn't revealed.
    // A guest has no user id and can't match the author.
    if (!post || (!isPublic(world, post) && post.authorId !== userOf(world, call)))
      throw new Refusal(404, 'error.not_found');
    return post;
  };
  const own = (call: Call) => ownPost(world, Number(call.params.id), signedIn(world, call));
  const threadIn = (call: Call) => postThread(world, postIn(call));
  // Returns undefined for an unknown post where `threadIn` would throw, so callers can decide what
  // a missing thread means.
  const threadOf = (id: number) => {
    const post = findPost(world, id);
    return post && postThread(world, post);
  };

  /** Sent pictures become files of ours, and new hashtags get an id. */
  const readText = (call: Call, text: PostText): PostText => {
    // A path that starts with a slash is on this server and gets the host in front, so clients
    // receive a full address. Anything else stays as `keepPicture` returned it.
    const kept = (picture: string | null) => {
      const path = keepPicture(world, picture ?? '');
      return path.startsWith('/') ? hostOf(call) + path : path;
    };
    // `Object.values` takes a list as well as an object with keys. Id and name both come from
    // `hashtagNamed`, so the id that was sent is ignored.
    const tags = Object.values(text.hashtags?.value ?? []).map(({value}) => {
      const {id, name} = hashtagNamed(world, value);
      return {id, value: name};
    });
    // An image without a value and an empty list of hashtags both become null, so readers have one
    // form of "none" to deal with. Missing blocks become an empty list.
    return {
      ...text,
      image: text.image?.value ? {...text.image, value: kept(text.image.value)} : null,
      hashtags: tags.length ? {...text.hashtags, value: tags} : null,
      blocks: (text.blocks ?? []).map(block =>
        block.type === 'image' ? {...block, value: kept(block.value)} : block,
      ),
    };
  };

  app.post(`${root}/posts/`, (call: Call<{title?: string}>) => {
    const {id} = createDraft(world, signedIn(world, call), call.params.lang, call.body.title ?? '');
    return {id};
  });
  app.get(`${root}/posts/:id/`, (call: Call): FullPost => fullPost(world, hostOf(call), postIn(call)));
  app.put(`${root}/posts/:id/`, (call: Call<OutgoingPost>): OwnPost => {
    const post = own(call);
    // The text is prepared before the post is touched, so an error in it leaves the post as it
    // was.
    const text = readText(call, call.body.text);
    // A post's text is a function, called with a language elsewhere; a written post returns the
    // same text for any language. Without a sent date the old one stays.
    Object.assign(post, {text: () => text, updatedAt: world.seconds(), date: call.body.date ?? post.date});
    return ownPostRecord(hostOf(call), post);
  });
  app.put(`${root}/posts/:id/publish/`, (call: Call): OwnPost => {
    const post = own(call);
    // A draft may be without a title, but publishing one is refused. Publishing doesn't touch the
    // date, so a post with a later date still waits for it.
    if (!post.text('').title) throw new Refusal(400, 'error.empty');
    Object.assign(post, {active: true, updatedAt: world.seconds()});
    return ownPostRecord(hostOf(call), post);
  });
  app.delete(`${root}/posts/:id/`, (call: Call) => {
    removePost(world, own(call));
    return ok();
  });
  app.get(`${root}/account/posts/`, (call: Call) => {
    // A reader without an account is looked up as author 0. Pages hold ten posts.
    const {items, more} = pageOf(postsWrittenBy(world, userOf(world, call) ?? 0), call.query.page, 10);
    return {posts: items.map((post): OwnPost => ownPostRecord(hostOf(call), post)), more};
  });

  // These three only acknowledge the request; no state changes.
  app.post(`${root}/posts/:id/view/`, ok);
  app.post(`${root}/posts/:id/claim/`, ok);
  app.post(`${root}/posts/comments/:id/claim/`, ok);

  app.post(`${root}/posts/:id/bookmark/`, (call: Call) => {
    const all = world.data(bookmarkedPosts);
    const userId = signedIn(world, call);
    // `postIn` runs before the set is stored, so a post that can't be read leaves no empty entry
    // behind. Bookmarking twice changes nothing, as a set holds an id once.
    all.set(userId, (all.get(userId) ?? new Set()).add(postIn(call).id));
    return ok();
  });
  app.delete(`${root}/posts/:id/bookmark/`, (call: Call) => {
    // The post itself isn't looked up, so the bookmark of a post that has since gone can still be
    // removed. Without any bookmarks this does nothing.
    world.data(bookmarkedPosts).get(signedIn(world, call))?.delete(Number(call.params.id));
    return ok();
  });

  // Serves both setting and removing: the DELETE route has no `:code`, so `react` gets undefined
  // there.
  const reactToPost = (call: Call) => {
    react(world, 'post', postIn(call).id, signedIn(world, call), call.params.code);
    return ok();
  };
  app.post(`${root}/posts/:id/reaction/:code/`, reactToPost);
  app.delete(`${root}/posts/:id/reaction/`, reactToPost);
  const reactToComment = (call: Call) => {
    const id = Number(call.params.id);
    // The path names only the comment, so its thread is found through the comment's id. When there
    // is none, -1 finds no post, and the request ends in the 404 below.
    const thread = threadOf(threadIdOf(world, 'post', id) ?? -1);
    const comment = thread && findComment(world, thread, id);
    if (!comment) throw new Refusal(404, 'error.not_found');
    // The limit is counted from the comment's date, and the second at exactly date + DAY is
    // already too late. It holds for taking a reaction back too, since both routes come here.
    if (comment.date + DAY <= world.seconds()) throw new Refusal(400, 'error.too_late');
    react(world, 'postComment', id, signedIn(world, call), call.params.code);
    return ok();
  };
  app.post(`${root}/posts/comments/:id/reaction/:code/`, reactToComment);
  app.delete(`${root}/posts/comments/:id/reaction/`, reactToComment);

  // The newest first: after a comment of their own people ask for the first page again.
  app.get(`${root}/posts/:id/comments/`, (call: Call): SelvarCommentPage => {
    const {items, ...page} = commentPage(
      world,
      hostOf(call),
      threadIn(call),
      userOf(world, call),
      call.query.page,
    );
    return {...page, comments: items};
  });
  // Serves new comments and answers alike; only the path of an answer has `:comment`, which
  // becomes `toId`. The checks run before anything is written: sign-in, permission to comment,
  // text, and then whether the post can be read.
  const addComment = (call: Call<{text: string}>): CommentItem => {
    const authorId = signedIn(world, call);
    checkMayComment(world, authorId);
    if (!call.body.text) throw new Refusal(400, 'error.empty');
    const thread = threadIn(call);
    const toId = call.params.comment ? Number(call.params.comment) : undefined;
    return commentRecord(
      world,
      hostOf(call),
      thread,
      writeComment(world, thread, {authorId, text: call.body.text, toId}),
    );
  };
  app.post(`${root}/posts/:id/comments/`, addComment);
  app.post(`${root}/posts/:id/comments/:comment/`, addComment);
  app.put(`${root}/posts/:id/comments/:comment/`, (call: Call<{text: string}>): CommentItem => {
    const thread = threadIn(call);
    const comment = ownComment(world, thread, Number(call.params.comment), signedIn(world, call), 'edit');
    Object.assign(comment, {text: call.body.text, edited: true});
    return commentRecord(world, hostOf(call), thread, comment);
  });
  app.delete(`${root}/posts/:id/comments/:comment/`, (call: Call) => {
    const id = Number(call.params.comment);
    const comment = ownComment(world, threadIn(call), id, signedIn(world, call), 'delete');
    // The comment stays in its thread, emptied and marked, so answers that name it by id are not
    // left pointing at nothing.
    Object.assign(comment, {text: '', deleted: true});
    return ok();
  });

  app.get(`${root}/comments/:id/`, (call: Call): UserCommentPage => {
    const account = accountOf(world, Number(call.params.id));
    if (!account) throw new Refusal(404, 'error.not_found');
    const threads = publicPosts(world, call.params.lang).map(post => postThread(world, post));
    // The search covers the threads of posts public in this language and is also given `threadOf`
    // for finding a thread by its post's id.
    const places = commentsBy(world, account.user.id, threads, threadOf);
    const {items, ...page} = pageOf(places, call.query.page);
    // Records are built only for the page shown. Here `id` is the comment's and `thread.id` the
    // post's; the non-null marks rely on `commentsBy` returning only places that still exist.
    return {
      ...page,
      items: items.map(({thread, id}) => ({
        ...commentRecord(world, hostOf(call), thread, findComment(world, thread, id)!),
        selvarPost: {id: thread.id, title: findPost(world, thread.id)!.text('').title ?? ''},
      })),
      mainReaction: mainReactionIn(reactionsTo(world, account)),
    };
  });

  // Makes the handler for either direction, so blocking and unblocking differ only in the flag
  // that is stored for the signed-in user.
  const block = (blocked: boolean) => (call: Call) => {
    setBlocked(world, signedIn(world, call), Number(call.params.id), blocked);
    return ok();
  };
  app.post(`${root}/account/blacklist/:id/`, block(true));
  app.delete(`${root}/account/blacklist/:id/`, block(false));
}
