import {DarkTheme, DefaultTheme, NavigationContainer} from '@react-navigation/native';
import {createStackNavigator, type StackNavigationOptions} from '@react-navigation/stack';
import {useMemo, useState, type ComponentType} from 'react';
import {useReducedMotion} from '#/platform/drawing/useReducedMotion';
import {navigationRef} from '#/platform/exchange/navigation';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {navActiveTabSetAction, navRouteSetAction} from '#/store/slices/nav';
import {store} from '#/store/store';
import {colors} from '#/theme/theme';
import type {RouteParams, ScreenName, ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {MainTabs} from './MainTabs';
import {screens, type StackRoute} from './routes';
import {guarded} from './ScreenGuard';
import {indexOfTab, isTab, tabOrder} from './tabOrder';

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

const animationOf = (params = {}) => ('promoted' in params && params.promoted ? 'fade' : 'slide_from_right');

const optionsOf =
  (name: StackRoute, isStill: boolean) =>
  ({route}: {route: {params?: object}}): StackNavigationOptions => ({
    animation: isStill ? 'none' : animationOf(route.params),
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

  const noteMainTab = () => {
    const {selvar_enabled, style_params} = store.getState().app;
    dispatch(navActiveTabSetAction(indexOfTab(tabOrder(style_params.main_screen, selvar_enabled)[0])));
  };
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
      onReady={() => {
        noteMainTab();
        noteRoute();
      }}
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
