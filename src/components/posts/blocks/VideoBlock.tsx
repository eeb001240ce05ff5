import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSpoken} from '#/components/text/useSpoken';
import {Pressable} from '#/components/touch/Pressable';
import {useApp} from '#/components/useApp';
import {VideoFrame} from '#/platform/drawing/videoFrame';
import {styleTable} from '#/theme/styleTable';
import {hex2rgba} from '#/theme/theme';
import type {PostBlockOf} from '#/types/selvar';
import {utils} from '#/utils';
import {useMediaHeight} from './useMediaHeight';

/** A video in its player, which lies in the dark until the first touch. */
export function VideoBlock({block}: {block: PostBlockOf<'video'>}) {
  const {getStyle} = useApp();
  const say = useSpoken();
  const height = useMediaHeight();
  const [isDark, setDark] = useState(true);
  const url = utils.playerLink(block.value ?? '');
  if (!url) return null;
  return (
    <View style={[getStyle(styles.block), {height}]}>
      <View style={getStyle(styles.frame)}>
        <VideoFrame page={utils.generateIframe({url, width: '100%', height})} />
      </View>
      {isDark ? <Pressable aria-label={say('video')} onPress={() => setDark(false)} style={shroud} /> : null}
    </View>
  );
}

const shroud = [StyleSheet.absoluteFill, {backgroundColor: hex2rgba('#000', 50)}];

/** Every page has these margins of its own. */
const MARGIN = 8;

const styles = styleTable({
  block: {marginVertical: 4, borderRadius: 8, overflow: 'hidden'},
  frame: {position: 'absolute', top: -MARGIN, bottom: -MARGIN, start: -MARGIN, end: -MARGIN},
});
