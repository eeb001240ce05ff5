import LottieView from 'lottie-react-native';
import {useEffect, useImperativeHandle, useRef, type Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {useAnimationEnd} from './useAnimationEnd';

/** A vector animation in the published Lottie format. */
export type AnimationDocument = {
  v: string;
  /** Frames per second, first frame, end frame. */
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: any[];
  layers: any[];
};

export type AnimationHandle = {
  /** Plays from the first frame. */
  play: () => void;
};

export type AnimationProps = {
  /** Hand over the same object at each drawing: another one starts anew. */
  source: AnimationDocument;
  loop?: boolean;
  /** "contain" shows all of it, "cover" fills the box and cuts what overflows. */
  resizeMode?: 'contain' | 'cover';
  /** Begins at this point, from 0 to 1. */
  from?: number;
  /** Stands still at this point, from 0 to 1. */
  progress?: number;
  style?: StyleProp<ViewStyle>;
  /** Comes once, when the animation has been played or can't be. */
  onEnd?: () => void;
  ref?: Ref<AnimationHandle>;
};

/** Plays an animation as soon as it is shown; the last frame stays. */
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
  const player = useRef<LottieView>(null);
  const isStill = progress !== undefined;
  const end = useAnimationEnd(source, loop || isStill, onEnd);
  useImperativeHandle(ref, () => ({play: () => player.current?.play()}), []);
  useEffect(() => {
    if (from) player.current?.play(from * source.op, source.op);
  }, [from, source]);
  return (
    <LottieView
      ref={player}
      source={source}
      autoPlay={!from && !isStill}
      loop={loop}
      resizeMode={resizeMode}
      progress={progress}
      style={style}
      onAnimationFinish={isCancelled => {
        if (!isCancelled) end();
      }}
      onAnimationFailure={end}
    />
  );
}
