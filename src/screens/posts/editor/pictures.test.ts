/*
 * Lets two devices change the same saved post and checks which pictures remain after the first one
 * closes its editor. The keeper saves two pictures, writeElsewhere changes the copy on the server,
 * and only then does the keeper get its own change, so neither side knows of the other's. Closing
 * has to bring both together. The last test looks at the draft's file instead of the server.
 */
import {selvarUserPosts} from '#/api/selvarPosts';
import type {ApiBlock, OwnPost, PostBlock, PostText} from '#/types/selvar';
import {utils} from '#/utils';
import {uploads} from '../../../../server/data/uploads';
import {begin, withAuthor, writeElsewhere} from './forTests';
import {withChange, withCover} from './postRules';

jest.mock('#/platform/running/generateUID', () => ({generateUID: () => globalThis.crypto.randomUUID()}));
jest.mock('#/platform/exchange/messages', () => ({showMessage: jest.fn()}));

const server = withAuthor();

const picked = (name: string) => `data:image/png;base64,${btoa(name)}`;
const picture = (name: string): PostBlock => ({type: 'image', uid: name, value: picked(name)});
const text: ApiBlock = {type: 'text', value: 'text'};

async function postsOnServer() {
  const {data} = await selvarUserPosts({page: 1});
  return (data as {posts: OwnPost[]}).posts;
}

/** What posts show: their pictures by name, a cover with a star. */
async function shown() {
  // An uploaded file is found by the last part of its address, and its data is the name that
  // picked() has encoded. So the results can be compared by name although the addresses differ
  // from run to run.
  const files = server.served.world.data(uploads);
  const nameOf = (address: string) => String(files.get(address.split('/').at(-1)!)?.data);
  const posts = (await postsOnServer()).map(({text: {image, blocks}}) => [
    ...(image?.value ? [`*${nameOf(image.value)}`] : []),
    ...blocks.map(({type, value}) => (type === 'image' ? nameOf(value!) : String(value))),
  ]);
  // Sorted, so that the order in which the server lists posts doesn't matter.
  return posts.map(blocks => blocks.join(' ')).sort();
}

type Change = (blocks: PostBlock[]) => PostBlock[];
type ChangeElsewhere = (pictures: PostText['blocks']) => Partial<PostText>;
const withoutFirst: ChangeElsewhere = ([, two]) => ({blocks: [two]});
const withSecondAsCover: ChangeElsewhere = ([one, two]) => ({
  image: {value: two.value as string},
  blocks: [one],
});

// When both sides replace the same picture, neither version is dropped: two posts are expected,
// one with "mine" and one with "theirs". The other rows end in a single post.
test.each<[string, Change, ChangeElsewhere, string[]]>([
  ['deleted on both', all => all.filter(({uid}) => uid !== 'one'), withoutFirst, ['two']],
  [
    'replaced on both',
    all => withChange(all, 'one', {value: picked('mine')}),
    ([, two]) => ({blocks: [{type: 'image', value: picked('theirs')}, two]}),
    ['mine two', 'theirs two'],
  ],
  [
    'made the cover there, while a text is added here',
    all => [...all, {...text, uid: 'text'} as PostBlock],
    withSecondAsCover,
    ['*two one text'],
  ],
  [
    'made the cover here, while a text is added there',
    all => withCover(all, 'two', true),
    pictures => ({blocks: [...pictures, text]}),
    ['*two one text'],
  ],
])('a picture that two phones know is %s', async (_, here, elsewhere, expected) => {
  const keeper = await begin('Calm', 'Short');
  await keeper.change([...keeper.get().blocks, picture('one'), picture('two')]);
  await keeper.save();
  // The other device starts from the server's blocks, which have no uids of the keeper.
  const [post] = await postsOnServer();
  await writeElsewhere(keeper, elsewhere(post.text.blocks));
  await keeper.change(here(keeper.get().blocks));
  await keeper.close();
  expect(await shown()).toEqual(expected);
});

test('the file of a draft keeps the addresses of its pictures', async () => {
  const keeper = await begin('Calm', 'Short');
  await keeper.change([...keeper.get().blocks, picture('one')]);
  await keeper.close();
  const {blocks, unsent} = await utils.getSetDraft({set: false, uid: keeper.get().uid!});
  // Title and preview come first, so the picture is block 2. It was added as a data URL and must
  // be in the file as an address once it is uploaded.
  expect([blocks[2].value, unsent]).toEqual([expect.stringMatching(/^http/), false]);
});
