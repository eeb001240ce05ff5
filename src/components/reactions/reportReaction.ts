import {settings} from '#/settings';
import {utils} from '#/utils';

type Report = {
  code: string;
  to: 'Post' | 'Selvar Post' | 'Comment';
  screen: string;
  /** The article or the post that was reacted to, or whose comment was. */
  newsData: {id: number; link?: string};
  selvar: boolean;
};

/** Tells the analytics which reaction was given or taken back. */
export const reportReaction = ({code, to, screen, newsData: {id, link = ''}, selvar}: Report) =>
  utils.eventReporter({
    analyticsEvent: 'Reaction',
    data: {
      To: to,
      Screen: screen,
      Language: utils.getLang(),
      Type: utils.capitalize(code),
      Link: selvar ? id : link,
      Domain: utils.getHostnameFromRegex(selvar ? settings.selvarWebsite : link) ?? '',
    },
  });
