/*
 * Draws a dialog that shows the portfolio a coin is leaving in a disabled field and offers the
 * other portfolios in a drop-down. The choice lives in local state until OK is pressed; then the
 * dialog asks to be closed through hideModal and hands the chosen id to onTransfer. No portfolio
 * is changed here: the move itself is up to the caller.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {SimpleModal} from '#/components/frames/SimpleModal';
import {DropDown} from '#/components/input/DropDown';
import {QVInput} from '#/components/input/QVInput';
import {dialogTexts} from '#/components/portfolio/dialogTexts';
import {FolioCoinSummary} from '#/components/portfolio/FolioCoinSummary';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {sameId} from '#/model/ids';
import type {FolioCoinFigures} from '#/model/profit';
import {styleTable} from '#/theme/styleTable';
import type {Folio, FolioId} from '#/types/folio';

type Props = {
  coinData: FolioCoinFigures;
  currencySymbol: string;
  isETH: boolean;
  /** The portfolio that the coin leaves. */
  activeFolio: Folio;
  /**
   * May include activeFolio, which is filtered out before the drop-down is filled.
   */
  allFolios: Folio[];
  onTransfer: (recieverFolioId: FolioId) => void;
  hideModal: () => void;
};

/** Asks into which portfolio a coin shall move with all its transactions. */
export function CoinTransferModal({
  coinData,
  currencySymbol,
  isETH,
  activeFolio,
  allFolios,
  onTransfer,
  hideModal,
}: Props) {
  const {getColor, getStyle, lang} = useApp();
  // Null until something is picked, so no target is preselected. The whole item is kept because
  // its label feeds the placeholder and its value goes to onTransfer.
  const [receiver, setReceiver] = useState<{label: string; value: FolioId} | null>(null);
  // The filter goes by id, so a portfolio with the same name as the active one is still offered.
  // With A, B and C and B active, the list holds A and C.
  const others = allFolios
    .filter(({id}) => !sameId(id, activeFolio.id))
    .map(({id, name}) => ({label: name, value: id}));
  const submit = () => {
    // Without a choice OK does nothing here: it neither closes the dialog nor transfers.
    if (!receiver) return;
    hideModal();
    onTransfer(receiver.value);
  };
  return (
    <SimpleModal onOKpress={submit} hideModal={hideModal} onBackdropPress={hideModal}>
      <QVText role="heading" style={getStyle(dialogTexts.title)}>
        {lang('folioTransfer.transferCoin')}
      </QVText>
      <FolioCoinSummary item={coinData} currencySymbol={currencySymbol} isETH={isETH} />
      <QVInput
        disabled
        noShadow
        keyboardType="default"
        tooltip={lang('folioTransfer.currentFolio')}
        value={activeFolio.name}
        style={{marginTop: 16}}
      />
      <View style={getStyle(styles.icon)}>
        <Icon name="transfer" size={20} color={getColor('medium_light')} />
      </View>
      <DropDown
        extended
        pickerButtonDark
        items={others}
        tooltip={lang('folioTransfer.transferFolio')}
        placeholder={receiver?.label ?? ' '}
        onChangeItem={({data}) => setReceiver(data)}
        containerStyle={getStyle(styles.picker)}
        textContainerStyle={getStyle(styles.picked)}
      />
      <QVText style={getStyle(dialogTexts.warning)}>{lang('folioTransfer.warning')}</QVText>
    </SimpleModal>
  );
}

const styles = styleTable({
  icon: {marginVertical: 8, alignItems: 'center'},
  picker: {flexGrow: 0, height: 56, borderWidth: 1, borderColor: 'separator'},
  picked: {paddingTop: 16},
});
