/*
 * Draws a transaction as a card with its name and total above, and quantity, price and profit
 * below. The same component serves the list and the head of the actions sheet, and the two
 * optional callbacks make the difference: they decide what can be pressed, the space kept for the
 * menu button and the role of the name. Amounts carry the sign of the transaction's own currency,
 * not that of the display currency.
 */
import {memo} from 'react';
import {View} from 'react-native';
import {PriceDynamic} from '#/components/coins/PriceDynamic';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {FolioTransaction} from '#/types/folio';
import {utils} from '#/utils';
import {transactionName} from '../../transactions/transactionName';
import type {ShownTransaction} from './sortPurchases';

type Props = ShownTransaction & {
  /**
   * Called when the body of the card is pressed; without it the body is disabled.
   */
  onEditPurchase?: (uid: FolioTransaction['uid']) => void;
  /** Opens its actions; without it the card only shows. */
  onSheetPress?: (uid: FolioTransaction['uid']) => void;
};

/**
 * Gives quantity, price and profit the same number format; the total goes through amountText
 * instead.
 */
const text = (n: number) => String(utils.formatNumber({n}));

/** One buy or sale, in its own currency. */
export const TransactionCard = memo(function TransactionCard({
  item,
  profit,
  number,
  onEditPurchase,
  onSheetPress,
}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const {uid, sale, price, quantity, currency, createDate} = item;
  // Can be empty, which is why the labels for screen readers below fall back to spokenKind.
  const name = transactionName(item.name, number, lang);
  const kind = lang(sale ? 'portfolio.sale' : 'portfolio.purchase.name');
  // One without a name is told apart by its date.
  const spokenKind = name ? kind : `${kind}, ${utils.longDate(createDate / 1000)}`;
  // Selected by the transaction's currency, so cards in one list can show different signs.
  const sign = useAppSelector(state => selectors.currencySign(state, currency));
  // Serves quantity and price. The profit column is written out below because it holds a
  // PriceDynamic and is aligned to the end.
  const column = (label: string, value: string) => (
    <View style={getStyle(styles.column)}>
      <QVText numberOfLines={1} style={getStyle(styles.label)}>
        {label}
      </QVText>
      <QVText numberOfLines={1} style={getStyle(styles.value)}>
        {value}
      </QVText>
    </View>
  );
  // The menu button is a sibling laid over the card, not a child of its touchable, so pressing it
  // does not also start editing. It is 35 wide, and the body gets an end padding of 35 in place of
  // 8 to keep figures out from under it. In the total, `|| 0` turns a NaN product into 0. The
  // profit formatter drops the sign, so -12.5 is formatted as 12.5, while PriceDynamic still
  // receives the signed value.
  return (
    <ShadowContainer softShadow style={getStyle(styles.card)}>
      <DebouncedTouchable
        activeOpacity={1}
        disabled={!onEditPurchase}
        onPress={() => onEditPurchase?.(uid)}
        style={[getStyle(styles.inside), onSheetPress && {paddingEnd: 35}]}
      >
        <View style={getStyle(styles.row)}>
          <View
            role="img"
            aria-label={spokenKind}
            style={[getStyle(styles.badge), {backgroundColor: getColor(sale ? 'qvRed' : 'qvGreen')}]}
          >
            <Icon name={sale ? 'folio_sell' : 'folio_add'} size={sale ? 16 : 14} color="#FFFFFF" />
          </View>
          <QVText
            plain
            // Without actions it heads their sheet.
            {...(!onSheetPress && {role: 'heading', 'aria-label': name || spokenKind})}
            numberOfLines={1}
            style={getStyle(styles.name)}
          >
            {name}
          </QVText>
          <QVText numberOfLines={1} style={getStyle(styles.total)}>
            {utils.money(sign, utils.amountText(price * quantity || 0, {trillions: true}))}
          </QVText>
        </View>
        <View style={getStyle(styles.figures)}>
          {column(lang('portfolio.addCoin.purchase.quantity'), text(quantity))}
          {column(
            lang(sale ? 'portfolio.sale.price' : 'portfolio.purchase.price'),
            utils.money(sign, text(price)),
          )}
          <View style={[getStyle(styles.column), {alignItems: 'flex-end'}]}>
            <QVText numberOfLines={1} style={getStyle(styles.label)}>
              {lang('portfolio.purchase.profit')}
            </QVText>
            <PriceDynamic
              value={profit}
              withBackground={false}
              prefix={utils.money(sign, '')}
              postfix=""
              valueFormatter={value => text(Math.abs(value))}
              style={{padding: 0}}
            />
          </View>
        </View>
      </DebouncedTouchable>
      {onSheetPress ? (
        <DebouncedTouchable
          debounce={0}
          aria-label={`${name || spokenKind}: ${say('actions')}`}
          onPress={() => onSheetPress(uid)}
          style={getStyle(styles.sheet)}
        >
          <Icon name="tripple_dots" size={16} color={getColor('medium_white')} />
        </DebouncedTouchable>
      ) : null}
    </ShadowContainer>
  );
});

/**
 * Shared by the name and the total so that both sit on the same line height. `as const` keeps
 * 'dark_white' a literal type; otherwise it would widen to string when spread into the table.
 */
const main = {fontSize: 14, lineHeight: 24, fontFamily: font(600), color: 'dark_white'} as const;

/**
 * In the top row the name gives way first: it shrinks, and its automatic end margin pushes the
 * total to the far side, while the total keeps its width up to 60%. Below, three columns of at
 * least 30% plus two gaps of 8 fit when the row is 160 or wider: at 300 they need 90 * 3 + 16 =
 * 286. A longer figure widens its column and can push the last one onto a new line.
 */
const styles = styleTable({
  card: {marginHorizontal: 16, marginBottom: 7, borderRadius: 8, backgroundColor: 'default_dark_grey'},
  inside: {minHeight: 74, padding: 8, gap: 6},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8},
  // Three equal columns, unless a figure needs a line of its own.
  figures: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  badge: {width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center'},
  name: {...main, flexShrink: 1, marginEnd: 'auto'},
  total: {...main, flexShrink: 0, maxWidth: '60%'},
  column: {flexGrow: 1, minWidth: '30%', alignItems: 'flex-start', justifyContent: 'space-between'},
  label: {fontSize: 10, lineHeight: 14, fontFamily: font(400), color: 'medium_light'},
  value: {fontSize: 12, lineHeight: 18, fontFamily: font(500), color: 'dark_white'},
  sheet: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 0,
    width: 35,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
