/*
 * Draws one coin as a pressable card with its picture, name and symbol, and gives the whole coin
 * to onPress.
 */
import {memo} from 'react';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {CoinPicture} from '#/components/portfolio/FolioCoinCard';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CoinItem} from '#/types/coins';

/**
 * The memo around the card compares these two by identity. A card is skipped on a new render of
 * the list only while both item and onPress are the same objects as before.
 */
type Props = {item: CoinItem; onPress: (coin: CoinItem) => void};

/** A coin that can be picked. */
export const FolioAddCard = memo(function FolioAddCard({item, onPress}: Props) {
  const {getColor, getStyle} = useApp();
  return (
    <ShadowContainer softShadow onPress={() => onPress(item)} style={getStyle(styles.card)}>
      <CoinPicture image={item.image} />
      <QVText plain numberOfLines={1} style={getStyle(styles.name)}>
        {item.name} ({item.symbol})
      </QVText>
      <Icon name="plus" size={12} color={getColor('medium_white')} />
    </ShadowContainer>
  );
});

/**
 * The automatic end margin of the name pushes the plus icon to the far edge. With flexShrink a
 * long name is cut to its one line instead of pushing the icon out.
 */
const styles = styleTable({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    marginHorizontal: 16,
    marginBottom: 4,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
  },
  name: {
    flexShrink: 1,
    marginEnd: 'auto',
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(500),
    color: 'dark_white',
  },
});
