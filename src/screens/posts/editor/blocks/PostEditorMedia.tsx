import {View} from 'react-native';
import {BlockVideo, videoShroud} from '#/components/posts/blocks/BlockVideo';
import {useMediaHeight} from '#/components/posts/blocks/useMediaHeight';
import {useSpoken} from '#/components/text/useSpoken';
import type {PostBlockOf} from '#/types/selvar';
import {utils} from '#/utils';
import type {BlockEditorProps} from './blockEditor';
import {PostEditorPicture} from './PostEditorPicture';
import {PostEditorText} from './PostEditorText';

type Props = BlockEditorProps<PostBlockOf<'image' | 'video'>>;

/** A picture, or a video that shows what its link leads to. The link is written like a text. */
export function PostEditorMedia({block, isOpen, actions}: Props) {
  const say = useSpoken();
  const height = useMediaHeight();
  if (block.type === 'image') return <PostEditorPicture block={block} isOpen={isOpen} actions={actions} />;
  const url = isOpen ? null : utils.playerLink(block.value ?? '');
  if (!url) return <PostEditorText block={block} isOpen={isOpen} actions={actions} />;
  return (
    <View role="img" aria-label={say('video')} style={[frame, {height}]}>
      <BlockVideo url={url} height={height} />
      <View style={videoShroud} />
    </View>
  );
}

// A touch opens the block instead of playing.
const frame = {borderRadius: 8, overflow: 'hidden', pointerEvents: 'none'} as const;
