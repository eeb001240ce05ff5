import type {ApiPost} from '#/types/selvar';
import {utils} from '#/utils';
import {recordsOf, withoutGaps} from './recordOf';

/** A post as it can be drawn, also when its author has gone or shows no picture. */
export const soundPost = <T extends ApiPost>(post: T): T => ({
  ...withoutGaps(post),
  author: post.author ? withoutGaps(post.author) : utils.nobody,
});

export const soundPosts = (posts: ApiPost[] | null | undefined): ApiPost[] => recordsOf(posts).map(soundPost);
