import {withStart} from '#/platform/drawing/pageScript';

type Look = {isDark: boolean; fontScale: number};

/**
 * For pages that don't say so themselves: the text has the colour of the theme, and nothing is wider than the screen. The
 * rest is shown by the app above the text, or is an advertisement.
 */
const addedStyles = (isDark: boolean) =>
  '<style>' +
  `:where(html){color:${isDark ? '#e4e8f1' : '#1d2433'}}` +
  ':where(body){overflow-wrap:break-word}:where(img,video,iframe){max-width:100%}' +
  ':where(pre,table){display:block;max-width:100%;overflow-x:auto}' +
  // The view is as high as the page: a page that is as high as the view would grow for ever.
  ':root,:root>body{height:auto!important;min-height:0!important}' +
  ':root :is(quorvadv,.qv-bigImage-wrap,.qv-time){display:none!important}' +
  '</style>';

/** Parts of the screen's height, of a usual phone, for the same reason. */
const withFixedHeights = (html: string) =>
  html.replace(
    /(?<=[:\s(,])(\d+(?:\.\d+)?|\.\d+)[dls]?v(?:h|b|max)(?=[\s;,)}"'!])/gi,
    (_, share) => `${Number(share) * 8}px`,
  );

/** The sizes of a page as the user wants to read them. Smaller fonts count for the app alone. */
const enlarged = (html: string, scale: number) =>
  scale > 1
    ? html.replace(/(font-size:\s?)(\d+)px;/g, (_, start, size) => `${start}${Math.ceil(size * scale)}px;`)
    : html;

/** An article stays, also where its site sends readers on after a while. */
const withoutRefresh = (html: string) => html.replace(/<meta\b[^>]*http-equiv=["']?refresh[^>]*>/gi, '');

/** An article's page, in the theme and the font size that the user has chosen. */
export function articlePage(content = '', look: Look) {
  const page = withoutRefresh(content.replaceAll('target="_blank"', ''));
  const themed = look.isDark ? page.replace('class="#theme#"', 'class="dark"') : page;
  return withStart(enlarged(withFixedHeights(themed), look.fontScale), addedStyles(look.isDark));
}
