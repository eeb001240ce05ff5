import {View, type StyleProp, type ViewStyle} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {SCREENFUL} from './useGradually';

type Props = {
  /** So many cards are missing; no more than a screenful is stood for. */
  count: number;
  /** Of a card, and between two of them. */
  height: number;
  gap: number;
  style?: StyleProp<ViewStyle>;
};

/** Stands for cards until they are drawn. */
export function CardGrounds({count, height, gap, style}: Props) {
  const {getStyle} = useApp();
  return Array.from({length: Math.min(SCREENFUL, count)}, (_, index) => (
    <View key={index} style={{height, marginBottom: gap}}>
      <ShadowContainer softShadow style={[getStyle(styles.ground), style]} />
    </View>
  ));
}

const styles = styleTable({
  ground: {flex: 1, marginHorizontal: 16, borderRadius: 8, backgroundColor: 'default_dark_grey'},
});
