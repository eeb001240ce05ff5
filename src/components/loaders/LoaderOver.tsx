import {StyleSheet, View} from 'react-native';
import {Loader} from './Loader';

type Props = {
  /** How far down it spins; otherwise in the middle. */
  top?: `${number}%`;
  /** Nothing below it can be tapped meanwhile. */
  blocksTaps?: boolean;
};

/** The spinner over a screen or dialog that is at work. */
export const LoaderOver = ({top, blocksTaps = false}: Props) => (
  <View style={[StyleSheet.absoluteFill, !top && styles.centred, !blocksTaps && styles.passive]}>
    {top ? <View style={{height: top}} /> : null}
    <Loader />
  </View>
);

const styles = StyleSheet.create({
  centred: {justifyContent: 'center'},
  passive: {pointerEvents: 'none'},
});
