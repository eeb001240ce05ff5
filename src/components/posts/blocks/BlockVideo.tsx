import {StyleSheet, View} from 'react-native';
import {VideoFrame} from '#/platform/drawing/videoFrame';
import {hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';

/** Lies over a player that isn't to be touched yet. */
export const videoShroud = [StyleSheet.absoluteFill, {backgroundColor: hex2rgba('#000', 50)}];

/** Fills its block with a player. */
export const BlockVideo = ({url, height}: {url: string; height: number}) => (
  <View style={frame}>
    <VideoFrame page={utils.generateIframe({url, width: '100%', height})} />
  </View>
);

/** Every page has these margins of its own. */
const MARGIN = 8;
const frame = {position: 'absolute', top: -MARGIN, bottom: -MARGIN, start: -MARGIN, end: -MARGIN} as const;
