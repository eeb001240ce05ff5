import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import {generateUID} from '#/platform/running/generateUID';
import type {
  ApiBlock,
  FullPost,
  HashtagValue,
  OutgoingPost,
  OwnPost,
  PostBlock,
  PostBlockOf,
  PostDraft,
  PostText,
  SelvarAuthor,
  SelvarPost,
} from '#/types/selvar';
import {currentSeconds} from '../texts/dates';
import {soundBlock} from './soundBlock';
import {informUser} from '../texts/informUser';
import {translate} from '../texts/translate';

dayjs.extend(customParseFormat);

type Block = PostBlock | ApiBlock;

export const isCover = (block: Block) => block.type === 'image' && block.cover === true;

/** The place of a block in a post; body blocks share one and keep their order. */
function rankOf(block: Block) {
  if (block.type === 'title') return 0;
  if (isCover(block)) return 1;
  if (block.type === 'preview') return 2;
  return block.type === 'hashtags' ? 4 : 3;
}
const BODY = 3;

/** The blocks in the order of a post; of those that a post has once, the first stays. */
export function applyPostRules(blocks: PostBlock[]): PostBlock[] {
  const seen = new Set<string | number>();
  return [...blocks]
    .sort((a, b) => rankOf(a) - rankOf(b))
    .filter(block => {
      const key = rankOf(block) === BODY ? block.uid : rankOf(block);
      return !seen.has(key) && seen.add(key);
    });
}

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A list as it is, or the records that a record holds. */
export const object2array = <T extends object>(value?: T[] | Record<string, T> | null): T[] =>
  Array.isArray(value) ? value : Object.values(value ?? {}).filter(isRecord);

/** A plain text carries no mark. */
const isHidden = (part: unknown) => isRecord(part) && 'hidden' in part && part.hidden === true;

const isFilled = (value: unknown) =>
  isRecord(value) ? Object.keys(value).length > 0 : Array.isArray(value) ? value.length > 0 : Boolean(value);

/** The blocks of a post text from the server. */
export function apiPost2appPost(text?: Partial<PostText> | null): PostBlock[] {
  const {title, announcement, image, hashtags, blocks} = text ?? {};
  const made: ApiBlock[] = [
    {type: 'title', value: title || null},
    {type: 'preview', value: announcement || null, hidden: isHidden(announcement)},
  ];
  if (image?.value)
    made.push({type: 'image', cover: true, value: image.value, hidden: Boolean(image.hidden)});
  if (hashtags && isFilled(hashtags.value)) {
    made.push({type: 'hashtags', value: object2array(hashtags.value), hidden: Boolean(hashtags.hidden)});
  }
  const all = [...made, ...object2array(blocks).filter(isRecord)];
  return applyPostRules(all.map(block => ({...soundBlock(block), uid: generateUID()})));
}

const withoutSign = ({id, value}: HashtagValue) => ({id, value: value.replace('#', '')});

/** Whether a body block says anything. */
function hasContent(block: Block) {
  if (!block.value) return false;
  if (block.type === 'quote') return Boolean(block.value.quote);
  return !block.type.includes('list') || block.value.length !== 0;
}

/** The post text that the server takes. */
export function appPost2apiPost(blocks?: PostBlock[] | null): PostText {
  const ordered = applyPostRules(blocks ?? []);
  const find = <T extends PostBlock['type']>(type: T) =>
    ordered.find(
      (block): block is PostBlockOf<T> => block.type === type && (type !== 'image' || isCover(block)),
    );

  const cover = find('image');
  const tags = (find('hashtags')?.value ?? []).filter(({value}) => value).map(withoutSign);
  const title = find('title');
  return {
    title: title ? title.value : '',
    image: cover ? {value: cover.value} : null,
    hashtags: tags.length ? {value: tags} : null,
    announcement: find('preview')?.value ?? null,
    blocks: ordered
      .filter(block => rankOf(block) === BODY && hasContent(block))
      .map(block => {
        const {uid: _, ...rest} = block;
        if (rest.type === 'image') delete rest.cover;
        return rest;
      }),
  };
}

/** Unix seconds of a date text such as "31.12.2024 23:59:59", read in the device's zone; 0 for anything else. */
export function serverDateToTimestamp(text?: string | null) {
  const date = dayjs(text ?? '', 'DD.MM.YYYY HH:mm:ss');
  return date.isValid() ? date.unix() : 0;
}

/** In place of an author who has gone. */
export const nobody: SelvarAuthor = {id: 0, nickname: '', avatar: ''};

/** A post as the reader shows it; one that could not be read is empty. */
export const apiPostData2appPostData = (post?: FullPost | null): SelvarPost => ({
  ...(post && {...post, author: post.author ?? nobody})!,
  announcement: post?.text?.announcement ?? '',
  publication: serverDateToTimestamp(post?.date),
  blocks: post?.text ? apiPost2appPost(post.text).filter(block => rankOf(block) >= BODY) : [],
});

export const appPostParams2ServerParams = ({
  date,
  blocks,
}: Pick<PostDraft, 'blocks' | 'date'>): OutgoingPost => ({
  draft: true,
  price: null,
  tariffId: null,
  // A draft that came from the server without a date holds 0.
  date: date || null,
  text: appPost2apiPost(blocks),
});

/** The draft of a post of the user's own. */
export const serverPostParams2appParams = (post: OwnPost): PostDraft => ({
  id: post.id,
  tariffId: null,
  price: post.price,
  spam: Boolean(post.spam),
  active: Boolean(post.active),
  // The drafts' screens go by `active` and `spam`.
  draft: true,
  blocks: apiPost2appPost(post.text),
  date: serverDateToTimestamp(post.date),
  updatedAt: serverDateToTimestamp(post.updatedAt),
});

/** Whether everybody can read a post: a scheduled one waits for its time. */
export const isOut = ({active, date}: Pick<PostDraft, 'active' | 'date'>) =>
  Boolean(active) && date <= currentSeconds();

const HOUR = 3600;

/** A published post can be changed for an hour. */
export const canEditPost = ({active, date}: Pick<PostDraft, 'active' | 'date'>) =>
  !active || currentSeconds() - date < HOUR;

/** The user came to the posts platform while it is switched off. */
export const onSelvarDisabledAccess = () =>
  informUser({type: 'success', message: translate('common.comingSoon')});
