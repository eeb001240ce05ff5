import {settings} from '#/settings';
import {escapeHtml} from '../texts/text';

const hosts = settings.videoHosts.map((host: string) => host.replaceAll('.', '\\.')).join('|');
const videoLink = new RegExp(
  `^((https?:)?//)?((www|m)\\.)?(${hosts})/([\\w-]+\\?v=|embed/|live/|v/)?[\\w-]+\\S*$`,
);

/** Whether a text is the link of one video: watch, embed, live and short links are. */
export const isYTLink = (text = '') => videoLink.test(text);

/**
 * The address at which a video plays inside another page: there its own page refuses to be shown. Null for what is no
 * link of a video.
 */
export function playerLink(link = '') {
  if (!isYTLink(link)) return null;
  if (link.includes('/embed/')) return link.replace(/^((https?:)?\/\/)?/, 'https://');
  const id = /[?&]v=([\w-]+)/.exec(link) ?? /([\w-]+)\/?([?#]\S*)?$/.exec(link);
  return id && `https://www.${settings.videoHosts[0]}/embed/${id[1]}`;
}

type Frame = {url: string; width: number | string; height: number | string};

/** A page that plays the video, for a web view. */
export function generateIframe({url, width, height}: Frame): string {
  const [src, w, h] = [url, width, height].map(value => escapeHtml(String(value)));
  return `<!DOCTYPE html>
<html lang="en">
<head>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1.0">
<meta http-equiv="content-type" content="text/html; charset=utf-8">
</head>
<body><div><iframe src="${src}" width="${w}" height="${h}" frameborder="0" allowfullscreen title="YouTube video player"></iframe></div></body>
</html>`;
}
