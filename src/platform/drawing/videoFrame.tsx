import {applicationId} from 'expo-application';
import {WebView} from 'react-native-webview';
import {openLink} from '../exchange/links';

type VideoFrameProps = {
  /** A page that holds the player. */
  page: string;
};

/** The player wants to know who asks for the video: a page without an address is refused. */
const baseUrl = `https://${applicationId}/`;

/** Plays a video of another site. What the player links to opens in the browser. */
export const VideoFrame = ({page}: VideoFrameProps) => (
  <WebView
    source={{html: page, baseUrl}}
    originWhitelist={['*']}
    setSupportMultipleWindows={false}
    // Android says nothing of frames, and asks for the whole page only.
    onShouldStartLoadWithRequest={({url, isTopFrame}) => {
      if ((isTopFrame as boolean | undefined) === false || url.startsWith('about:') || url === baseUrl)
        return true;
      void openLink(url);
      return false;
    }}
    allowsFullscreenVideo
    allowsInlineMediaPlayback
    mediaPlaybackRequiresUserAction
    bounces={false}
    scrollEnabled={false}
    style={{flex: 1, backgroundColor: 'transparent'}}
  />
);
