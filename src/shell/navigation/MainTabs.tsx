/*
 * Draws the bottom tab navigator from two store values: tabOrder turns the chosen main screen and
 * the Selvar switch into a list of route names, and each name picks its component from tabs. Every
 * screen is wrapped by guarded.
 */
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import type {RouteParams} from '#/types/navigation';
import {tabs} from './routes';
import {guarded} from './ScreenGuard';
import {TabBar} from './TabBar';
import {tabOrder} from './tabOrder';

const Tabs = createBottomTabNavigator<RouteParams>();

/** The bottom tabs. A tab is drawn when it is first opened and then stays. */
export function MainTabs() {
  // A change of either value reorders the tabs at once. 'Coins' without Selvar gives Market, News,
  // Portfolio, Settings.
  const mainScreen = useAppSelector(({app}) => app.style_params.main_screen);
  const hasSelvar = useAppSelector(({app}) => app.selvar_enabled);
  return (
    <Tabs.Navigator
      tabBar={props => <TabBar {...props} />}
      screenLayout={guarded}
      screenOptions={{headerShown: false, animation: 'none'}}
      screenListeners={{beforeRemove: event => event.preventDefault()}}
      detachInactiveScreens={false}
    >
      {tabOrder(mainScreen, hasSelvar).map(tab => (
        <Tabs.Screen key={tab} name={tab} component={tabs[tab]} />
      ))}
    </Tabs.Navigator>
  );
}
