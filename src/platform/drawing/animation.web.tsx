// The light player: the default one loads code from the network.
import lottie, {type AnimationItem} from 'lottie-web/build/player/lottie_light';
import {useEffect, useEffectEvent, useImperativeHandle, useRef} from 'react';
import {View} from 'react-native';
import type {AnimationProps} from './animation';
import {useAnimationEnd} from './useAnimationEnd';

export function Animation({
  source,
  loop = false,
  resizeMode = 'contain',
  from = 0,
  progress,
  style,
  onEnd,
  ref,
}: AnimationProps) {
  const box = useRef<HTMLDivElement>(null);
  const player = useRef<AnimationItem>(null);
  const end = useAnimationEnd(source, loop || progress !== undefined, onEnd);
  // Effect events see the latest props without being dependencies: a new `onEnd` or `progress`
  // doesn't load the animation anew.
  const ended = useEffectEvent(end);
  const isStill = useEffectEvent(() => progress !== undefined);
  useImperativeHandle(ref, () => ({play: () => player.current?.goToAndPlay(0, true)}), []);

  useEffect(() => {
    try {
      const animation = lottie.loadAnimation({
        container: box.current!,
        animationData: source,
        loop,
        autoplay: !isStill(),
        rendererSettings: {preserveAspectRatio: `xMidYMid ${resizeMode === 'cover' ? 'slice' : 'meet'}`},
      });
      animation.addEventListener('complete', () => ended());
      // With `from` 0.25 and 100 frames, it starts at frame 25.
      if (from) animation.goToAndPlay(from * animation.totalFrames, true);
      player.current = animation;
      return () => animation.destroy();
    } catch {
      // One that can't be loaded counts as ended, so that whoever waits for `onEnd` goes on.
      ended();
    }
  }, [source, loop, resizeMode, from]);

  // Must stand after the effect that loads: effects run in order, and this one needs the new
  // player. It shares that one's dependencies because a fresh player has to be put in its place
  // again.
  useEffect(() => {
    const animation = player.current;
    // Frames count from 0: of 100 frames, `progress` 1 shows number 99.
    if (progress !== undefined) animation?.goToAndStop(progress * (animation.totalFrames - 1), true);
  }, [progress, source, loop, resizeMode, from]);

  return (
    <View style={style}>
      <div ref={box} style={{position: 'absolute', inset: 0, overflow: 'hidden'}} />
    </View>
  );
}
