import {store} from '#/store/store';

const startData = () => store.getState().app.init_response_data;

/** The reactions that the server offers below articles. */
export const getArticleReactions = () => startData()?.articleReactions ?? [];

/** The reactions that the server offers below comments. */
export const getAppCommentReactions = () => startData()?.commentReactions ?? [];

export const getCommentReactionURL = (reaction: number | string): string =>
  getAppCommentReactions().find(({code}) => String(code) === String(reaction))?.icon ?? '';
