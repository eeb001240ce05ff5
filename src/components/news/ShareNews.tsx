import type {StyleProp, ViewStyle} from 'react-native';
import {useSpoken} from '#/components/text/useSpoken';
import {useApp} from '#/components/useApp';
import {share} from '#/platform/exchange/sharing';
import {useAppDispatch} from '#/store/hooks/useAppSelector';
import {newsShareRequestAction} from '#/store/slices/news';
import {utils} from '#/utils';
import {NewsAction} from './NewsAction';

type Props = {
  id?: number;
  /** Without it there is nothing to share. */
  sharingLink?: string;
  newsTitle?: string;
  /** Names the kind of share in analytics. */
  type?: string;
  analyticsScreen?: string;
  analyticsLink?: string;
  /** Makes the picture that goes along, as a file's address. */
  getImageCallback?: () => Promise<string | null | undefined>;
  size?: number;
  noText?: boolean;
  /** White, on the dark ground of the stories. */
  newsStories?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Opens the share sheet with an article's title and link. */
export function ShareNews({
  id,
  sharingLink,
  newsTitle = '',
  type,
  analyticsScreen,
  analyticsLink,
  getImageCallback,
  size,
  noText = false,
  newsStories = false,
  style,
}: Props) {
  const {getColor, lang} = useApp();
  const say = useSpoken();
  const dispatch = useAppDispatch();

  const send = async () => {
    if (!sharingLink) return;
    // The link is what matters: it goes out without a picture that can't be made.
    const picture = await getImageCallback?.().catch(() => null);
    if (id) dispatch(newsShareRequestAction({article_id: id}));
    utils.eventReporter({
      analyticsEvent: 'Share',
      data: {
        Screen: analyticsScreen,
        Type: type,
        Link: sharingLink,
        Language: utils.getLang(),
        Domain: utils.getHostnameFromRegex(analyticsLink),
      },
    });
    const end = await share({
      title: lang('share.by'),
      message: `${newsTitle}\n${sharingLink}`,
      file: picture ? {address: picture, type: 'image/jpg'} : undefined,
    });
    if (end === 'copied') utils.informUser({type: 'success', message: say('linkCopied')});
  };
  return (
    <NewsAction
      icon="share"
      color={newsStories ? getColor('white') : undefined}
      label={lang('news.shareArticle')}
      noText={noText}
      size={size}
      style={style}
      onPress={() => void send()}
    />
  );
}
