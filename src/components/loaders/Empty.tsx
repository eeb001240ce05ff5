import {View, type StyleProp, type ViewStyle} from 'react-native';
import {useApp} from '../useApp';

/** A plain area in the screen's colour. */
export function Empty({style}: {style?: StyleProp<ViewStyle>}) {
  const {getColor} = useApp();
  return <View style={[{flex: 1, backgroundColor: getColor('contentBackground')}, style]} />;
}
