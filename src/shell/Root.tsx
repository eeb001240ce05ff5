import {useEffect, useMemo} from 'react';
import {StatusBar} from 'react-native';
import {SafeAreaProvider, SafeAreaView, type Edge} from 'react-native-safe-area-context';
import {AppContext} from '#/components/AppContext';
import {FaultGuard} from '#/components/FaultGuard';
import {ModalLayer} from '#/components/frames/ModalLayer';
import {later} from '#/components/later';
import {onDeviceTheme} from '#/platform/device/colorScheme';
import {firstMetrics} from '#/platform/drawing/firstMetrics';
import {LayoutRoot} from '#/platform/drawing/layoutRoot';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {settingsStyleParamsAction} from '#/store/slices/app';
import {colors} from '#/theme/theme';
import {utils} from '#/utils';
import {createContextService} from './contextService';
import {CoreScreen} from './core/CoreScreen';
import {beginsWithTabs} from './core/handOver';
import {useRun} from './core/run';
import {Splash} from './core/Splash';
import {FlashMessages} from './FlashMessages';
import {Navigation} from './navigation/Navigation';
import {Overlays} from './overlays/Overlays';
import {StatusBarStrip} from './StatusBarStrip';

const AnalyticsEvents = later(async () => (await import('./overlays/AnalyticsEvents')).AnalyticsEvents);

const allSides: Edge[] = ['right', 'left', 'bottom'];
const sidesOnly: Edge[] = ['right', 'left'];

/** Lays out the screen, offers the context service to all below it and holds what lies over every screen. */
export function Root() {
  const dispatch = useAppDispatch();
  const {font_size, dark_theme, system_theme} = useAppSelector(({app}) => app.style_params);
  const bar = useAppSelector(({app}) => app.status_bar_style);
  const {payload: texts, locale} = useAppSelector(({lang}) => lang);
  const isAgreed = useAppSelector(({app}) => app.agreed);
  const showsAnalytics = useAppSelector(({app}) => app.analytics_button);
  const hasSplash = useRun('showLoader') && isAgreed;

  // The stored flag follows the device, so that only one flag decides the theme.
  useEffect(
    () =>
      system_theme
        ? onDeviceTheme(isDark => dispatch(settingsStyleParamsAction({field: 'dark_theme', value: isDark})))
        : undefined,
    [system_theme, dispatch],
  );

  // A new service redraws every component below, so it is made for a new look only.
  const service = useMemo(
    () => createContextService({isDark: dark_theme, fontSize: font_size ?? 1, texts}),
    [dark_theme, font_size, texts],
  );
  const isIos = utils.getPlatform() === 'ios';
  const isUnderBar = isIos && bar.noSafeArea;
  return (
    <SafeAreaProvider initialMetrics={firstMetrics}>
      <AppContext value={service}>
        <StatusBar
          animated
          translucent
          backgroundColor="transparent"
          barStyle={bar.barStyle ?? 'light-content'}
        />
        {/* Numbers, dates and the direction of the layout follow the language, not the drawn values: begin anew. */}
        <LayoutRoot key={locale}>
          {/* Frames cover the whole screen, also what the system's bars leave free. */}
          <ModalLayer isHidden={hasSplash}>
            <SafeAreaView
              edges={isUnderBar ? sidesOnly : allSides}
              style={{
                flex: 1,
                backgroundColor: bar.barColor ?? colors({color: 'contentBackground', isDark: dark_theme}),
                paddingBottom: isIos ? 0 : utils.getBottomInset(),
              }}
            >
              <Navigation start={CoreScreen} beginsWithTabs={beginsWithTabs} />
            </SafeAreaView>
            <Overlays />
          </ModalLayer>
          <Splash />
          <StatusBarStrip />
          <FlashMessages />
          {showsAnalytics ? (
            <FaultGuard>
              <AnalyticsEvents />
            </FaultGuard>
          ) : null}
        </LayoutRoot>
      </AppContext>
    </SafeAreaProvider>
  );
}
