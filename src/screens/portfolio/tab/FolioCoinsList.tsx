import {useState, type Ref} from 'react';
import {View, type ScrollView} from 'react-native';
import type {AnimatedRef} from 'react-native-reanimated';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {FolioCoinCard, useFolioCardHeight} from '#/components/portfolio/FolioCoinCard';
import {DraggableCards} from '#/components/rows/DraggableCards';
import {lift} from '#/components/rows/lift';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import type {FolioCoinFigures} from '#/model/profit';
import {listOf} from '#/store/fields';
import {useAppSelector} from '#/store/hooks';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {CARD_GAP, CardGrounds} from './CardGrounds';
import {MissingCoins} from './MissingCoins';
import {useGradually} from './useGradually';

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
  const [dragged, setDragged] = useState<string | null>(null);
  const count = useGradually(data.length);
  const missing = data.length - count;
  const cardHeight = useFolioCardHeight();
  const alerted = new Set(alerts.map(({coin}) => coin.id));
  const drag = (key: string | null) => {
    setDragged(key);
    onDrag(key !== null);
  };
  const empty = missingIds.length ? (
    <MissingCoins ids={missingIds} />
  ) : (
    <QVText style={getStyle(styles.empty)}>{lang('folio.noCoins')}</QVText>
  );
  return (
    <View style={getStyle(styles.list)}>
      {data.length ? (
        // The whole height from the start: otherwise a tap on the button below might hit a card that came just now.
        <View style={{minHeight: data.length * (cardHeight + CARD_GAP) - CARD_GAP}}>
          <DraggableCards
            data={data.slice(0, count)}
            keyOf={keyOf}
            drawCard={(item, isFirst) => (
              <FolioCoinCard
                item={item}
                onRef={isFirst ? firstCard : undefined}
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
            gap={CARD_GAP}
            scrollView={scrollView}
            onDrag={drag}
            onRearrange={arranged => onRearrange([...arranged, ...data.slice(count)].map(({id}) => id))}
          />
          {missing ? (
            <View style={getStyle(styles.missing)}>
              <CardGrounds count={missing} />
            </View>
          ) : null}
        </View>
      ) : (
        empty
      )}
      {data.length && missingIds.length ? <MissingCoins isPart ids={missingIds} /> : null}
      <ShadowContainer onPress={onAddCoin} style={getStyle(styles.button)}>
        <Icon name="new_coin" size={18} color={getColor('qvYellow')} />
        <QVText numberOfLines={2} style={getStyle(styles.label)}>
          {lang('portfolio.addCoin')}
        </QVText>
      </ShadowContainer>
    </View>
  );
}

const styles = styleTable({
  // The tab bar floats over the list's end.
  list: {paddingBottom: AppConstants.tabBarHeight + 80},
  missing: {marginTop: CARD_GAP, marginBottom: -CARD_GAP},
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
