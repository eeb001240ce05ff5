import type {Announcement} from '#/types/init';

/** Whether there is an announcement that this device hasn't shown yet. */
export const isDue = (announcement: Announcement | null, seen: number[]) =>
  Boolean(announcement?.id && !seen.includes(announcement.id) && (announcement.html || announcement.content));

/** The announcement's page in the colours of the app. */
export function pageOf({html, content}: Announcement, isDark: boolean) {
  const page = html || content || '';
  return isDark ? page.replace('class="#theme#"', 'class="dark"') : page;
}
