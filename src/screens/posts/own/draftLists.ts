import type {TextKey} from '#/translations';
import type {utils} from '#/utils';

/** The author's lists, in the order of their links. */
export const draftLists = {
  drafts: 'selvar.editor.drafts',
  published: 'selvar.published',
  spam: 'selvar.editor.spam',
} as const satisfies Record<string, TextKey>;

export type DraftList = keyof typeof draftLists;

const listOf = ({spam, active}: utils.DraftListEntry): DraftList =>
  spam ? 'spam' : active ? 'published' : 'drafts';

/** What a list shows: all of its entries, or those with this text in their titles. */
export function draftsIn(list: string, drafts: utils.DraftListEntry[], searchText = '') {
  const text = searchText.toLowerCase();
  return drafts.filter(draft => listOf(draft) === list && draft.title.toLowerCase().includes(text));
}
