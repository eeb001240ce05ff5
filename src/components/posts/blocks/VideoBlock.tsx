/*
 * Shows a video in a player under a dark cover. The first tap reaches only the cover and removes
 * it; later touches go to the player. Nothing here brings the cover back while the block stays
 * mounted.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {useSpoken} from '#/components/text/useSpoken';
import {Pressable} from '#/components/touch/Pressable';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {PostBlockOf} from '#/types/selvar';
import {utils} from '#/utils';
import {BlockVideo, videoShroud} from './BlockVideo';
import {useMediaHeight} from './useMediaHeight';

/** A video in its player, which lies in the dark until the first touch. */
export function VideoBlock({block}: {block: PostBlockOf<'video'>}) {
  const {getStyle} = useApp();
  const say = useSpoken();
  const height = useMediaHeight();
  const [isDark, setDark] = useState(true);
  const url = utils.playerLink(block.value ?? '');
  // Without a link to play, the block takes no room at all. The return has to come after the
  // hooks, which must run at each render.
  if (!url) return null;
  return (
    <View style={[getStyle(styles.block), {height}]}>
      <BlockVideo url={url} height={height} />
      {isDark ? (
        <Pressable aria-label={say('video')} onPress={() => setDark(false)} style={videoShroud} />
      ) : null}
    </View>
  );
}

const styles = styleTable({
  block: {marginVertical: 4, borderRadius: 8, overflow: 'hidden'},
});
