import {View, type ViewProps} from 'react-native';
import {isRTL} from './layoutDirection';
import type * as phone from './layoutRoot';

// In the browser, "start" and "end" in styles follow the nearest view that names its direction.
const directed = (): ViewProps => ({dir: isRTL() ? 'rtl' : 'ltr'}) as ViewProps;

export const LayoutRoot: typeof phone.LayoutRoot = ({children}) => (
  <View {...directed()} style={{flex: 1}}>
    {children}
  </View>
);
