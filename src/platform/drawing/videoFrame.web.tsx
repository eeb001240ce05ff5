import type * as phone from './videoFrame';

/** The player can't reach the app: it stands in a frame of its own inside this one. */
export const VideoFrame: typeof phone.VideoFrame = ({page}) => (
  <iframe title=" " srcDoc={page} scrolling="no" allowFullScreen style={{flex: 1, minHeight: 0, border: 0}} />
);
