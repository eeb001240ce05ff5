import {DarkTheme, DefaultTheme, NavigationContainer} from '@react-navigation/native';
import {createStackNavigator, TransitionPresets, type StackNavigationOptions} from '@react-navigation/stack';
import {useMemo, useState, type ComponentType} from 'react';
import {useReducedMotion} from '#/platform/drawing/useReducedMotion';
import {navigationRef} from '#/platform/exchange/navigation';
import {useAppDispatch, useAppSelector} from '#/store/hooks';
import {navActiveTabSetAction, navRouteSetAction} from '#/store/slices/nav';
import {colors} from '#/theme/theme';
import type {RouteParams, ScreenName, ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {MainTabs} from './MainTabs';
import {screens, type StackRoute} from './routes';
import {guarded} from './ScreenGuard';
import {indexOfTab, isTab} from './tabOrder';

const Stack = createStackNavigator<RouteParams>();

const startWithTabs = {index: 1, routes: [{name: 'CoreScreen'}, {name: 'MainTabs'}]};

/** Where a swipe from the edge does not go back, because the screen pages sideways itself or must not be left. */
const withoutBackSwipe: Record<'ios' | 'android', ScreenName[]> = {
  ios: ['SecurityScreen'],
  android: [
    'CoinInfoScreen',
    'UserInfoScreen',
    'SecurityScreen',
    'SelvarSearchScreen',
    'FolioCoinInfoScreen',
    'CustomizeFeedScreen',
  ],
};
/** Lists with dragged rows leave the swipe only the very edge. */
const narrowBackSwipe: ScreenName[] = ['NewsSettingsScreen', 'SelvarSettingsScreen'];

function animationOf(name: StackRoute, params = {}) {
  // The passcode covers at once what it protects.
  if (name === 'SecurityScreen') return 'none';
  return 'promoted' in params && params.promoted ? 'fade' : 'slide_from_right';
}

/** What opens right over the start stands there when the splash goes; a finger can still swipe it away. */
const standing: StackNavigationOptions = {animation: 'none', ...TransitionPresets.SlideFromRightIOS};

type Place = {route: {key: string; params?: object}; navigation: {getState: () => {routes: {key: string}[]}}};

const optionsOf =
  (name: StackRoute, isStill: boolean) =>
  ({route, navigation}: Place): StackNavigationOptions => ({
    animation: animationOf(name, route.params),
    ...(navigation.getState().routes[1]?.key === route.key && standing),
    ...(isStill && {animation: 'none'}),
    gestureEnabled: !withoutBackSwipe[utils.getPlatform()].includes(name),
    ...(narrowBackSwipe.includes(name) && {gestureResponseDistance: 10}),
  });

type Props = {
  start: ComponentType<ScreenProps<'CoreScreen'>>;
  /** Whether the tabs lie over the start from the beginning. */
  beginsWithTabs: () => boolean;
};

/** The stack in which every screen is opened; it begins with what the start shows. */
export function Navigation({start, beginsWithTabs}: Props) {
  const [initialState] = useState(() => (beginsWithTabs() ? startWithTabs : undefined));
  const dispatch = useAppDispatch();
  const isStill = useReducedMotion();
  const isDark = useAppSelector(({app}) => app.style_params.dark_theme);
  const theme = useMemo(() => {
    const base = isDark ? DarkTheme : DefaultTheme;
    return {...base, colors: {...base.colors, background: colors({color: 'contentBackground', isDark})}};
  }, [isDark]);

  const noteRoute = () => {
    const route = navigationRef.getCurrentRoute();
    // The tabs are named once they are drawn.
    if (!route || route.name === 'MainTabs') return;
    dispatch(navRouteSetAction(route.name));
    if (isTab(route.name)) dispatch(navActiveTabSetAction(indexOfTab(route.name)));
  };
  return (
    <NavigationContainer
      ref={navigationRef}
      initialState={initialState}
      theme={theme}
      direction={utils.isRTL() ? 'rtl' : 'ltr'}
      documentTitle={{enabled: false}}
      onReady={noteRoute}
      onStateChange={noteRoute}
    >
      <Stack.Navigator
        initialRouteName="CoreScreen"
        // In the browser a card would otherwise grow with its screen, and nothing in it could scroll.
        screenLayout={guarded}
        screenOptions={{headerShown: false, detachPreviousScreen: false, cardStyle: {flex: 1}}}
      >
        <Stack.Screen name="CoreScreen" component={start} options={{animation: 'none'}} />
        {(Object.keys(screens) as StackRoute[]).map(name => (
          <Stack.Screen key={name} name={name} component={screens[name]} options={optionsOf(name, isStill)} />
        ))}
        <Stack.Screen
          name="MainTabs"
          component={MainTabs}
          options={{animation: 'none', gestureEnabled: false}}
        />
      </Stack.Navigator>
    </NavigationContainer>
  );
}
