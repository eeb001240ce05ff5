import {share} from '#/platform/exchange/sharing';
import {memesActionRequestAction} from '#/store/slices/memes';
import {store} from '#/store/store';
import type {MemeItem} from '#/types/memes';
import {utils} from '#/utils';

const names = {view: 'MemeView', sharing: 'MemeShare'} as const;

function report({id, title}: MemeItem, action: keyof typeof names) {
  store.dispatch(memesActionRequestAction({memeId: id, action}));
  const data = {MemeID: id, Title: title, Language: utils.getLang()};
  utils.eventReporter({analyticsEvent: names[action], data});
}

/** A meme counts as seen after this time, in milliseconds. */
const LOOK = 1000;

let looking: ReturnType<typeof setTimeout> | undefined;

/** Counts a view of the meme that the reader has come to rest on, unless another one follows soon. */
export function lookAt(meme: MemeItem) {
  clearTimeout(looking);
  looking = setTimeout(() => report(meme, 'view'), LOOK);
}

/** Opens the share sheet with a meme, or with its text when the picture doesn't come in time. */
export async function shareMeme(meme: MemeItem) {
  const picture = await utils.getB64Image(meme.image).catch(() => null);
  const end = await share({
    title: utils.translate('memes.share'),
    message: `${meme.title || ''}\n\n${utils.translate('memes.share.text')}`,
    file: picture ? {address: picture, type: 'image/png'} : undefined,
  });
  report(meme, 'sharing');
  return end;
}
