/*
 * Shows one policy page, picked by the route's `type`, inside a `PageView`. The pages are read
 * once through `utils.getSetPolicyPages`, and the loader stands until that read gives a result.
 * `policyDocument` then wraps the chosen page in the current theme, direction and font size, so a
 * change of these builds a new document.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LateLoader} from '#/components/loaders/LateLoader';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {PageView, type PageVisit} from '#/platform/drawing/pageView';
import {openLink} from '#/platform/exchange/links';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {policyDocument, reportedPages} from './policyPage';

/** Links leave the page for the system's browser. */
const follow = ({url, isTapped}: PageVisit) => {
  // False is the answer to tapped and untapped visits alike; a tap also opens the address.
  if (isTapped) void openLink(url);
  return false;
};

/** One of the pages about the app, which can be read without a connection. */
export function PolicyScreen({route, navigation}: ScreenProps<'PolicyScreen'>) {
  const {type, header, unmountCallback} = route.params;
  const {getColor} = useApp();
  const {dark_theme, font_size} = useAppSelector(({app}) => app.style_params);
  // Undefined means still reading. An empty record means the read gave nothing, and the page is
  // then drawn with an empty body.
  const [pages, setPages] = useState<Record<string, string>>();
  useScreenView({Name: reportedPages[type] ?? ''});

  useEffect(() => {
    void utils.getSetPolicyPages().then(read => setPages(read ?? {}));
  }, []);
  // The cleanup below is set up once, yet through the effect event it calls the `unmountCallback`
  // of the latest render.
  const leave = useEffectEvent(() => unmountCallback?.());
  useEffect(() => () => leave(), []);

  const look = {
    isDark: dark_theme,
    isRTL: utils.isRTL(),
    fontScale: font_size || 1,
    background: getColor('contentBackground'),
    // The browser's own blue can't be read on the dark one.
    link: getColor('qvBlue'),
  };
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header text={header} onBack={navigation.goBack} />
      <View style={{flex: 1}}>
        {pages ? (
          <PageView inert page={{html: policyDocument(pages[type] ?? '', look)}} onVisit={follow} />
        ) : (
          <LateLoader />
        )}
      </View>
    </ScreenWrapper>
  );
}
