type ProfilePage = 'services' | 'info' | 'comments' | 'posts';

export const profilePages = (hasServices: boolean): ProfilePage[] =>
  hasServices ? ['services', 'info', 'comments', 'posts'] : ['info', 'comments', 'posts'];

/** The pages in the reports. */
export const reportNames: Record<ProfilePage, string> = {
  services: 'Services',
  info: 'Bio',
  comments: 'Comments',
  posts: 'Posts',
};

/** A label with how much is behind it. */
export const withCount = (label: string, count = 0) => (count ? `${label} (${count})` : label);
