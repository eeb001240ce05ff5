/*
 * Draws a list whose texts come from the store by way of a saga. The saga answers ASK with FILL
 * within the same dispatch, so the names are there before the root component is registered. The
 * list reads them through the provider, while the finger's way stays in a shared value outside the
 * store.
 */
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {FlashList} from '@shopify/flash-list';
import {registerRootComponent} from 'expo';
import {Text} from 'react-native';
import {Gesture, GestureDetector, GestureHandlerRootView} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle, useSharedValue} from 'react-native-reanimated';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider, useSelector} from 'react-redux';
import {applyMiddleware, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {put, takeLatest} from 'typed-redux-saga';

// What the libraries that the app needs take by themselves: tabs in a stack, a store with a worker that fills it, and a
// list of 20 texts that follows a finger.

type State = {names: string[]};
/**
 * The first text has to be exactly "Bitcoin", which the start benchmark looks for; the others run
 * from "Coin 2" to "Coin 20".
 */
const names = ['Bitcoin', ...Array.from({length: 19}, (_, index) => `Coin ${index + 2}`)];

const workers = createSagaMiddleware();
const store = createStore(
  (state: State = {names: []}, {type}: {type: string}): State => (type === 'FILL' ? {names} : state),
  applyMiddleware(workers),
);
// The middleware can run a saga only once it is applied to a store, and the saga has to listen
// before ASK is dispatched, or the list would stay empty.
workers.run(function* () {
  yield* takeLatest('ASK', function* () {
    yield* put({type: 'FILL'});
  });
});
store.dispatch({type: 'ASK'});

function Coins() {
  const held = useSelector((state: State) => state.names);
  const way = useSharedValue(0);
  const style = useAnimatedStyle(() => ({flex: 1, transform: [{translateY: way.get()}]}));
  // `changeY` is the step since the last event, so it is added up: steps of 5 and 3 move the list
  // by 8, without rendering `Coins` again.
  const pan = Gesture.Pan().onChange(({changeY}) => way.set(way.get() + changeY));
  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={style}>
        <FlashList data={held} renderItem={({item}) => <Text style={{height: 64}}>{item}</Text>} />
      </Animated.View>
    </GestureDetector>
  );
}

const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

const MainTabs = () => (
  <Tabs.Navigator screenOptions={{headerShown: false}}>
    <Tabs.Screen name="Coins" component={Coins} />
    <Tabs.Screen name="Others" component={Coins} />
  </Tabs.Navigator>
);

// The store's provider and the gesture root have to enclose the screens, because `Coins` uses
// both.
registerRootComponent(() => (
  <Provider store={store}>
    <GestureHandlerRootView style={{flex: 1}}>
      <SafeAreaProvider>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{headerShown: false}}>
            <Stack.Screen name="MainTabs" component={MainTabs} />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  </Provider>
));
