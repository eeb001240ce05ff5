import {useRef, useState} from 'react';
import {View} from 'react-native';
import {WebView} from 'react-native-webview';
import {pageScript, readReport, withScript} from './pageScript';

/** Where a page wants to go. Only a tap says that the user wants it too. */
export type PageVisit = {url: string; isTapped: boolean};

export type PageViewProps = {
  /** The page itself, or the address that it is loaded from. */
  page: {html: string} | {address: string};
  /**
   * Receives how high the page is: first as soon as it is laid out, then whenever it changes. A picture that came late
   * has made it grow at `from`.
   */
  onHeight?: (height: number, from?: number) => void;
  /** Receives the address of a tapped picture. */
  onPicture?: (address: string) => void;
  /** Hears of each visit, and says whether the page may be left for it. */
  onVisit: (visit: PageVisit) => boolean;
  /** The page couldn't be loaded from its address. */
  onError?: () => void;
  /** Without it the page lies at its full height in something that scrolls. */
  scrolls?: boolean;
  isDark?: boolean;
  /** The page's own scripts don't run. */
  inert?: boolean;
};

/** Whether web sites let themselves be shown inside the app. */
export const canShowSites: boolean = true;

/** How readers go on from a site. In a text forms lead nowhere, since scripts can send them, too. */
const siteTaps = ['click', 'formsubmit'];

/** A page that can't reach the app: it only reports its height and what was tapped. */
export function PageView({
  page,
  onHeight,
  onPicture,
  onVisit,
  onError,
  scrolls = true,
  isDark = false,
  inert,
}: PageViewProps) {
  const isSite = 'address' in page;
  const view = useRef<WebView>(null);
  /** The text whose scripts have led away from it. It comes back without them. */
  const [left, setLeft] = useState<string | null>(null);
  const isInert = inert || (!isSite && left === page.html);
  return (
    <WebView
      ref={view}
      source={isSite ? {uri: page.address} : {html: withScript(page.html, isInert)}}
      injectedJavaScript={isSite ? pageScript : undefined}
      // Every address comes to `onVisit`.
      originWhitelist={['*']}
      setSupportMultipleWindows={false}
      onMessage={({nativeEvent}) => {
        const report = readReport(nativeEvent.data);
        if (report?.event === 'height') onHeight?.(report.data, report.from);
        if (report?.event === 'image_click') onPicture?.(report.data);
        // The script holds a tap up until the app has been asked.
        if (report?.event === 'link' && onVisit({url: report.data, isTapped: true}))
          view.current?.injectJavaScript(`location.href = ${JSON.stringify(report.data)}; true;`);
      }}
      // Players and the like load in their frames; what is tapped is mostly stopped by the script already. Android says
      // nothing of frames, and asks for the whole page only.
      onShouldStartLoadWithRequest={({url, isTopFrame, navigationType}) =>
        (isTopFrame as boolean | undefined) === false ||
        url.startsWith('about:') ||
        onVisit({url, isTapped: isSite ? siteTaps.includes(navigationType) : navigationType === 'click'})
      }
      // Android doesn't ask about forms, nor does it wait long for an answer.
      onLoadStart={({nativeEvent: {url}}) => {
        if (isSite || !/^https?:/i.test(url)) return;
        if (isInert) onError?.();
        else setLeft(page.html);
      }}
      onError={() => isSite && onError?.()}
      onHttpError={() => isSite && onError?.()}
      renderError={() => <View />}
      scrollEnabled={scrolls}
      showsVerticalScrollIndicator={scrolls}
      allowsInlineMediaPlayback
      mixedContentMode="always"
      forceDarkOn={isDark}
      style={{flex: 1, backgroundColor: 'transparent'}}
    />
  );
}
