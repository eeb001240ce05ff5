/*
 * Draws a portfolio's coins as draggable cards, followed by a button for adding a coin. The order
 * of the cards comes from the caller: a drop only reports the new ids through onRearrange, and the
 * cards follow when data arrives in that order. The one piece of local state is the key of the
 * lifted card, which marks that card as active and tells the page through onDrag that a drag is
 * on.
 */
import {useState, type Ref} from 'react';
import {useWindowDimensions, View, type ScrollView} from 'react-native';
import type {AnimatedRef} from 'react-native-reanimated';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {FolioCoinCard, useFolioCardHeight} from '#/components/portfolio/FolioCoinCard';
import {DraggableList} from '#/components/rows/DraggableList';
import {lift} from '#/components/rows/lift';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import type {FolioCoinFigures} from '#/model/profit';
import {listOf} from '#/store/core/fields';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {FitText} from './FitText';
import {MissingCoins} from './MissingCoins';

type Props = {
  /** In the order of the screen. */
  data: FolioCoinFigures[];
  /** Those whose records haven't come yet. */
  missingIds: number[];
  currencySymbol: string;
  isETH: boolean;
  period: string;
  onPress: (coin: FolioCoinFigures) => void;
  /** Opens a coin's actions. */
  onEdit: (coin: FolioCoinFigures) => void;
  onAddCoin: () => void;
  /** A card was lifted, or let go. */
  onDrag: (isDragging: boolean) => void;
  /** Receives all coins in their new order after every drop. */
  onRearrange: (ids: number[]) => void;
  /** The page: it scrolls along when a card comes near to its edge. */
  scrollView: AnimatedRef<ScrollView>;
  /** Receives the first coin's card. */
  firstCard?: Ref<View>;
};

/** Between two cards. */
export const CARD_GAP = 4;

/** The margins of the button, and its icon. */
const BUTTON_SIDES = 90;

/**
 * DraggableList works with string keys, so the numeric id is converted. The isActive test in
 * drawCard must convert it in the same way, or the lifted card would not be recognised.
 */
const keyOf = ({id}: FolioCoinFigures) => String(id);

/** The coins of a portfolio. A held card can be dragged to another place. */
export function FolioCoinsList({
  data,
  missingIds,
  currencySymbol,
  isETH,
  period,
  onPress,
  onEdit,
  onAddCoin,
  onDrag,
  onRearrange,
  scrollView,
  firstCard,
}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const alerts = useAppSelector(state => listOf(state.alerts.coins_list_payload));
  // The key of the lifted card, null while none is held.
  const [dragged, setDragged] = useState<string | null>(null);
  const cardHeight = useFolioCardHeight();
  const {width} = useWindowDimensions();
  // A set of coin ids, so that each card can look up its alerts without searching the list again.
  // Two alerts for one coin leave one entry.
  const alerted = new Set(alerts.map(({coin}) => coin.id));
  // Called with a key when a card is lifted and with null when it is let go. The parent needs only
  // the fact of a drag, so the key is reduced to true or false for it.
  const drag = (key: string | null) => {
    setDragged(key);
    onDrag(key !== null);
  };
  // Used only when there are no cards. Coins whose records are still to come must not be announced
  // as an empty portfolio, so the text appears only if nothing is missing either.
  const empty = missingIds.length ? (
    <MissingCoins ids={missingIds} />
  ) : (
    <QVText style={getStyle(styles.empty)}>{lang('folio.noCoins')}</QVText>
  );
  // Three cards and two missing ids give the cards with a partial MissingCoins below them; no
  // cards and two missing ids give MissingCoins alone. Only the card at index 0 receives
  // firstCard. The button's label gets the window width less its sides: 360 leaves 270.
  return (
    <View style={getStyle(styles.list)}>
      {data.length ? (
        <DraggableList
          data={data}
          keyOf={keyOf}
          drawCard={(item, index) => (
            <FolioCoinCard
              item={item}
              onRef={index ? undefined : firstCard}
              currencySymbol={currencySymbol}
              isETH={isETH}
              period={period}
              hasAlerts={alerted.has(item.id)}
              isActive={dragged === String(item.id)}
              onPress={onPress}
              onLongPress={lift}
              onEdit={onEdit}
            />
          )}
          cardHeight={cardHeight}
          gap={CARD_GAP}
          scrollView={scrollView}
          onDrag={drag}
          onRearrange={coins => onRearrange(coins.map(({id}) => id))}
        />
      ) : (
        empty
      )}
      {data.length && missingIds.length ? <MissingCoins isPart ids={missingIds} /> : null}
      <ShadowContainer onPress={onAddCoin} style={getStyle(styles.button)}>
        <Icon name="new_coin" size={18} color={getColor('qvYellow')} />
        <FitText room={width - BUTTON_SIDES} style={styles.label}>
          {lang('portfolio.addCoin')}
        </FitText>
      </ShadowContainer>
    </View>
  );
}

/**
 * The label's entry is handed to FitText unresolved, because FitText calls getStyle on it itself.
 */
const styles = styleTable({
  // The tab bar floats over the list's end.
  list: {paddingBottom: AppConstants.tabBarHeight + 80},
  empty: {
    marginVertical: 32,
    marginHorizontal: 16,
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(500),
    color: 'dark_light',
  },
  button: {
    minHeight: 40,
    marginTop: 16,
    marginHorizontal: 16,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderRadius: 8,
    gap: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'default_dark_grey',
  },
  label: {flexShrink: 1, fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_light'},
});
