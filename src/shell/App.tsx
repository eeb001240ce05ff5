import {useEffect, useState} from 'react';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {Provider} from 'react-redux';
import {persistor, store} from '#/store/store';
import {beforeFirstScreen} from './beforeFirstScreen';
import {Root} from './Root';

/** Draws nothing until the saved state is back and what needs it has been set. */
export function App() {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    persistor
      .whenRestored()
      .then(beforeFirstScreen)
      .finally(() => setReady(true));
  }, []);
  return (
    <Provider store={store}>
      <GestureHandlerRootView style={{flex: 1}}>{isReady ? <Root /> : null}</GestureHandlerRootView>
    </Provider>
  );
}
