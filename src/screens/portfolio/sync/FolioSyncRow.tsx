/*
 * Draws one portfolio of the sync dialog as a card with a checkbox, its last change, its totals
 * and a part that folds out to show each coin. The figures are computed from the store by coinsOf
 * and put into words by getFolioSyncStats. The tick belongs to the parent, which hears of a tap
 * through onCheck; only the folding is kept here.
 */
import {useState} from 'react';
import {Pressable, View} from 'react-native';
import {Checkbox} from '#/components/controls/Checkbox';
import {coinsOf} from '#/components/portfolio/useFolio';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CoinsById} from '#/types/coins';
import type {Folio, FolioId} from '#/types/folio';
import {getFolioSyncStats} from './syncChoice';

type Props = {
  /**
   * Decides the icon alone: a phone for the device, a cloud for the account.
   */
  type: 'device' | 'account';
  item: Folio;
  checked: boolean;
  /**
   * Gets the id and not the new state; the parent works out what a tap means for its list.
   */
  onCheck: (id: FolioId) => void;
};

/** A portfolio that can be kept, with what it holds. */
export function FolioSyncRow({type, item, checked, onCheck}: Props) {
  const {getColor, getStyle, lang} = useApp();
  // Without coins the summary line can't be pressed and has no chevron, as there is nothing to
  // fold out.
  const coins = useAppSelector(state => coinsOf(state, item));
  // The currency is looked up by the portfolio's own id, so two rows of the dialog may show
  // different signs.
  const sign = useAppSelector(state =>
    selectors.currencySign(state, selectors.folioSort(state, item.id).sort_modal_currency),
  );
  // Newer records bring other figures: the row is closed again.
  const records = useAppSelector(({portfolio}) => portfolio.info_payload);
  // Holds the records that were current when the row was opened, or null when it is closed, in
  // place of a plain flag.
  const [openedWith, setOpenedWith] = useState<CoinsById | null>(null);
  // Compared by identity. Once the store puts another object in place of the records, this turns
  // false without an effect, and the next press stores the new object and opens the row again.
  const isOpen = openedWith === records;
  const stats = getFolioSyncStats({folio: item, coins, sign, lang});
  // Shared by the checkbox and by the name beside it. The name's pressable is kept out of
  // accessibility and of the tab order, so that assistive tools and the keyboard meet one control
  // per portfolio and not two.
  const check = () => onCheck(item.id);
  const color = getColor('medium_light');
  return (
    <View style={getStyle(styles.card)}>
      <View style={getStyle(styles.head)}>
        <Checkbox aria-label={item.name} checked={checked} onCheck={check} />
        <Pressable accessible={false} tabIndex={-1} onPress={check} style={{flex: 1}}>
          <QVText plain style={[getStyle(styles.name), leadingEdge()]}>
            {item.name}
          </QVText>
          <QVText style={getStyle(styles.minor)}>
            {`${lang('portfolio.detail.lastUpdate')}:\n${stats.updatedText}`}
          </QVText>
        </Pressable>
        <Icon name={type === 'device' ? 'cellphone' : 'cloud'} size={20} color={color} />
      </View>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        disabled={!coins.length}
        onPress={() => setOpenedWith(isOpen ? null : records)}
        style={getStyle(styles.summary)}
      >
        <QVText numberOfLines={2} style={getStyle(styles.total)}>
          {stats.totalQuantityText} / {stats.totalBalanceText}
        </QVText>
        {coins.length ? <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={12} color={color} /> : null}
      </Pressable>
      {isOpen
        ? stats.byCoinData.map(({id, symbol, coinStatText}) => (
            <View key={id} style={getStyle(styles.coin)}>
              <QVText plain numberOfLines={1} style={getStyle(styles.symbol)}>
                {symbol}
              </QVText>
              <QVText numberOfLines={1} style={getStyle(styles.minor)}>
                {coinStatText}
              </QVText>
            </View>
          ))
        : null}
    </View>
  );
}

/**
 * The texts may shrink, which keeps the icons and the chevron inside the card when a name or a
 * total is long.
 */
const styles = styleTable({
  card: {padding: 12, gap: 8, borderRadius: 8, backgroundColor: 'pale_grey_darker'},
  head: {flexDirection: 'row', gap: 12},
  name: {
    alignSelf: 'flex-start',
    fontSize: 14,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_white',
  },
  minor: {
    alignSelf: 'flex-start',
    flexShrink: 1,
    fontSize: 12,
    lineHeight: 18,
    fontFamily: font(400),
    color: 'medium_light',
  },
  summary: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
  total: {flexShrink: 1, fontSize: 12, lineHeight: 18, fontFamily: font(600), color: 'dark_white'},
  coin: {flexDirection: 'row', justifyContent: 'space-between', gap: 12},
  symbol: {fontSize: 12, lineHeight: 18, fontFamily: font(600), color: 'dark_white'},
});
