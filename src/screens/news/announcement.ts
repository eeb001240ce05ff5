import type {Announcement} from '#/types/init';

/** Whether there is an announcement that this device hasn't shown yet. */
export const isDue = (announcement: Announcement | null, seen: number[]) =>
  Boolean(announcement?.id && !seen.includes(announcement.id) && (announcement.html || announcement.content));

/** Where a page that has colours for both looks takes the name of the look. */
const LOOK = 'class="#theme#"';
/** A page without them is written in black. */
const whiteGround = '<style>:where(html) {background: #fff}</style>';

/** The announcement's page as it can be read in the app's colours. */
export function pageOf({html, content}: Announcement, isDark: boolean) {
  const page = html || content || '';
  if (!isDark) return page;
  return page.includes(LOOK) ? page.replace(LOOK, 'class="dark"') : page + whiteGround;
}
