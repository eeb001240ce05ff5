import dayjs from 'dayjs';
import {AppConstants} from '#/constants/AppConstants';
import type {TextKey} from '#/translations';
import type {SelvarSearchParams} from '#/types/selvar';
import {utils} from '#/utils';

export type GroupType = 'authors' | 'post_types' | 'hashtags' | 'params' | 'specs';

/** One restriction of the search, and the parameters without it. */
export type Chip = {text: string; image?: string; without: Partial<SelvarSearchParams>};

export const groupTitles: Record<GroupType, TextKey> = {
  authors: 'selvar.search.authors',
  post_types: 'selvar.search.postType',
  hashtags: 'selvar.search.hashtags',
  params: 'selvar.search.addParams',
  specs: 'user.spec',
};

/** The parameters of the tab from which they were opened. */
export const groupsOf = (tab: number): GroupType[] =>
  tab === 0 ? ['authors', 'post_types', 'hashtags', 'params'] : ['specs'];

export const dateText = (seconds: number | null) => (seconds ? dayjs.unix(seconds).format('DD.MM.YYYY') : '');

type Texts = {
  lang: (key: TextKey) => string;
  /** The name of a field of work; none when the server no longer offers it. */
  specName: (id: number) => string | undefined;
};

const except = <T>(list: T[], item: T) => list.filter(other => other !== item);

const chips: Record<GroupType, (params: SelvarSearchParams, texts: Texts) => Chip[]> = {
  authors: ({authors}) =>
    authors.map(author => ({
      text: author.nickname,
      image: author.avatar,
      without: {authors: except(authors, author)},
    })),
  post_types: ({post_types}, {lang}) =>
    post_types.flatMap(id => {
      const type = AppConstants.selvarPostTypes.find(each => each.id === id);
      return type ? {text: lang(type.key), without: {post_types: except(post_types, id)}} : [];
    }),
  hashtags: ({hashtags}) =>
    hashtags.map(hashtag => ({text: `#${hashtag.name}`, without: {hashtags: except(hashtags, hashtag)}})),
  params: ({has_video, start_date, end_date}, {lang}) => [
    ...(has_video ? [{text: lang('selvar.search.video'), without: {has_video: false}}] : []),
    ...(start_date || end_date
      ? [
          {
            text: `${dateText(start_date)} - ${dateText(end_date)}`,
            without: {start_date: null, end_date: null},
          },
        ]
      : []),
  ],
  specs: ({specs}, {specName}) =>
    specs
      .flatMap(id => {
        const text = specName(id);
        return text ? {text, without: {specs: except(specs, id)}} : [];
      })
      .sort((a, b) => (a.text < b.text ? -1 : 1)),
};

/** What of a group restricts the search, as it is shown. */
export const chipsOf = (type: GroupType, params: SelvarSearchParams, texts: Texts) =>
  chips[type](params, texts);

type Dates = Pick<SelvarSearchParams, 'start_date' | 'end_date'>;

/** The period with another first or last day; one that would end before it begins stays as it was. */
export function withDate(dates: Dates, end: keyof Dates, seconds: number): Dates {
  const {start_date, end_date}: Dates = {...dates, [end as string]: seconds};
  return start_date && end_date && start_date > end_date ? dates : {start_date, end_date};
}

export type SheetType = 'post_types' | 'params';

/** What the closing of a sheet reports. */
export function reportsOf(sheet: SheetType, params: SelvarSearchParams) {
  if (sheet === 'post_types') return [{Option: 'Type', Value: utils.amountWord(params.post_types.length)}];
  const {has_video, start_date, end_date} = params;
  const period =
    start_date && end_date ? 'both dates' : start_date ? 'date start' : end_date ? 'date end' : '';
  return [has_video ? 'with video' : '', period]
    .filter(Boolean)
    .map(Value => ({Option: 'Additional', Value}));
}
