/*
 * Chooses which dialog of the portfolio tab is drawn and connects its buttons to store changes,
 * reports and navigation. The caller owns the dialog value; opening another one or closing goes
 * through open, so a step such as from a coin's actions to its removal is a change of that value.
 * Creating needs no portfolio and is handled first, while the other types go to OpenFolio, which
 * looks up the portfolio and, where needed, the coin by the ids in the value.
 */
import {QuestionModal} from '#/components/frames/QuestionModal';
import {CoinDeleteModal} from '#/components/portfolio/CoinDeleteModal';
import {useFolio} from '#/components/portfolio/useFolio';
import {useApp} from '#/components/useApp';
import {listOf} from '#/store/core/fields';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {store} from '#/store/store';
import type {FolioId} from '#/types/folio';
import type {ScreenProps} from '#/types/navigation';
import {createFolio, editFolio, removeCoin, renameFolio, transferCoin} from '../changes/folioChanges';
import {CoinTransferModal} from './CoinTransferModal';
import {FolioCoinActionsModal} from './FolioCoinActionsModal';
import {FolioCreateModal} from './FolioCreateModal';
import {FolioGeneralModal, type GeneralAction} from './FolioGeneralModal';
import {reportDelete, reportFolioAction} from './folioReports';
import {knownTotals} from './folioTotals';

/** The open dialog. It keeps the portfolio that it was opened for, whatever is shown or changed meanwhile. */
export type FolioDialog =
  | {type: 'create'}
  | {type: 'folio' | 'rename' | 'wipe' | 'erase'; folioId: FolioId}
  | {type: 'coin' | 'transfer' | 'remove'; folioId: FolioId; coinId: number};

type Props = {
  dialog: FolioDialog;
  /**
   * Replaces the current dialog; null closes it.
   */
  open: (dialog: FolioDialog | null) => void;
  /** A new portfolio was asked for. */
  onCreating: () => void;
  navigation: ScreenProps<'Portfolio'>['navigation'];
};

/** The dialogs of the portfolio tab. */
export function FolioDialogs({dialog, open, onCreating, navigation}: Props) {
  const close = () => open(null);
  // OpenFolio is a component of its own because its hooks need a folioId, which the create dialog
  // doesn't have. The early return also narrows the type for what follows.
  if (dialog.type !== 'create') return <OpenFolio dialog={dialog} open={open} navigation={navigation} />;
  // The dialog is closed and onCreating called before createFolio starts, so the owner already
  // knows of the request when the work begins. The result isn't awaited here.
  const create = (name: string) => {
    close();
    onCreating();
    reportFolioAction('Add');
    void createFolio(name);
  };
  return <FolioCreateModal isNameEdit={false} name="" onCreate={create} hideModal={close} />;
}

type OpenProps = Pick<Props, 'open' | 'navigation'> & {dialog: Exclude<FolioDialog, {type: 'create'}>};

/** The dialogs about a portfolio that there is. */
function OpenFolio({dialog, open, navigation}: OpenProps) {
  const {lang} = useApp();
  const {folioId} = dialog;
  const {folio, sort, coins, currencySymbol, isETH} = useFolio(folioId);
  const folios = useAppSelector(({app}) => app.folio_all);
  const unlisted = useAppSelector(({portfolio}) => listOf(portfolio.unlisted_coins));
  // The portfolio can vanish from the store while the dialog value still names it. Nothing is
  // drawn then. The check stands below the hooks, which must run in the same order on each draw.
  if (!folio) return null;

  const close = () => open(null);
  // Shared by the confirmed wipe and erase and by main, which runs straight from the menu without
  // a question. The map gives each action the wording used in the reports.
  const edit = (action: 'wipe' | 'erase' | 'main') => {
    close();
    editFolio(folioId, action);
    reportFolioAction(({wipe: 'Clear list', erase: 'Remove', main: 'Make the main'} as const)[action]);
  };

  // Each case here returns, so below the switch only the types with a coinId are left, and
  // TypeScript lets it be read there.
  switch (dialog.type) {
    case 'folio': {
      // The menu's action names differ from the dialog types: clear leads to wipe and delete to
      // erase, and both ask before anything is changed. The Record type demands an entry for each
      // GeneralAction.
      const actions: Record<GeneralAction, () => void> = {
        edit: () => open({type: 'rename', folioId}),
        clear: () => open({type: 'wipe', folioId}),
        main: () => edit('main'),
        delete: () => open({type: 'erase', folioId}),
      };
      return (
        <FolioGeneralModal
          folio={folio}
          balance={knownTotals(folio, coins, sort.sort_modal_period, unlisted)?.balance.CURRENCY ?? null}
          currencySymbol={currencySymbol}
          onGeneralAction={action => actions[action]()}
          hideModal={close}
        />
      );
    }
    case 'rename': {
      const rename = (name: string) => {
        close();
        reportFolioAction('Edit name');
        renameFolio(folioId, name);
      };
      return <FolioCreateModal isNameEdit name={folio.name} onCreate={rename} hideModal={close} />;
    }
    case 'wipe':
    case 'erase': {
      // Kept in a constant of the narrowed type, which picks the question's text and is then
      // passed to edit on OK.
      const {type} = dialog;
      return <QuestionModal text={lang(`folio.${type}`)} onOKpress={() => edit(type)} hideModal={close} />;
    }
  }

  const {coinId} = dialog;
  const coinData = coins.find(({id}) => id === coinId);
  // The coin is looked up anew on each draw, so the dialog disappears once the coin has left the
  // portfolio.
  if (!coinData) return null;
  const figures = {coinData, currencySymbol, isETH, hideModal: close};
  // Route parameters shared by the transaction screen and the coin screen. The folioEditId tells
  // them which portfolio is meant.
  const from = {item: coinData, from: 'Trevano', folioEditId: folioId};
  switch (dialog.type) {
    case 'coin':
      return (
        <FolioCoinActionsModal
          {...figures}
          canTransfer={folios.length > 1}
          onAddCoinTransaction={sale =>
            navigation.navigate('FolioTransactionScreen', {...from, sale, addMoreDisabled: true})
          }
          onCoinEdit={() => navigation.navigate('FolioCoinInfoScreen', {...from, page: 2})}
          onCoinTransfer={() => open({type: 'transfer', folioId, coinId})}
          onCoinDelete={() => {
            // The tap is reported before the question is shown, the removal itself only after it
            // is confirmed, so the two can be told apart.
            reportDelete('Tap', coinData);
            open({type: 'remove', folioId, coinId});
          }}
        />
      );
    case 'transfer':
      return (
        <CoinTransferModal
          {...figures}
          activeFolio={folio}
          allFolios={folios}
          onTransfer={receiver => transferCoin(folioId, coinId, receiver)}
        />
      );
    case 'remove': {
      // The record is read from the store at the moment of confirming and before removeCoin runs;
      // an empty object takes its place if there is none.
      const remove = () => {
        close();
        reportDelete('Apply', store.getState().portfolio.info_payload[coinId] ?? {});
        removeCoin(folioId, coinId);
      };
      return <CoinDeleteModal {...figures} onDeleteCoin={remove} />;
    }
  }
}
