import {oncePer} from '#/platform/running/oncePer';
import type {Rubric, ReactionKind} from '#/types/init';
import type {AdList} from '#/types/news';
import type {PollItem} from '#/types/polls';
import type {RootState} from '../store';

const startData = ({app}: RootState) => app.init_response_data;

const noAds: AdList = {};
const noPolls: PollItem[] = [];
const noReactions: ReactionKind[] = [];
const noRubrics: Rubric[] = [];

export const ads = ({news}: RootState): AdList => news.ads_payload ?? noAds;
export const polls = (state: RootState): PollItem[] => state.polls.polls_payload ?? noPolls;
/** The poll that the promotion shows. */
export const bannerPoll = (state: RootState) => polls(state).at(0);

/** The reactions that the server offers below articles. */
export const articleReactions = (state: RootState) => startData(state)?.articleReactions ?? noReactions;

/** The reactions that the server offers below comments. */
export const commentReactions = (state: RootState): Pick<ReactionKind, 'code' | 'icon'>[] =>
  startData(state)?.commentReactions ?? noReactions;

/** The address of a comment reaction's picture. */
export const commentReactionIcon = (state: RootState, reaction: number | string): string =>
  commentReactions(state).find(({code}) => String(code) === String(reaction))?.icon ?? '';

export function rubrics(state: RootState): Rubric[] {
  const sent = startData(state)?.rubrics;
  return Array.isArray(sent) ? sent : noRubrics;
}

/** The names of rubrics, in alphabetical order. */
export const rubricNames = (state: RootState, ids: (number | string)[] = [], english = false) =>
  ids
    .map(id => {
      const rubric = rubrics(state).find(each => String(each.id) === String(id));
      return (english ? rubric?.nameEn : rubric?.name) ?? '';
    })
    .sort()
    .join(', ');

function unpacked(picture: string) {
  try {
    const bytes = Uint8Array.from(atob(picture.split('base64,')[1]), character => character.charCodeAt(0));
    return new TextDecoder().decode(bytes);
  } catch {
    return '';
  }
}

const iconsOf = oncePer((pictures: Record<string, string>): Record<string, string | undefined> =>
  Object.fromEntries(Object.entries(pictures).map(([key, picture]) => [key, unpacked(picture)])),
);

/** The drawing of a rubric's icon as the server sent it; empty without one. */
export function rubricIcon(state: RootState, key: number): string {
  const pictures = startData(state)?.rubricsLogo;
  return (pictures && typeof pictures === 'object' && iconsOf(pictures)[key]) || '';
}
