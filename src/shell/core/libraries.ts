import {GestureDetector} from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

// These libraries run when they are first named, which takes a while.
export const libraries = [GestureDetector, Animated.View];
