/*
 * Lists memes and reports reactions, views and shares, with the device token in the query when
 * reading and in the body when posting.
 */
import {api} from '#/client/clients';
import {getDeviceToken, getPath} from '#/client/requestParts';
import type {MemePage, MemeReaction} from '#/types/memes';

// Memes know devices, not users.

type Meme = {memeId: number};

const memes = () => `/${getPath('memes')}`;
/**
 * Built per call, so each post carries the token that the store holds at that moment.
 */
const device = () => ({deviceToken: getDeviceToken()});

export const getMemes = ({page = 1}: {page?: number}) =>
  api.get<MemePage>(`${memes()}/?page=${page}&deviceToken=${getDeviceToken()}`);

export const memesReaction = ({memeId, reaction}: Meme & {reaction: MemeReaction | 'reset'}) =>
  api.post(`${memes()}/${memeId}/reaction/${reaction}/`, device());

export const memesAction = ({memeId, action}: Meme & {action: 'view' | 'sharing'}) =>
  api.post(`${memes()}/${memeId}/${action}/`, device());
