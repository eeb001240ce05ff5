/*
 * Shows one of two lists of coins below a pair of tabs. A single flag, gainers, picks the list and
 * marks the active tab, so the two can't disagree. Both tabs share one handler that flips the
 * flag, and a tapped coin goes straight to the caller's callback.
 */
import {useState} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CoinItem} from '#/types/coins';
import type {SelvarStart} from '#/types/selvar';
import {CoinCard} from '../coins/CoinCard';
import {QVText} from '../text/QVText';
import {DebouncedTouchable} from '../touch/DebouncedTouchable';
import {Reach} from '../touch/Reach';
import {useApp} from '../useApp';

type Props = {
  /**
   * Either list may be missing; its tab then stands above no cards.
   */
  data: Partial<SelvarStart['topTickersDay']>;
  /** Keep it the same function, or all coins are drawn anew. */
  onPressCoinCard: (coin: CoinItem) => void;
  style?: StyleProp<ViewStyle>;
};

/** The coins that have gained and lost most in a day. */
export function SelvarTOD({data, onPressCoinCard, style}: Props) {
  const {lang} = useApp();
  const [gainers, setGainers] = useState(true);
  // The key is spelled lossers in the data, so it has to be read that way here.
  const coins = (gainers ? data.gainers : data.lossers) ?? [];
  // A tap on either turns the list round.
  const turn = () => setGainers(!gainers);
  return (
    <View style={style}>
      <View role="tablist" style={{flexDirection: 'row', gap: 8, marginHorizontal: 16, marginBottom: 12}}>
        <TabButton buttonText={lang('selvar.gainersTop')} buttonActive={gainers} onPress={turn} />
        <TabButton buttonText={lang('selvar.loosersTop')} buttonActive={!gainers} onPress={turn} />
      </View>
      {coins.map(coin => (
        <DayCoinCard key={coin.id} coin={coin} onPress={onPressCoinCard} />
      ))}
    </View>
  );
}

type CoinProps = {coin: SelvarStart['topTickersDay']['gainers'][number]; onPress: Props['onPressCoinCard']};

/**
 * These coins carry their volume as volumeUsd24h, while the card is handed it as volume24hUsd, so
 * it is copied under that name; the other fields pass through unchanged.
 */
const DayCoinCard = ({coin, onPress}: CoinProps) => (
  <CoinCard
    selvar
    detailed={false}
    item={{...coin, volume24hUsd: coin.volumeUsd24h}}
    currencyName="USD"
    currencySymbol="$"
    dynamicFilter="percentChange24h"
    onPress={onPress}
  />
);

type TabProps = {buttonText: string; buttonActive: boolean; onPress: () => void};

/** A pill is 24 high; a finger needs 44. */
const REACH = 10;

/**
 * The reach adds 10 above and 10 below the pill: 10 + 24 + 10 = 44. It adds nothing at the sides,
 * where the other tab is only 8 away.
 */
function TabButton({buttonText, buttonActive, onPress}: TabProps) {
  const {getStyle} = useApp();
  return (
    <DebouncedTouchable
      role="tab"
      aria-selected={buttonActive}
      debounce={0}
      hitSlop={{top: REACH, bottom: REACH}}
      onPress={onPress}
      style={getStyle(buttonActive ? styles.activeTab : styles.tab)}
    >
      <Reach by={REACH} sides={0} />
      <QVText style={getStyle(buttonActive ? styles.activeLabel : styles.label)}>{buttonText}</QVText>
    </DebouncedTouchable>
  );
}

/**
 * Shared by both states, so that a tab keeps its size when it is turned on; flex gives the two
 * equal widths.
 */
const tab = {
  flex: 1,
  minHeight: 24,
  paddingHorizontal: 8,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 8,
} as const;
const label = {fontSize: 12, lineHeight: 16, fontFamily: font(500), textAlign: 'center'} as const;

/**
 * Only the inactive tab has a border. It doesn't change the height, since the label's 16 and the
 * border's 2 stay below the minimum of 24 at the normal text size.
 */
const styles = styleTable({
  tab: {...tab, borderWidth: 1, borderColor: 'qvLight'},
  activeTab: {...tab, backgroundColor: 'dark_white'},
  label: {...label, color: 'light_white'},
  activeLabel: {...label, color: 'white_dark'},
});
