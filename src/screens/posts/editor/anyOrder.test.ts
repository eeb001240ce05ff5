/*
 * Plays out many histories in which two phones edit one post, using the app's own functions for
 * merging and converting and a plain variable as the server. Each history keeps a set of names
 * that must survive, and compares it at the end with what the server holds. The first test lets
 * all saves succeed; the second also loses requests or answers.
 */
import type {OwnPost, PostBlock, PostDraft, PostText} from '#/types/selvar';
import {utils} from '#/utils';
import {spread} from '../../../../server/data/chance';
import {withChange, withCover, without} from './postRules';

// Jest lifts this call above the imports, so the factory must not use anything imported; the
// global crypto is there in time.
jest.mock('#/platform/running/generateUID', () => ({generateUID: () => globalThis.crypto.randomUUID()}));

/**
 * A picture begins with this prefix while it is on the phone, and with the address below once the
 * server has it. Stripping both gives one name for the two forms.
 */
const PICKED = 'data:image/png;base64,';
const ADDRESS = 'https://site/';
/** What a text or a picture is called here, wherever it comes from. */
const nameOf = (value: unknown) => String(value).replace(PICKED, '').replace(ADDRESS, '');
const isContent = ({type, value}: PostBlock) => (type === 'text' || type === 'image') && Boolean(value);
const namesIn = (blocks: PostBlock[]) => blocks.filter(isContent).map(({value}) => nameOf(value));

/** Unix seconds as the server writes them. */
function dateText(seconds: number) {
  // The Swedish locale writes "2024-01-31 12:00:00", which becomes "31.01.2024 12:00:00". The time
  // is local.
  const [day, time] = new Date(seconds * 1000).toLocaleString('sv-SE').split(' ');
  return `${day.split('-').reverse().join('.')} ${time}`;
}

/**
 * Two phones write one post, and save now and then. On a bad line some saves never arrive, and of others the answer is lost.
 * Tells what is missing though nobody has deleted it, and what stands twice.
 */
function writeOnTwoPhones(history: number, line: 'good' | 'bad') {
  let step = 0;
  // Each draw uses a new step number, so equal lists can give different picks. An empty list gives
  // undefined.
  const oneOf = <T>(list: readonly T[]) => list[spread(history, ++step, list.length)];
  const expected = new Set<string>();
  let server: PostText = {title: 'Title', announcement: 'Short', image: null, hashtags: null, blocks: []};
  let savedAt = 0;
  const post = () => ({id: 1, active: false, text: server, updatedAt: dateText(savedAt)}) as OwnPost;
  const taken = (): PostDraft => ({...utils.serverPostParams2appParams(post()), unsent: false});
  // Names in drafts that were split off from the server's copy. They aren't on the server, but
  // they don't count as missing.
  const apart: string[] = [];
  type Phone = {draft: PostDraft};
  const phones = [taken(), taken()].map((draft): Phone => ({
    draft: {...draft, serverWords: utils.wordsIn(draft.blocks)},
  }));

  // Merges the server's copy into the draft. If the two can't be joined, the phone notes the names
  // of its draft and goes on from the server's copy.
  function read(phone: Phone) {
    const {draft, isApart} = utils.withServerCopy(phone.draft, post());
    if (isApart) apart.push(...namesIn(draft.blocks));
    const copy = taken();
    phone.draft = isApart ? {...copy, serverWords: utils.wordsIn(copy.blocks)} : draft;
  }
  function save(phone: Phone, end: 'accepted' | 'unanswered' | 'lost' = 'accepted') {
    // Reading first brings in what the other phone has saved, which this save would otherwise
    // overwrite.
    read(phone);
    const {blocks, unsent} = phone.draft;
    if (!unsent) return;
    const words = utils.wordsIn(blocks);
    // An hour lies between two saves.
    const sentAt = ++step * 3600;
    // Noted before the outcome is known, because a lost request and a lost answer look alike to
    // the phone. From step 4 the save happens at 5 * 3600 = 18000, within 18000 to 18001.
    phone.draft = {...phone.draft, sentWords: words, sentWithin: [sentAt, sentAt + 1]};
    if (end === 'lost') return;
    const sent = JSON.stringify(utils.appPostParams2ServerParams(phone.draft).text);
    // Stands for the upload: picked pictures get an address. Going through JSON also keeps the
    // server from sharing objects with the phone.
    server = JSON.parse(sent.replaceAll(PICKED, ADDRESS));
    savedAt = sentAt;
    // The server has the post now, but the draft remains unsent, so the phone will send it again.
    if (end === 'unanswered') return;
    phone.draft = {...phone.draft, unsent: false, serverWords: words, sentWords: undefined};
    // The server holds these pictures under their addresses now, while the draft still has the
    // picked ones.
    if (utils.hasPicked(blocks)) read(phone);
  }

  const fresh = (type: 'text' | 'image') => {
    // No name begins another one.
    const name = `${type}${++step}.`;
    expected.add(name);
    return {type, uid: name, value: type === 'image' ? PICKED + name : name} as PostBlock;
  };
  // Makes one random edit and keeps the expected names in step with it. A change drops the old
  // name and expects a new one; a cover chosen for a text does nothing.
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
    if (oneOf([true, false]))
      save(phone, line === 'bad' ? oneOf(['accepted', 'unanswered', 'lost']) : undefined);
    else phone.draft = {...phone.draft, blocks: write(phone), unsent: true};
  }
  // These saves all arrive. The first phone goes again to meet what the second has just saved.
  for (const phone of [...phones, phones[0]]) save(phone);
  const held = namesIn(utils.apiPost2appPost(server));
  return {
    missing: [...expected].filter(name => !held.includes(name) && !apart.includes(name)),
    doubled: held.filter((name, at) => held.indexOf(name) !== at),
  };
}

test('whatever two phones do to a post, no text and no picture is lost or doubled', () => {
  for (let history = 1; history <= 500; history++) {
    // The history number is part of the compared object, so a failure shows which one to replay.
    expect({history, ...writeOnTwoPhones(history, 'good')}).toEqual({history, missing: [], doubled: []});
  }
});

test('on a bad line nothing is lost either, though a picture may then stand twice', () => {
  for (let history = 1; history <= 500; history++) {
    const {missing, doubled} = writeOnTwoPhones(history, 'bad');
    // A save without an answer leaves a picture on the server under its address while the phone
    // still has the picked form, so doubled pictures are let through and doubled texts are not.
    const texts = doubled.filter(name => name.startsWith('text'));
    expect({history, missing, texts}).toEqual({history, missing: [], texts: []});
  }
});
