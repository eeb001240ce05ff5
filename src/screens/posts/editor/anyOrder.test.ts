import type {OwnPost, PostBlock, PostDraft, PostText} from '#/types/selvar';
import {utils} from '#/utils';
import {spread} from '../../../../server/data/chance';
import {withChange, withCover, without} from './postRules';

jest.mock('#/platform/running/generateUID', () => ({generateUID: () => globalThis.crypto.randomUUID()}));

const PICKED = 'data:image/png;base64,';
const ADDRESS = 'https://site/';
/** What a text or a picture is called here, wherever it comes from. */
const nameOf = (value: unknown) => String(value).replace(PICKED, '').replace(ADDRESS, '');
const isContent = ({type, value}: PostBlock) => (type === 'text' || type === 'image') && Boolean(value);
const namesIn = (blocks: PostBlock[]) => blocks.filter(isContent).map(({value}) => nameOf(value));

/** Two phones write one post, and save now and then. Tells what is missing though nobody has deleted it, and what stands twice. */
function writeOnTwoPhones(history: number) {
  let step = 0;
  const oneOf = <T>(list: readonly T[]) => list[spread(history, ++step, list.length)];
  const expected = new Set<string>();
  let server: PostText = {title: 'Title', announcement: 'Short', image: null, hashtags: null, blocks: []};
  const post = () => ({id: 1, active: false, text: server}) as OwnPost;
  const taken = (): PostDraft => ({...utils.serverPostParams2appParams(post()), unsent: false});
  const apart: string[] = [];
  const phones = [taken(), taken()].map(draft => ({
    draft: {...draft, serverWords: utils.wordsIn(draft.blocks)},
  }));
  type Phone = {draft: PostDraft};

  function read(phone: Phone) {
    const {draft, news} = utils.withServerCopy(phone.draft, post());
    if (news === 'apart') apart.push(...namesIn(draft.blocks));
    const copy = taken();
    phone.draft = news === 'apart' ? {...copy, serverWords: utils.wordsIn(copy.blocks)} : draft;
  }
  function save(phone: Phone) {
    read(phone);
    const {blocks, unsent} = phone.draft;
    if (!unsent) return;
    const sent = JSON.stringify(utils.appPostParams2ServerParams(phone.draft).text);
    server = JSON.parse(sent.replaceAll(PICKED, ADDRESS));
    phone.draft = {...phone.draft, unsent: false, serverWords: utils.wordsIn(blocks)};
    if (utils.hasPicked(blocks)) read(phone);
  }

  const fresh = (type: 'text' | 'image') => {
    const name = `${type}${++step}`;
    expected.add(name);
    return {type, uid: name, value: type === 'image' ? PICKED + name : name} as PostBlock;
  };
  function write({draft}: Phone) {
    const {blocks} = draft;
    const block = oneOf(blocks.filter(isContent));
    const deed = oneOf(['text', 'image', 'change', 'remove', 'cover'] as const);
    if (deed === 'text' || deed === 'image') return [...blocks, fresh(deed)];
    if (!block) return blocks;
    if (deed === 'cover') return block.type === 'image' ? withCover(blocks, block.uid, !block.cover) : blocks;
    expected.delete(nameOf(block.value));
    if (deed === 'remove') return without(blocks, block);
    return withChange(blocks, block.uid, {value: fresh(block.type as 'text').value as string});
  }

  for (let deeds = 0; deeds < 12; deeds++) {
    const phone = oneOf(phones);
    if (oneOf([true, false])) save(phone);
    else phone.draft = {...phone.draft, blocks: write(phone), unsent: true};
  }
  for (const phone of [...phones, phones[0]]) save(phone);
  const held = namesIn(utils.apiPost2appPost(server));
  return {
    missing: [...expected].filter(name => !held.includes(name) && !apart.includes(name)),
    doubled: held.filter((name, at) => held.indexOf(name) !== at),
  };
}

test('whatever two phones do to a post, no text and no picture is lost or doubled', () => {
  for (let history = 1; history <= 500; history++) {
    expect({history, ...writeOnTwoPhones(history)}).toEqual({history, missing: [], doubled: []});
  }
});
