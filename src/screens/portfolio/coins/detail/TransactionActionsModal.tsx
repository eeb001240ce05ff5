/*
 * Opens a bottom sheet for one transaction, with its card on top and the rows for editing and
 * deleting below. The card is given no handlers, so it cannot be pressed, has no menu button and
 * serves as the heading of the sheet.
 */
import {View} from 'react-native';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {SheetCard} from '#/components/frames/SheetCard';
import type {FolioTransaction} from '#/types/folio';
import {ActionRows} from '../../tab/ActionRows';
import type {ShownTransaction} from './sortPurchases';
import {TransactionCard} from './TransactionCard';

type Props = {
  transactionData: ShownTransaction;
  onEditPurchase: (uid: FolioTransaction['uid']) => void;
  onDeletePurchase: (uid: FolioTransaction['uid']) => void;
  hideModal: () => void;
};

/** What can be done with a transaction. */
export function TransactionActionsModal({
  transactionData,
  onEditPurchase,
  onDeletePurchase,
  hideModal,
}: Props) {
  // The uid is all that the callbacks receive; the page finds the current transaction by it.
  const {uid} = transactionData.item;
  return (
    <BottomSheet hideModal={hideModal}>
      <SheetCard>
        <View style={{marginBottom: 8}}>
          <TransactionCard {...transactionData} />
        </View>
        <ActionRows
          hideModal={hideModal}
          rows={[
            {
              icon: 'edit_square',
              text: 'portfolio.purchase.editTransaction',
              action: () => onEditPurchase(uid),
            },
            {
              icon: 'trash_circled',
              text: 'portfolio.purchase.deleteTransaction',
              // This does not delete yet: the transactions page first checks the quantity and then
              // asks.
              action: () => onDeletePurchase(uid),
              isDanger: true,
            },
          ]}
        />
      </SheetCard>
    </BottomSheet>
  );
}
