import {memo} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';
import {NewsCard} from './NewsCard';
import {NewsCardLarge} from './NewsCardLarge';
import type {ShownItem} from './newsListRules';

/** How all cards of a list look, and what they do. */
export type RowLook = {
  onPress: (item: ShownItem) => void;
  onComment: (item: NewsItem) => void;
  onReact?: (item: NewsItem) => void;
  noPictures: boolean;
  searchWord?: string;
  isBookmarks?: boolean;
  noReactions?: boolean;
  previewEnabled?: boolean;
};

type Props = RowLook & {
  item: ShownItem;
  isLarge: boolean;
  /** Polls keep their distance from short messages. */
  hasMargins: boolean;
  shouldReportDimensions: boolean;
};

const asSet = utils.oncePer((ids: number[]) => new Set(ids));

/** One item of a news list. It asks the store itself whether it was read or saved: so only its own card changes. */
export const NewsListRow = memo(function NewsListRow({
  item,
  isLarge,
  hasMargins,
  shouldReportDimensions,
  isBookmarks,
  noReactions,
  previewEnabled,
  ...look
}: Props) {
  const isArticle = item.type !== 'poll';
  const isSeen = useAppSelector(({app}) => isArticle && asSet(app.news_seen).has(item.id));
  const isOffline = useAppSelector(({pro}) => isArticle && asSet(pro.downloaded_news).has(item.id));
  if (isLarge || !isArticle) {
    return (
      <NewsCardLarge
        {...look}
        item={item}
        listBigCard
        isSeen={isSeen}
        isOffline={isOffline}
        noPictures={isArticle && look.noPictures}
        cardStyle={hasMargins ? {marginVertical: 8} : undefined}
      />
    );
  }
  return (
    <NewsCard
      {...look}
      item={item}
      isSeen={isSeen}
      isOffline={isOffline}
      isBookmarks={isBookmarks}
      noReactions={noReactions}
      previewEnabled={previewEnabled}
      shouldReportDimensions={shouldReportDimensions}
    />
  );
});
