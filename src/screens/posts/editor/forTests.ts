import {selvarPostAction, selvarUserPosts} from '#/api/selvarPosts';
import {documents} from '#/platform/storage/documents';
import type {OwnPost, PostBlock, PostText} from '#/types/selvar';
import {utils} from '#/utils';
import {store} from '#/store/store';
import {withServer} from '#/workers/forTests';
import {openPost, type PostKeeper} from './postKeeper';
import {withChange} from './postRules';

/** An author with an empty device and an empty account; he is the second sample user. */
export function withAuthor() {
  const server = withServer();
  beforeEach(async () => {
    server.served.world.reset();
    server.served.calls.length = 0;
    await documents.remove('selvar_drafts').catch(() => {});
    store.dispatch({type: 'ONLINE'});
    await server.signIn(2);
  });
  afterEach(() => server.signOut());
  return server;
}

export const write = (keeper: PostKeeper, type: PostBlock['type'], value: string) =>
  keeper.change(
    withChange(keeper.get().blocks, keeper.get().blocks.find(block => block.type === type)!.uid, {value}),
  );

export async function begin(title: string, preview = '') {
  const keeper = openPost({});
  await keeper.read();
  if (title) await write(keeper, 'title', title);
  if (preview) await write(keeper, 'preview', preview);
  return keeper;
}

/** The author's other device saves the post with this change, and publishes it at a time. */
export async function writeElsewhere(keeper: PostKeeper, change: Partial<PostText>, date?: number) {
  const {id} = keeper.get();
  const {data} = await selvarUserPosts({page: 1});
  const {text} = (data as {posts: OwnPost[]}).posts.find(post => post.id === id)!;
  const post_params = {draft: true, price: null, tariffId: null, date, text: {...text, ...change}} as const;
  await selvarPostAction({post_id: id!, action: 1, post_params});
  if (date) await selvarPostAction({post_id: id!, action: 2});
}

/** The server does what it is asked for at these addresses, unless it `hears` nothing, and the phone never hears of that. */
export function loseAnswers(path: string, hears = true) {
  const ask = globalThis.fetch;
  const lost = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...asked) => {
    if (!String(asked[0]).includes(path)) return ask(...asked);
    if (hears) await ask(...asked);
    throw new TypeError('Network request failed');
  });
  return () => lost.mockRestore();
}

export const onServer = async () => {
  const {data} = await selvarUserPosts({page: 1});
  return (data as {posts: OwnPost[]}).posts.map(({text, active}) => ({
    title: text.title,
    preview: text.announcement,
    active,
  }));
};

/** What the lists say of the drafts. */
export const files = async () =>
  (await utils.getSelvarLocalDrafts()).map(({title, unsent}) => ({title, unsent}));
