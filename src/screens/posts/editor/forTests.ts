import {selvarUserPosts} from '#/api/selvarPosts';
import {documents} from '#/platform/storage/documents';
import type {OwnPost, PostBlock} from '#/types/selvar';
import {utils} from '#/utils';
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
