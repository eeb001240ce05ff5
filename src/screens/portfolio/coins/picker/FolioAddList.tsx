/*
 * Draws the coins on offer as one scrolling list of cards. With titles, the pinned coins stand in
 * the list's header under a heading of their own, and the rest follow as the list's rows. A tap on
 * a card of either part goes to the same onPress, and reaching the end calls onLoadMore.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {FlashList} from '#/platform/drawing/flashList';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CoinItem} from '#/types/coins';
import {utils} from '#/utils';
import {FolioAddCard} from './FolioAddCard';

type Props = {
  /**
   * The rows proper. The caller has already taken the pinned coins out, so none shows up twice.
   */
  data: CoinItem[];
  pinnedData: CoinItem[];
  /** Names the parts of the list; search results are one. */
  hasTitles: boolean;
  onPress: (coin: CoinItem) => void;
  /**
   * Called close to the very end, at a threshold of 0.01 of the visible length. The caller decides
   * whether there is anything to load.
   */
  onLoadMore: () => void;
};

/**
 * The list wants text keys, while a coin's id is a number: 1 becomes "1".
 */
const keyOf = ({id}: CoinItem) => String(id);

/** The coins that can be picked, with the user's pinned ones on top. */
export function FolioAddList({data, pinnedData, hasTitles, onPress, onLoadMore}: Props) {
  const {getStyle, lang} = useApp();
  const title = (text: string) => (
    <QVText role="heading" style={getStyle(styles.title)}>
      {utils.deCapitalize(text)}
    </QVText>
  );
  // With "handled", a tap on a card counts while the keyboard is open; by default the first tap
  // would only close the keyboard.
  return (
    <FlashList
      data={data}
      keyExtractor={keyOf}
      renderItem={({item}) => <FolioAddCard item={item} onPress={onPress} />}
      onEndReached={onLoadMore}
      onEndReachedThreshold={0.01}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      maintainVisibleContentPosition={{disabled: true}}
      ListHeaderComponent={
        hasTitles ? (
          <>
            {pinnedData.length ? (
              <View style={getStyle(styles.pinned)}>
                {title(lang('portfolio.addCoin.addFromPinned'))}
                {pinnedData.map(coin => (
                  <FolioAddCard key={coin.id} item={coin} onPress={onPress} />
                ))}
              </View>
            ) : null}
            {title(lang('portfolio.addCoin.allCoins'))}
          </>
        ) : (
          <View style={getStyle(styles.pinned)} />
        )
      }
      // The search field floats over the list's end.
      ListFooterComponent={<View style={{height: AppConstants.tabBarHeight + 20}} />}
    />
  );
}

const styles = styleTable({
  title: {
    alignSelf: 'flex-start',
    marginHorizontal: 16,
    marginVertical: 8,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_white',
  },
  pinned: {paddingBottom: 16},
});
