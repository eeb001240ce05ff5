import {registerRootComponent} from 'expo';
import {Text} from 'react-native';

// What every app of this kind takes until its first text.

registerRootComponent(() => <Text>Bitcoin</Text>);
