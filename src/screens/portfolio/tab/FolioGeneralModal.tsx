/*
 * Shows a bottom sheet with a portfolio's name and balance and the actions that concern it as a
 * whole. A tap on a row reaches the caller as one GeneralAction value through a single callback,
 * so the sheet itself changes nothing and opens nothing.
 */
import {View} from 'react-native';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {SheetCard} from '#/components/frames/SheetCard';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {Folio} from '#/types/folio';
import {utils} from '#/utils';
import {ActionRows, type ActionRow} from './ActionRows';

/**
 * Each name is also the end of a text key, folioGeneralAction.edit for example, so renaming one
 * means renaming its text too.
 */
export type GeneralAction = 'edit' | 'clear' | 'main' | 'delete';

type Props = {
  folio: Folio;
  /** Null while it isn't known. */
  balance: number | null;
  currencySymbol: string;
  onGeneralAction: (action: GeneralAction) => void;
  hideModal: () => void;
};

/** What can be done with a portfolio. */
export function FolioGeneralModal({folio, balance, currencySymbol, onGeneralAction, hideModal}: Props) {
  const {getStyle} = useApp();
  // Builds the part that the rows have in common; the flags for disabled and danger are spread in
  // afterwards.
  const row = (action: GeneralAction, icon: ActionRow['icon']): ActionRow => ({
    icon,
    text: `folioGeneralAction.${action}`,
    action: () => onGeneralAction(action),
  });
  // The main portfolio can't be made main again, so that row is disabled for it.
  const rows = [
    row('edit', 'edit_square'),
    row('clear', 'sweep'),
    {...row('main', 'crown_small'), isDisabled: folio.main},
    {...row('delete', 'trash_circled'), isDanger: true},
  ];
  // Only null turns into the ellipsis. A balance of 0 is a known figure and is formatted like the
  // others.
  return (
    <BottomSheet hideModal={hideModal}>
      <SheetCard>
        <View style={getStyle(styles.card)}>
          <QVText plain role="heading" numberOfLines={3} style={[getStyle(styles.name), leadingEdge()]}>
            {folio.name}
          </QVText>
          <QVText style={[getStyle(styles.balance), leadingEdge()]}>
            {utils.money(
              currencySymbol,
              balance === null ? '…' : utils.balanceWithCents(balance, currencySymbol),
            )}
          </QVText>
        </View>
        <ActionRows rows={rows} hideModal={hideModal} />
      </SheetCard>
    </BottomSheet>
  );
}

/**
 * Base of both lines in the card. The balance overrides weight and colour and keeps the size, so
 * the order of the spread matters.
 */
const text = {fontSize: 14, lineHeight: 20, fontFamily: font(600), color: 'dark_white'} as const;

const styles = styleTable({
  card: {
    gap: 4,
    padding: 16,
    marginBottom: 8,
    marginHorizontal: 16,
    borderRadius: 8,
    backgroundColor: 'pale_grey_darker',
  },
  name: text,
  balance: {...text, fontFamily: font(500), color: 'medium_light'},
});
