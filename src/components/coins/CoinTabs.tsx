import {useRef, type ReactNode} from 'react';
import {useSharedValue} from 'react-native-reanimated';
import {Pager, type PagerHandle} from '#/components/paging/Pager';
import {ScrollableCategories} from '#/components/paging/ScrollableCategories';
import {useSpoken} from '#/components/text/useSpoken';
import {useApp} from '#/components/useApp';
import type {TextKey} from '#/translations';

type Props = {
  /** The first page has a bell in place of a title. */
  tabs: readonly {title: TextKey | null}[];
  keys: readonly string[];
  renderPage: (index: number) => ReactNode;
  page: number;
  /** Told once for each page that the user has settled on. */
  onPageChange: (page: number) => void;
  /** An alert watches the coin. */
  hasAlerts: boolean;
};

/** What there is about a coin, page by page below their labels. */
export function CoinTabs({tabs, keys, renderPage, page, onPageChange, hasAlerts}: Props) {
  const {lang} = useApp();
  const say = useSpoken();
  const pager = useRef<PagerHandle>(null);
  const position = useSharedValue(page);
  return (
    <>
      <ScrollableCategories
        tabs={tabs.map(({title}) => (title ? lang(title) : ''))}
        labels={[say('notifications')]}
        firstItem="bell_single_filled"
        hasCoinAlerts={hasAlerts}
        activeTab={page}
        position={position}
        goToPage={index => pager.current?.goToPage(index)}
      />
      <Pager
        ref={pager}
        keys={keys}
        renderPage={renderPage}
        initialPage={page}
        position={position}
        onPageChange={onPageChange}
      />
    </>
  );
}
