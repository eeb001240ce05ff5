/*
 * Lists the transactions of the coin, with pickers for type and order, and leads to adding,
 * editing and deleting them. The cards and the actions sheet hand back only a uid, and each
 * handler looks the transaction up again in the current purchases. Deleting takes two steps: ask
 * checks the remaining quantity and opens the question, and remove does the work after the answer.
 * Both sort choices live in the store, while the open sheet and the transaction to be deleted are
 * local state.
 */
import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {SortRow} from '#/components/coins/SortRow';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {FadeLine} from '#/components/layout/FadeLine';
import {FloatingButtons} from '#/components/layout/FloatingButtons';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {sameId} from '#/model/ids';
import {calculateQuantity} from '#/model/purchases';
import {FlashList} from '#/platform/drawing/flashList';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {folioPurchasesSortAction, folioTransactionSortAction} from '#/store/slices/app';
import {styleTable} from '#/theme/styleTable';
import type {FolioTransaction} from '#/types/folio';
import {utils} from '#/utils';
import {deleteTransaction} from '../../changes/folioChanges';
import {transactionName} from '../../transactions/transactionName';
import {useDetail} from './coinDetail';
import {pageName, reportDeletion, reportSort} from './detailReports';
import {ofType, sortPurchases, type ShownTransaction} from './sortPurchases';
import {TransactionActionsModal} from './TransactionActionsModal';
import {TransactionCard} from './TransactionCard';

type Uid = FolioTransaction['uid'];

const keyOf = ({item}: ShownTransaction) => String(item.uid);
/**
 * Index 2 gives 'Coin Transactions', the name that reports use for this page.
 */
const FROM = pageName(2);

/** The page with the buys and sales of the coin. */
export function FolioTabPurchases() {
  const {item, coin, folioId, purchases, figures, rates} = useDetail();
  const {getStyle, lang} = useApp();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const purchasesSort = useAppSelector(({app}) => app.purchases_sort);
  const transactionsSort = useAppSelector(({app}) => app.transactions_sort);
  // Holds the uid and not the transaction, so the sheet shows current figures after a change and
  // disappears once the transaction is gone.
  const [openUid, setOpenUid] = useState<Uid | null>(null);
  const [doomed, setDoomed] = useState<FolioTransaction | null>(null);
  // Sorting runs over the full list, and the type filter is applied only when the list is drawn.
  // The opened transaction is therefore found whatever type is picked.
  const sorted = sortPurchases(figures.profits, purchasesSort, rates);
  const opened = sorted.find(each => sameId(each.item.uid, openUid));

  // Shared by adding and editing. Editing adds the uid, the editable copy and isEdit; adding
  // passes none of these.
  const editor = {addMoreDisabled: true, from: FROM, folioEditId: folioId};
  const edit = (uid: Uid) => {
    const at = purchases.findIndex(each => sameId(each.uid, uid));
    if (at < 0) return;
    // The number in the name comes from the place in purchases, not in the sorted list: index 2
    // gives number 3 under any sort order. The spread makes a copy, so the stored transaction
    // keeps its own name.
    const editable = {...purchases[at], name: transactionName(purchases[at].name, at + 1, lang)};
    navigation.navigate('FolioTransactionScreen', {...editor, item: coin, uid, editable, isEdit: true});
  };
  const ask = (uid: Uid) => {
    const transaction = purchases.find(each => sameId(each.uid, uid));
    if (!transaction) return;
    // What remains must not be negative. With a buy of 5 and a sale of 4, removing the buy would
    // leave -4 and is refused with a warning, while removing the sale leaves 5 and goes on to the
    // question. Comparing by reference works because the transaction was taken from this same
    // array.
    if (calculateQuantity(purchases.filter(each => each !== transaction)) < 0)
      return utils.informUser({type: 'warning', message: lang('folio.quantityError')});
    reportDeletion(item, 'Tap', transaction);
    setDoomed(transaction);
  };
  const remove = () => {
    if (!doomed || folioId === undefined) return;
    reportDeletion(item, 'Apply', doomed);
    // Closes the question before the deletion starts. This call still reads the old doomed from
    // its closure, so the uid below is intact.
    setDoomed(null);
    void deleteTransaction({folioId, coinId: item.id, uid: doomed.uid});
  };
  // The second line appears only for the sole transaction, since deleting that one leaves the coin
  // empty and makes the coin screen go back.
  const question = [
    lang('portfolio.purchase.delete.message'),
    ...(purchases.length === 1 ? [lang('trevano.lastTransactionDelete')] : []),
  ];
  // The empty footer of the list leaves space below the last card, so that the floating button
  // need not cover it.
  return (
    <View style={{flex: 1}}>
      <View style={getStyle(styles.pickers)}>
        <SortRow
          filters={AppConstants.folioTransactionSort}
          currentSettings={transactionsSort}
          onSort={({data}) => dispatch(folioTransactionSortAction({sort_by: data.value, order: data.order}))}
          style={getStyle(styles.picker)}
        />
        <SortRow
          ascDesc
          filters={AppConstants.folioPurchaseFilters}
          currentSettings={purchasesSort}
          onSort={({data}) => {
            // Must come before reportSort, which reads the order from the store; the other way
            // round the previous choice would be reported.
            dispatch(folioPurchasesSortAction({sort_by: data.value, order: data.order}));
            reportSort();
          }}
          style={getStyle(styles.picker)}
        />
      </View>
      <FadeLine />
      <FlashList
        data={ofType(sorted, transactionsSort.sort_by)}
        keyExtractor={keyOf}
        renderItem={({item: shown}) => (
          <TransactionCard {...shown} onEditPurchase={edit} onSheetPress={setOpenUid} />
        )}
        showsVerticalScrollIndicator={false}
        maintainVisibleContentPosition={{disabled: true}}
        ListHeaderComponent={<View style={{height: 6}} />}
        ListFooterComponent={<View style={{height: 70}} />}
      />
      <FloatingButtons>
        <Button
          shared
          text={lang('portfolio.purchase.addTransaction')}
          onPress={() => navigation.navigate('FolioTransactionScreen', {...editor, item: coin})}
        />
      </FloatingButtons>
      {opened ? (
        <TransactionActionsModal
          transactionData={opened}
          onEditPurchase={edit}
          onDeletePurchase={ask}
          hideModal={() => setOpenUid(null)}
        />
      ) : null}
      <QuestionModal
        visible={doomed !== null}
        text={question.join('\n')}
        onOKpress={remove}
        hideModal={() => setDoomed(null)}
      />
    </View>
  );
}

const styles = styleTable({
  pickers: {flexDirection: 'row', gap: 16, paddingHorizontal: 16, paddingTop: 8},
  picker: {flex: 1, paddingHorizontal: 0},
});
