/*
 * Shows which coin is about to go and puts a warning under it. The dialog changes no data itself:
 * a confirming press runs the owner's callback, and the coin's figures pass unchanged to the same
 * summary lines that the portfolio's cards use.
 */
import {SimpleModal} from '#/components/frames/SimpleModal';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import type {FolioCoinFigures} from '#/model/profit';
import {dialogTexts} from './dialogTexts';
import {FolioCoinSummary} from './FolioCoinSummary';

type Props = {
  coinData: FolioCoinFigures;
  currencySymbol: string;
  /**
   * May be left out; the summary then takes it as false and shows the currency's sign.
   */
  isETH?: boolean;
  /** Its owner closes the dialog. */
  onDeleteCoin: () => void;
  hideModal: () => void;
};

/** Asks before a coin leaves its portfolio with all its transactions. */
export function CoinDeleteModal({coinData, currencySymbol, isETH, onDeleteCoin, hideModal}: Props) {
  const {getStyle, lang} = useApp();
  return (
    <SimpleModal onOKpress={onDeleteCoin} hideModal={hideModal}>
      <QVText role="heading" style={getStyle(dialogTexts.title)}>
        {lang('folioModal.delete')}
      </QVText>
      <FolioCoinSummary item={coinData} currencySymbol={currencySymbol} isETH={isETH} />
      <QVText style={getStyle(dialogTexts.warning)}>{lang('folioModal.deleteWarning')}</QVText>
    </SimpleModal>
  );
}
