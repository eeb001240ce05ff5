/*
 * Draws the bar from the navigator's routes, one icon for each in the navigator's order. A press
 * on another tab goes to the navigator, whose state change makes Navigation write the new index
 * into the nav slice; the icons read that index back to know which of them is open. A press on the
 * open tab moves its list instead.
 */
import type {BottomTabBarProps} from '@react-navigation/bottom-tabs';
import {LinearGradient} from 'expo-linear-gradient';
import {View} from 'react-native';
import {Ripple} from '#/components/touch/Ripple';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {colors, hex2rgba} from '#/theme/theme';
import type {TabRoute} from '#/types/navigation';
import {scrollTabToTop} from './scrollTabToTop';
import {indexOfTab} from './tabOrder';

/** The bar floats over the lower end of the tabs' screens, which keep room for it. */
export function TabBar({state, navigation}: Pick<BottomTabBarProps, 'state' | 'navigation'>) {
  const {getColor, getStyle} = useApp();
  const shade = getColor('dark_light');
  return (
    <View style={getStyle(styles.place)}>
      <LinearGradient
        colors={[hex2rgba(shade, 0), hex2rgba(shade, 15)]}
        style={getStyle(styles.shade)}
        pointerEvents="none"
      />
      <View role="tablist" style={getStyle(styles.bar)}>
        {state.routes.map(({key, name}) => (
          <TabBarIcon key={key} tab={name as TabRoute} onOpen={() => navigation.navigate(name)} />
        ))}
      </View>
    </View>
  );
}

/** Opens its tab, or scrolls the open one to its top. */
function TabBarIcon({tab, onOpen}: {tab: TabRoute; onOpen: () => void}) {
  const {lang} = useApp();
  const isDark = useAppSelector(({app}) => app.style_params.dark_theme);
  // The selector yields a boolean, so a change of tab redraws just the icon that was open and the
  // one that opens now.
  const isActive = useAppSelector(({nav}) => nav.tab === indexOfTab(tab));
  const {icon, text} = AppConstants.tabBar[tab];
  const color = colors({color: 'icon', isDark})[isActive ? 'active' : 'default'];
  return (
    <Ripple
      role="tab"
      aria-label={lang(text)}
      aria-selected={isActive}
      onPress={isActive ? () => scrollTabToTop(tab) : onOpen}
      style={{flex: 1, alignItems: 'center', justifyContent: 'center'}}
    >
      <Icon name={icon} size={24} color={color} />
    </Ripple>
  );
}

/**
 * The shade begins 12 above the bar and is 36 high, so it reaches 24 down behind it. That is more
 * than the corner radius of 16, so the gradient also fills the rounded corners. It must be drawn
 * before the bar, which covers the rest of it.
 */
const styles = styleTable({
  place: {position: 'absolute', bottom: 0, width: '100%', height: AppConstants.tabBarHeight},
  shade: {position: 'absolute', top: -12, height: 24 + 12, width: '100%'},
  bar: {
    flex: 1,
    flexDirection: 'row',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'contentBackground',
  },
});
