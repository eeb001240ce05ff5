/*
 * Shows one transaction as a card of editable fields. The values come in with the draft, and an
 * edit goes out at once through `onChange` as a partial change under the draft's uid, so nothing
 * that is typed is held here. The only state of its own is whether the name field and the calendar
 * are open. Name and date stand as rows of text with a link until somebody wants to change them,
 * and `ChangeRow` draws both.
 */
import {useState, type ReactNode} from 'react';
import {View} from 'react-native';
import {DropDown} from '#/components/input/DropDown';
import {dayText} from '#/components/input/calendar/days';
import {QvCalendar} from '#/components/input/QvCalendar';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {textWidth} from '#/components/portfolio/textWidth';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {Button} from '#/components/touch/Button';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {signOf} from '#/model/currencies';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CurrencyItem} from '#/types/coins';
import {utils} from '#/utils';
import {totalOf, type Draft} from './draft';
import {EditedField} from './EditedField';
import {transactionName} from './transactionName';

type Props = {
  /**
   * Quantity and price may be text as it was typed, such as '3.' or '', so they aren't ready for
   * arithmetic; `totalOf` reads the numbers out of them.
   */
  draft: Draft;
  /**
   * Counts from 0. The card with 0 puts the focus into its quantity field.
   */
  index: number;
  /**
   * Left out of the currencies on offer, so that a coin can't be priced in itself; when undefined,
   * the whole list is offered.
   */
  coinSymbol?: string;
  currencies: CurrencyItem[];
  /** The name of the portfolio that it goes to. */
  folioName: string;
  /** Picks another portfolio; null when there is none to pick. */
  folioPicker: ReactNode;
  /**
   * Without it there is no switch, and `draft.sale` stays as it came.
   */
  canSwitchSale: boolean;
  /** Otherwise the price is today's. */
  isPriceTyped: boolean;
  /**
   * Gets just the fields that changed, so the owner has to merge them into the draft with this uid
   * rather than replace it.
   */
  onChange: (uid: Draft['uid'], changes: Partial<Draft>) => void;
  /**
   * Called when the link opens the name field, not for each letter that is typed.
   */
  onEditName: () => void;
  /** A field has taken the focus. */
  onShowField: (field: View | null) => void;
  /** Without it the transaction has to stay. */
  onRemove?: (uid: Draft['uid']) => void;
};

/** Room for this price is kept in any case, so that the fields stay in their places while prices change. */
const USUAL_PRICE = '9.99999999';
/** Of a field, beside its text. */
const FIELD_PADDING = 40;

/** The fields of one transaction. */
export function TransactionFields({
  draft,
  index,
  coinSymbol,
  currencies,
  folioName,
  folioPicker,
  canSwitchSale,
  isPriceTyped,
  onChange,
  onEditName,
  onShowField,
  onRemove,
}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  // Nothing here sets it back to false: once open, the name field and the portfolio picker stay
  // until the card is unmounted.
  const [isNameOpen, setNameOpen] = useState(false);
  const [isDateOpen, setDateOpen] = useState(false);
  // `createDate` is in milliseconds, while `longDate` and the calendar's `onPickDate` work in
  // seconds, hence the division and the multiplication by 1000 below.
  const {uid, sale, quantity, price, currency, createDate} = draft;
  const change = (changes: Partial<Draft>) => onChange(uid, changes);
  // An old transaction without a name of its own is called by its place counted from 1: index 2
  // gives number 3. The name field starts with this text too, but the draft keeps its mark until
  // somebody types.
  const name = transactionName(draft.name, index + 1, lang);
  // Text that holds no number yet counts as 0, so the total can be shown at any moment of typing:
  // '3.' coins at '' come to 0, not NaN.
  const total = utils.formatNumber({n: totalOf(draft)});
  const sign = signOf(currencies, currency);
  // The price is measured with the font size of the total's sum, so a change to that style also
  // changes the width of the price field.
  const {fontSize = 0} = getStyle(styles.sum);
  // The wider of the usual price and the present one decides. A price like 12 leaves the width at
  // that of 9.99999999, and only a longer text widens the field. A typed price is measured as it
  // was typed, a suggested one as it is formatted. The result is the field's `flexBasis`, by which
  // the row decides whether the currency still fits beside it.
  const priceWidth =
    FIELD_PADDING +
    Math.max(
      ...[USUAL_PRICE, String(isPriceTyped ? price : utils.formatNumber({n: price}))].map(text =>
        textWidth(`${sign} ${text}`, fontSize),
      ),
    );

  // One half of the switch. Both halves compare with the same `draft.sale`, so they can't both be
  // chosen.
  const side = (isSale: boolean, text: string) => (
    <Button
      animate={false}
      text={text}
      isChosen={sale === isSale}
      noBackground={sale !== isSale}
      onPress={() => change({sale: isSale})}
      style={getStyle(styles.side)}
    />
  );
  // Picking a currency sends `price: null` along with it, since an amount typed for the old
  // currency would be wrong in the new one. Null hands the price back to the market. An emptied
  // price field sends '' instead, which `priced` leaves alone.
  return (
    <ShadowContainer softShadow style={getStyle(styles.card)}>
      {canSwitchSale ? (
        <View role="radiogroup" style={getStyle(styles.switch)}>
          {side(false, lang('portfolio.purchase.name'))}
          {side(true, lang('portfolio.sale'))}
        </View>
      ) : null}
      {isNameOpen ? (
        <>
          {folioPicker}
          <EditedField
            onShow={onShowField}
            keyboardType="default"
            tooltip={lang('portfolio.addCoin.nameOfPurchase')}
            value={name}
            onInput={({data}) => change({name: data})}
          />
        </>
      ) : (
        <ChangeRow
          label={`${lang('folio.addTransaction.trevano')} / ${lang('portfolio.addCoin.nameOfPurchase')}`}
          text={name ? `${folioName} / ${name}` : folioName}
          onPress={() => {
            setNameOpen(true);
            onEditName();
          }}
        />
      )}
      <EditedField
        onShow={onShowField}
        masked
        autoFocus={index === 0}
        tooltip={lang('folio.transactionEdit.quantity')}
        value={quantity}
        onInput={({data}) => change({quantity: data})}
      />
      <View style={getStyle(styles.price)}>
        <EditedField
          onShow={onShowField}
          masked
          tooltip={lang('portfolio.addCoin.purchase.priceOneCoin')}
          value={typeof price === 'number' ? utils.removeSciNot(price) : price}
          addLetter={sign}
          currency={currency}
          isSuggested={!isPriceTyped}
          onInput={({data}) => change({price: data})}
          style={[getStyle(styles.priceField), {flexBasis: priceWidth}]}
        />
        <DropDown
          tooltip={lang('addAlert.currency')}
          placeholder={currency}
          items={currencies
            .filter(each => each.name !== coinSymbol)
            .map(each => ({label: each.name, value: each.name}))}
          // In another currency it costs what it does today.
          onChangeItem={({data}) => change({currency: data.value, price: null})}
          containerStyle={getStyle(styles.currency)}
          textContainerStyle={getStyle(styles.chosen)}
        />
      </View>
      <ChangeRow
        label={lang('folio.purchaseDate')}
        text={utils.longDate(createDate / 1000)}
        onPress={() => setDateOpen(true)}
      />
      <View style={getStyle(styles.total)}>
        <View style={getStyle(styles.totalText)}>
          <QVText style={[getStyle(styles.label), {alignSelf: 'center'}]}>
            {lang('portfolio.addCoin.purchase.totalValue')}
          </QVText>
          <QVText style={getStyle(styles.sum)}>
            {total} {currency}
          </QVText>
        </View>
        {onRemove ? (
          <DebouncedTouchable aria-label={say('delete')} hitSlop={12} onPress={() => onRemove(uid)}>
            <Icon name="trash_circled" size={20} color={getColor('qvRed')} />
          </DebouncedTouchable>
        ) : null}
      </View>
      {isDateOpen ? (
        <QvCalendar
          withTime
          markedDate={dayText(new Date(createDate))}
          onPickDate={seconds => change({createDate: seconds * 1000})}
          hideCalendar={() => setDateOpen(false)}
        />
      ) : null}
    </ShadowContainer>
  );
}

/**
 * The label is also spoken after the link's words, because the links of both rows read the same.
 */
type RowProps = {label: string; text: string; onPress: () => void};

/** The link is 20 high; a finger needs 44. */
const REACH = 12;

/** A value that is changed elsewhere. */
function ChangeRow({label, text, onPress}: RowProps) {
  const {getStyle, lang} = useApp();
  // `hitSlop` and `Reach` take the same constant: 12 above and 12 below a line of 20 make 44.
  // Whoever changes the link's `lineHeight` has to adapt `REACH`.
  return (
    <View style={getStyle(styles.row)}>
      <View style={{flex: 1}}>
        <QVText style={getStyle(styles.label)}>{label}</QVText>
        <QVText plain style={getStyle(styles.value)}>
          {text}
        </QVText>
      </View>
      <DebouncedTouchable
        debounce={0}
        hitSlop={REACH}
        aria-label={`${lang('folio.purchaseDateEdit')}: ${label}`}
        onPress={onPress}
      >
        <Reach by={REACH} />
        <QVText style={getStyle(styles.link)}>{lang('folio.purchaseDateEdit')}</QVText>
      </DebouncedTouchable>
    </View>
  );
}

/**
 * In the price row the growth of 1000 against 1 gives nearly all spare width to the price: of 100
 * spare points the currency gets about 0.1 and stays near its 112. Once the two have wrapped, each
 * is alone on its line and grows to fill it, which a growth of 0 for the currency would prevent.
 */
const styles = styleTable({
  card: {padding: 16, gap: 12, borderRadius: 16, backgroundColor: 'default_dark_grey'},
  switch: {flexDirection: 'row', borderRadius: 8, backgroundColor: 'pale_grey_darker'},
  side: {flex: 1, width: 'auto'},
  // Where both don't fit side by side, each takes a line.
  price: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 12},
  priceField: {flexGrow: 1000, flexShrink: 1},
  currency: {
    flexGrow: 1,
    width: 112,
    minHeight: 56,
    borderWidth: 1,
    borderColor: 'separator',
    borderRadius: 16,
  },
  chosen: {marginTop: 16},
  row: {flexDirection: 'row', alignItems: 'center', gap: 16, paddingStart: 17, paddingEnd: 4},
  label: {
    alignSelf: 'flex-start',
    fontSize: 12,
    lineHeight: 16,
    fontFamily: font(400),
    color: 'medium_light',
  },
  value: {
    alignSelf: 'flex-start',
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(500),
    color: 'dark_white',
  },
  link: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'link'},
  total: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingStart: 17, paddingEnd: 4},
  totalText: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 8},
  sum: {flexShrink: 1, fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white'},
});
