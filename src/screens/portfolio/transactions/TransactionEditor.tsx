/*
 * Edits one or more drafts of a coin's transactions and saves them into a portfolio. Typed values
 * stay in the held drafts; each drawing derives priced drafts from them with the current coin and
 * rates, and those are shown, checked and saved. The target portfolio is worked out anew each time
 * from the user's pick, the stored transaction and the opening id, in that order. Submitting
 * checks that the quantities are covered, then saves, and closes from the save's callback.
 */
import {useState, type RefObject} from 'react';
import {ScrollView, View} from 'react-native';
import {Header} from '#/components/header/Header';
import {DropDown} from '#/components/input/DropDown';
import {FadeLine} from '#/components/layout/FadeLine';
import {FloatingButtons} from '#/components/layout/FloatingButtons';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {useFolioCoin} from '#/components/portfolio/useFolioCoin';
import {AlertText} from '#/components/text/AlertText';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {Button} from '#/components/touch/Button';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {ratesOf, signOf} from '#/model/currencies';
import {isCovered, purchasesIn} from '#/model/purchases';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk, useNeeded} from '#/store/hooks/useNeeded';
import {selectors} from '#/store/selectors';
import {folioCoinsInfoRequestAction} from '#/store/slices/portfolio';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {FolioId} from '#/types/folio';
import type {RouteParams, ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {keepCoin} from '../changes/saveTransactions';
import {storedAs, type LostTries} from '../changes/transactionRequests';
import {CoinPurchaseCard} from './CoinPurchaseCard';
import {isFilledIn, marketPrice, newDraft, priced, toTransactions, type Draft} from './draft';
import {TransactionFields} from './TransactionFields';
import {reportNameEdit, reportSave} from './transactionReports';
import {useFieldsInView} from './useFieldsInView';
import {useSaving} from './useSaving';

type Props = {
  params: RouteParams['FolioTransactionScreen'];
  navigation: ScreenProps<'FolioTransactionScreen'>['navigation'];
  /** The portfolio that the editor was opened for, and the one that was picked since. */
  openedFor: FolioId | undefined;
  /**
   * Undefined until the user picks; the pick goes up through onPickFolio and comes back here.
   */
  pickedFolio: FolioId | undefined;
  onPickFolio: (id: FolioId) => void;
  /**
   * Owned by the screen, so the tries survive when another coin replaces this editor.
   */
  lost: RefObject<LostTries>;
};

/** The transactions of one coin, from the first typed digit to their place in a portfolio. */
export function TransactionEditor({params, navigation, openedFor, pickedFolio, onPickFolio, lost}: Props) {
  // Two params tell of editing: editable supplies the first draft and the link to the stored
  // transaction, while isEdit sets the title, the reports and whether buy and sale can be
  // switched.
  const {item, sale = false, editable, isEdit = false, addMoreDisabled: isSingle = false} = params;
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const coin = useFolioCoin(item);
  const folios = useAppSelector(({app}) => app.folio_all);
  // Stays undefined for a new transaction, and then the draft's own uid is used when saving.
  const stored = editable && storedAs(editable, {coinId: item.id, folioId: openedFor}, folios);
  // Another phone may move it meanwhile.
  const folioId = pickedFolio ?? stored?.folioId ?? openedFor;
  // An undefined id is held back from findFolio, which the screen calls without an id to get its
  // starting portfolio. The result is undefined, too, when the portfolio has been deleted.
  const folio = useAppSelector(state =>
    folioId === undefined ? undefined : selectors.findFolio(state, folioId),
  );
  const currencies = useAppSelector(selectors.currencies);
  const rates = ratesOf(currencies);
  // Its price is stored unless another one is typed.
  useNeeded(folioCoinsInfoRequestAction({currency: 'USD', ids: [item.id]}), useCanAsk());
  const {isSaving, save} = useSaving(navigation, lost);
  const {scroller, showField, onScroll, onLayout} = useFieldsInView();

  // Numbers the names of new drafts after the stored ones: with 2 stored, the first draft is
  // number 3, and the next one added is 2 + 1 + 1 = 4.
  const count = purchasesIn(folios, folio?.id, item.id).length;
  const draftNumber = (number: number) =>
    newDraft({name: `${lang('portfolio.transaction')} ${number}`, sale: Boolean(sale), coin});
  // A price of null means that none was typed. Save changes here and never the priced copies, or a
  // market price would pass for a typed one and stop following the rates.
  const [held, setDrafts] = useState<Draft[]>(() => [editable ?? draftNumber(count + 1)]);
  // Keeps the order and length of held, since the list below looks up held[index] for the same
  // draft.
  const drafts = held.map(draft => priced(draft, coin, rates));
  // True as well when there is no portfolio; it takes away the switch to a sale, as there is
  // nothing to sell yet.
  const isNew = !folio?.folio_coins[item.id];

  // Works on the latest list and finds the draft by uid, so that changes in quick succession don't
  // overwrite each other.
  const change = (changed: Draft['uid'], values: Partial<Draft>) =>
    setDrafts(all => all.map(draft => (draft.uid === changed ? {...draft, ...values} : draft)));
  const close = () =>
    params.fromCoins
      ? navigation.navigate('MainTabs', {screen: 'Portfolio'}, {pop: true})
      : navigation.goBack();

  const submit = () => {
    // Checked here besides the disabled button, so that a tap that still gets through can't save
    // twice or without a portfolio.
    if (!folio || isSaving) return;
    // What another phone has deleted is stored anew.
    const transactions = toTransactions(drafts).map(each => ({...each, uid: stored?.uid ?? each.uid}));
    const what = {coinId: item.id, folioId: folio.id, transactions};
    // New ones that lost tries have left in the account must not count twice.
    const isRetry = !stored && lost.current.saves.length > 0;
    // Say 5 coins were held and a sale of 3 was stored but its answer lost: the current list may
    // show 2, and the same sale would fail against it. The list from before the try still has the
    // 5.
    const before = isRetry ? lost.current.before : store.getState().app.folio_all;
    // Stops before anything is kept or saved; the drafts stay on the screen to be corrected.
    if (!isCovered(before, what))
      return utils.informUser({type: 'warning', message: lang('folio.quantityError')});
    keepCoin(coin);
    // editedIn names where the transaction lies now, which differs from folioId when it is being
    // moved. Reporting and closing wait in the callback, so the editor stays open while the save
    // runs.
    save({...what, editedIn: stored?.folioId, isPicked: pickedFolio !== undefined}, () => {
      reportSave({coin, transactions, isEdit, isNew, isSingle});
      close();
    });
  };

  // With a portfolio shown, a choice needs at least two; with none, a single one is worth
  // offering: 1 > 1 fails, 1 > 0 holds. It is placed under the notice or handed to the fields, not
  // both.
  const folioPicker =
    folios.length > (folio ? 1 : 0) ? (
      <DropDown
        tooltip={lang('folio.addTransaction.trevano')}
        placeholder={folio?.name}
        items={folios.map(({id, name}) => ({label: name, value: id}))}
        onChangeItem={({data}) => onPickFolio(data.value)}
        containerStyle={getStyle(styles.folio)}
        textContainerStyle={getStyle(styles.folioName)}
      />
    ) : null;
  // Several drafts may have different currencies, so their common card shows BTC. drafts[0] exists
  // at all times: the list starts with one, and removal is offered from two on.
  const shownCurrency = isSingle ? drafts[0].currency : 'BTC';
  const editTitle = `${lang('common.doEdit')} «${drafts[0].name}»`;
  return (
    <ScreenWrapper
      style={getStyle(styles.screen)}
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
    >
      <Header text={isEdit ? editTitle : lang('folio.transaction.new')} onBack={navigation.goBack} />
      <CoinPurchaseCard
        coin={coin}
        currencySymbol={signOf(currencies, shownCurrency)}
        pricePerUnitBase={marketPrice(coin, shownCurrency, rates)}
        onPressEdit={isSingle ? undefined : () => navigation.navigate('AddCoinScreen')}
      />
      <FadeLine />
      <ScrollView
        ref={scroller}
        onScroll={onScroll}
        onLayout={onLayout}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
      >
        <View style={getStyle(styles.list)}>
          {folio ? null : (
            <>
              <AlertText style={getStyle(styles.gone)}>
                {folios.length ? say('folioGone') : lang('folio.hasNoFolios')}
              </AlertText>
              {folioPicker}
            </>
          )}
          {drafts.map((draft, index) => (
            <TransactionFields
              key={draft.uid}
              draft={draft}
              index={index}
              coinSymbol={coin.symbol}
              currencies={currencies}
              folioName={folio?.name ?? ''}
              folioPicker={folio ? folioPicker : null}
              canSwitchSale={!isEdit && !isNew}
              isPriceTyped={held[index].price !== null}
              onChange={change}
              onShowField={showField}
              onEditName={() => reportNameEdit(isEdit)}
              onRemove={
                isSingle || drafts.length < 2
                  ? undefined
                  : removed => setDrafts(all => all.filter(each => each.uid !== removed))
              }
            />
          ))}
          {isSingle ? null : (
            <DebouncedTouchable
              onPress={() => setDrafts(all => [draftNumber(count + all.length + 1), ...all])}
              style={getStyle(styles.add)}
            >
              <Icon name="plus" size={15} color={getColor('qvYellow')} />
              <QVText style={getStyle(styles.addText)}>{lang('folio.addNewTransaction')}</QVText>
            </DebouncedTouchable>
          )}
        </View>
      </ScrollView>
      <FloatingButtons>
        <Button
          shared
          text={lang('common.save')}
          disabled={!folio || !isFilledIn(drafts) || isSaving}
          onPress={submit}
        />
      </FloatingButtons>
      {isSaving ? <LoaderOver blocksTaps /> : null}
    </ScreenWrapper>
  );
}

/**
 * The large bottom padding of the list lets its last row scroll clear of the floating save button.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  list: {padding: 16, paddingTop: 8, paddingBottom: 88, gap: 16},
  folio: {minHeight: 56, borderRadius: 16, borderWidth: 1, borderColor: 'separator'},
  folioName: {marginTop: 16},
  gone: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'qvRed'},
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
  },
  addText: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_white'},
});
