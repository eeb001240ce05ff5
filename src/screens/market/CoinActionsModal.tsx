/*
 * Shows a bottom sheet with a coin's card and the things that can be done with it: portfolio, pin
 * and price alert. The three flags of the coin choose the icon and text of each row, while the
 * work itself is left to the callbacks of the caller. The sheet keeps no state of its own.
 */
import {View} from 'react-native';
import {CoinCard} from '#/components/coins/CoinCard';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {SheetCard} from '#/components/frames/SheetCard';
import {SheetScrollView} from '#/components/frames/SheetScrollView';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';
import type {CoinItem} from '#/types/coins';

/**
 * The list's coin with three flags added, which the caller must fill in, since the sheet doesn't
 * look them up.
 */
export type SheetCoin = CoinItem & {
  /** In the main portfolio. */
  isInFolio: boolean;
  isPinned: boolean;
  /** Has a price alert. */
  isInNotifs: boolean;
};

/**
 * Gets the whole coin with its flags, so a handler can tell what the pressed row offered.
 */
type Action = (coin: SheetCoin) => void;
type Props = {
  coinData: SheetCoin;
  currencyName: string;
  currencySymbol: string;
  isETH: boolean;
  dynamicFilter: string;
  /**
   * Called for adding as well as for editing; `isInFolio` of the coin tells which was offered.
   */
  onFolioPress: Action;
  /**
   * Serves pinning and unpinning alike, so it has to act as a switch.
   */
  onPinCoin: Action;
  onNotifPress: Action;
  hideModal: () => void;
};

/** What can be done with a coin of the list. */
export function CoinActionsModal({
  coinData: coin,
  onFolioPress,
  onPinCoin,
  onNotifPress,
  hideModal,
  ...figures
}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const {isInFolio, isPinned, isInNotifs} = coin;
  // There are always three rows in the same order. The texts also serve as React keys, so no two
  // rows may share one. For a coin with an alert only the bell changes, not the text.
  const rows: {icon: IconName; text: TextKey; action: Action}[] = [
    isInFolio
      ? {icon: 'folio_edit', text: 'portfolio.purchase.editTransaction', action: onFolioPress}
      : {icon: 'folio_add', text: 'portfolio.addCoin', action: onFolioPress},
    isPinned
      ? {icon: 'pin_big', text: 'coinActions.unpin', action: onPinCoin}
      : {icon: 'pin_unfilled', text: 'coinActions.pin', action: onPinCoin},
    {
      icon: isInNotifs ? 'bell_single_filled' : 'bell_single',
      text: 'addAlert.title.add',
      action: onNotifPress,
    },
  ];
  // `figures` holds the props not named above, such as the currency and the filter, and goes to
  // the card as it is.
  return (
    <BottomSheet hideModal={hideModal}>
      <SheetCard>
        <CoinCard short noShadow item={coin} {...figures} style={getStyle(styles.coin)} />
        <SheetScrollView style={getStyle(styles.list)}>
          {rows.map(({icon, text, action}) => (
            <DebouncedTouchable
              key={text}
              onPress={() => {
                // The sheet is told to close before the action runs, so what the action opens
                // doesn't come ahead of the closing.
                hideModal();
                action(coin);
              }}
              style={getStyle(styles.row)}
            >
              <View style={getStyle(styles.icon)}>
                <Icon name={icon} size={20} color={getColor('dark_white')} />
              </View>
              <QVText style={getStyle(styles.label)}>{lang(text)}</QVText>
            </DebouncedTouchable>
          ))}
        </SheetScrollView>
      </SheetCard>
    </BottomSheet>
  );
}

/**
 * The list may shrink but doesn't grow: it takes the height of its rows and gives way when space
 * is short.
 */
const styles = styleTable({
  coin: {backgroundColor: 'defaultBackground', marginBottom: 8},
  list: {flexGrow: 0, flexShrink: 1},
  row: {minHeight: 46, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center', gap: 12},
  icon: {width: 24, alignItems: 'center'},
  label: {
    flexShrink: 1,
    paddingVertical: 4,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(500),
    color: 'dark_white',
  },
});
