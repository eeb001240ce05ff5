/*
 * Shows a bottom sheet with a coin's summary and the actions for it beneath. It holds no state:
 * what a row does comes in as a callback, and ActionRows receives the finished rows together with
 * hideModal.
 */
import {View} from 'react-native';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {SheetCard} from '#/components/frames/SheetCard';
import {FolioCoinSummary} from '#/components/portfolio/FolioCoinSummary';
import type {FolioCoinFigures} from '#/model/profit';
import {ActionRows, type ActionRow} from './ActionRows';

type Props = {
  coinData: FolioCoinFigures;
  currencySymbol: string;
  isETH: boolean;
  /** There is another portfolio. */
  canTransfer: boolean;
  /**
   * One callback serves two rows: the purchase row passes false, the sell row true.
   */
  onAddCoinTransaction: (sale: boolean) => void;
  onCoinEdit: () => void;
  onCoinTransfer: () => void;
  onCoinDelete: () => void;
  hideModal: () => void;
};

/** What can be done with a coin of a portfolio. */
export function FolioCoinActionsModal({
  coinData,
  currencySymbol,
  isETH,
  canTransfer,
  onAddCoinTransaction,
  onCoinEdit,
  onCoinTransfer,
  onCoinDelete,
  hideModal,
}: Props) {
  // Transfer stays in the list when canTransfer is false and is merely marked as disabled, so the
  // other rows keep their places. The callbacks without arguments are passed on as they are; the
  // two that record a transaction need a wrapper to say which kind it is.
  const rows: ActionRow[] = [
    {
      icon: 'folio_add',
      size: 19,
      text: 'portfolio.purchase.addPurchase',
      action: () => onAddCoinTransaction(false),
    },
    {icon: 'edit_square', size: 17, text: 'portfolio.purchase.editTransaction', action: onCoinEdit},
    {icon: 'folio_sell', size: 19, text: 'folioCoinActions.sell', action: () => onAddCoinTransaction(true)},
    {
      icon: 'folio_edit',
      size: 19,
      text: 'folioCoinActions.transfer',
      action: onCoinTransfer,
      isDisabled: !canTransfer,
    },
    {icon: 'trash_circled', size: 17, text: 'folioCoinActions.delete', action: onCoinDelete, isDanger: true},
  ];
  return (
    <BottomSheet hideModal={hideModal}>
      <SheetCard>
        <View style={{marginHorizontal: 16, marginBottom: 8}}>
          <FolioCoinSummary item={coinData} currencySymbol={currencySymbol} isETH={isETH} />
        </View>
        <ActionRows rows={rows} hideModal={hideModal} />
      </SheetCard>
    </BottomSheet>
  );
}
