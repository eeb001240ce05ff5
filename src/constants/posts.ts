import type {TranslationKey} from '#/translations';
import type {SelvarSearchParams} from '#/types/selvar';
import {placeholderImage} from './placeholderImage';
import type {PageTab} from './records';

/** A choice of the post editor. */
type Choice = {id: number; key: TranslationKey; disabled?: boolean; seconds?: number};

/** The empty post search. */
const selvarSearchParams: SelvarSearchParams = {
  specs: [],
  authors: [],
  post_types: [],
  hashtags: [],
  has_video: false,
  start_date: null,
  end_date: null,
};

export const posts = {
  selvarTabs: [
    {key: 0, title: null, bookmarks: true},
    {key: 1, title: 'selvar.pictureOfTheDay'},
    {key: 2, title: 'selvar.mySelvar'},
    {key: 3, title: 'selvar.allPosts'},
  ] as const satisfies readonly PageTab[],
  selvarPostTypes: [
    {id: 1, key: 'selvar.postType.free', disabled: false},
  ] as const satisfies readonly Choice[],
  selvarSubLevels: [
    {id: 1, key: 'selvar.sub.basic'},
    {id: 2, key: 'selvar.sub.advanced'},
    {id: 3, key: 'selvar.sub.pro'},
  ] as const satisfies readonly Choice[],
  /** The publish settings of a new post. */
  selvarPostParams: {otp: null, post_type: 1, sub_level: 1, donations: false},
  /** Choice 0 is a time that the user picks; the others count from now. */
  selvarPostSchedules: [
    {id: 0, key: 'selvar.editor.schedule0', seconds: 0},
    {id: 1, key: 'selvar.editor.schedule1', seconds: 900},
    {id: 2, key: 'selvar.editor.schedule2', seconds: 3600},
    {id: 3, key: 'selvar.editor.schedule3', seconds: 86400},
  ] as const satisfies readonly Choice[],
  selvarSearchParams,
  placeholderImage,
} as const;
