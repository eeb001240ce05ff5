/*
 * Draws the row above the slides, with the logo, the share button and the close button, and makes
 * the picture for sharing. ShareNews calls takePicture, which takes the buttons away through
 * state, waits for their exit, captures the parent's view and brings them back.
 */
import {useState, type RefObject} from 'react';
import {View} from 'react-native';
import Animated, {FadeIn, FadeOut} from 'react-native-reanimated';
import {ShareNews} from '#/components/news/ShareNews';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {capture} from '#/platform/drawing/capture';
import {styleTable} from '#/theme/styleTable';
import type {NewsItem} from '#/types/news';
import {storyLink} from './stories';

type Props = {
  /**
   * Missing when there are no stories; ShareNews then gets no id and an empty link.
   */
  story?: NewsItem;
  /** What is shared with the link. */
  picture: RefObject<View | null>;
  onClose: () => void;
};

/** The buttons have left the screen when the picture is taken. */
const FADE_TIME = 200;
/**
 * As hitSlop it lets the close button, 24 wide and high, take touches over 24 + 2 * 10 = 44.
 */
const REACH = 10;

/** The logo, which the shared picture shows, and the buttons, which it doesn't. */
export function StoriesActions({story, picture, onClose}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  // While this is true the buttons are unmounted, which starts their exit animation; the logo
  // stays.
  const [screenshotInProgress, setScreenshotInProgress] = useState(false);

  const takePicture = async () => {
    if (!picture.current) return '';
    setScreenshotInProgress(true);
    // The exit lasts 100 ms, so a wait of 200 leaves time for the last frames. With a wait shorter
    // than the exit, half-faded buttons would be in the picture.
    await new Promise(resolve => setTimeout(resolve, FADE_TIME));
    // finally brings the buttons back after a failed capture too; the failure itself still reaches
    // the caller.
    return capture(picture.current).finally(() => setScreenshotInProgress(false));
  };
  return (
    <View style={getStyle(styles.row)}>
      <Icon name="qv_logo_small" width={102} height={24} color={getColor('white')} />
      {screenshotInProgress ? null : (
        <Animated.View entering={FadeIn} exiting={FadeOut.duration(100)} style={getStyle(styles.buttons)}>
          <ShareNews
            noText
            newsStories
            size={19}
            id={story?.id}
            sharingLink={storyLink(story?.sharingLink)}
            analyticsScreen="News Stories"
            getImageCallback={takePicture}
          />
          <DebouncedTouchable
            role="button"
            aria-label={say('close')}
            hitSlop={REACH}
            onPress={onClose}
            style={getStyle(styles.close)}
          >
            <Reach by={REACH} />
            <Icon name="close" size={14} color={getColor('white')} />
          </DebouncedTouchable>
        </Animated.View>
      )}
    </View>
  );
}

const styles = styleTable({
  row: {
    height: 24,
    marginVertical: 16,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  buttons: {flexDirection: 'row', alignItems: 'center'},
  close: {width: 24, height: 24, marginStart: 13, alignItems: 'center', justifyContent: 'center'},
});
