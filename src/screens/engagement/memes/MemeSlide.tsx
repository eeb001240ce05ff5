/*
 * Shows a meme's picture, title and three buttons on a card of fixed size. What is displayed comes
 * from the props, with the numbers and the meaning of a tap worked out by countShown and
 * reactionAsked; taps go up through onReact and onShare. The only state is the measured room for
 * the picture.
 */
import isEqual from 'fast-deep-equal/react';
import {memo, useState} from 'react';
import {View, type LayoutChangeEvent} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {ZoomPicture} from '#/components/pictures/ZoomPicture';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {MemeCounts, MemeItem, MemeReaction} from '#/types/memes';
import {utils} from '#/utils';
import {MemeButton} from './MemeButton';
import {countShown, reactionAsked, type OwnReaction} from './memeReactions';

type Props = {
  meme: MemeItem;
  counts?: MemeCounts;
  own?: OwnReaction;
  /**
   * The functions are compared by identity, the other props by content. A meme that arrives again
   * with equal fields therefore doesn't redraw the slide, but a new function does.
   */
  onReact: (meme: MemeItem, reaction: MemeReaction | 'reset') => void;
  onShare: (meme: MemeItem) => void;
};

/** One meme with what can be done with it. */
export const MemeSlide = memo(function MemeSlide({meme, counts, own, onReact, onShare}: Props) {
  const {getStyle, lang} = useApp();
  const say = useSpoken();
  // The picture needs its size in numbers, while its frame takes whatever the title and buttons
  // leave. So the height stays 0, and no picture is mounted, until onLayout has measured the
  // frame.
  const [room, setRoom] = useState({width: 0, height: 0});
  const measure = ({nativeEvent}: LayoutChangeEvent) => setRoom(nativeEvent.layout);

  // What the two reaction buttons have in common. Dislike uses the same icon turned upside down.
  // As isOwn is a boolean here, both become switches, and flex shares out the width that the share
  // button of 40 leaves.
  const reaction = (kind: MemeReaction) => ({
    icon: 'like_filled' as const,
    count: countShown(kind, counts, own),
    isOwn: own === kind,
    // Passes on what the tap means, not which button it was: with an own like, a tap on like sends
    // "reset", and a tap on dislike sends "dislike" without a reset before it.
    onPress: () => onReact(meme, reactionAsked(kind, own)),
    style: {flex: 1},
  });
  // Leaves 16 at either side and takes three quarters of the height: a screen of 400 by 800 gives
  // a card of 368 by 600.
  const size = {width: utils.getScreenWidth() - 32, height: utils.getTrueScreenHeight() * 0.75};
  return (
    <ShadowContainer style={[getStyle(styles.card), size]}>
      <View onLayout={measure} style={getStyle(styles.picture)}>
        {room.height ? <ZoomPicture isPaged source={meme.image} {...room} /> : null}
      </View>
      <QVText numberOfLines={3} style={getStyle(styles.title)}>
        {meme.title}
      </QVText>
      <View style={getStyle(styles.buttons)}>
        <MemeButton {...reaction('like')} label={say('like')} color="qvGreen" />
        <MemeButton {...reaction('dislike')} label={say('dislike')} color="qvRed" isUpsideDown />
        <MemeButton
          label={lang('memes.share')}
          icon="share"
          color="white"
          onPress={() => onShare(meme)}
          style={{width: 40}}
        />
      </View>
    </ShadowContainer>
  );
}, isEqual);

const styles = styleTable({
  card: {marginTop: -50, padding: 12, borderRadius: 12, backgroundColor: 'pollsGrey'},
  picture: {flex: 1, borderRadius: 12, overflow: 'hidden'},
  title: {
    marginTop: 12,
    fontSize: 16,
    lineHeight: 22,
    fontFamily: font(600),
    color: 'dark_white',
    textAlign: 'center',
  },
  buttons: {marginTop: 16, flexDirection: 'row', gap: 8},
});
