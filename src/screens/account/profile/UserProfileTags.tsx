/*
 * Draws coins as a wrapping row of chips and opens the posts about the one tapped. The id serves
 * both as the list key and for the lookup, so it must be unique within the list; the symbol goes
 * along as the name.
 */
import {View} from 'react-native';
import {openPosts} from '#/components/posts/openPosts';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CoinMention} from '#/types/coins';

/** The coins that an author writes about most; a tap leads to the posts about one. */
export function UserProfileTags({tickers}: {tickers: CoinMention[]}) {
  const {getStyle} = useApp();
  // The touch margin of 4 is half the gap of 8, so the areas of neighbouring chips meet without
  // overlapping.
  return (
    <View style={getStyle(styles.row)}>
      {tickers.map(ticker => (
        <DebouncedTouchable
          key={ticker.id}
          hitSlop={4}
          onPress={() => openPosts('tickers', {id: ticker.id, name: ticker.symbol})}
          style={getStyle(styles.chip)}
        >
          <QVText plain style={getStyle(styles.symbol)}>
            {ticker.symbol}
          </QVText>
        </DebouncedTouchable>
      ))}
    </View>
  );
}

/**
 * A radius of half the minimum height rounds the ends fully.
 */
const styles = styleTable({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  chip: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: 'light_medium',
  },
  symbol: {fontSize: 12, lineHeight: 16, fontFamily: font(600), color: 'dark_white'},
});
