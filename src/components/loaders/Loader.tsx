import {useEffect, useImperativeHandle, useRef, useState, type Ref} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import Svg, {Rect} from 'react-native-svg';
import {useApp} from '../useApp';
import {useTellsLoading} from './useTellsLoading';
import {Rotator} from './Rotator';

/** What the owner of a controlled loader drives it with. */
export type LoaderHandle = {
  /** Spins at full size. */
  setPlay: () => void;
  /** Shows how far a pull has come, from 0 (nothing is drawn) to 1. Of a burst of calls the last one counts. */
  setProgress: (progress: number) => void;
};

type Props = {
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  noZIndex?: boolean;
  /** Waits for its owner; otherwise it spins by itself. */
  controlled?: boolean;
  ref?: Ref<LoaderHandle>;
};

const PETALS = 8;

/** The spinner. */
export function Loader({size = 40, color, style, noZIndex, controlled = false, ref}: Props) {
  const {getColor} = useApp();
  const [progress, setProgress] = useState<number | 'playing'>(controlled ? 0 : 'playing');
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(pending.current), []);
  useImperativeHandle(
    ref,
    () => ({
      setPlay() {
        clearTimeout(pending.current);
        setProgress('playing');
      },
      setProgress(next) {
        clearTimeout(pending.current);
        pending.current = setTimeout(() => setProgress(next), 0);
      },
    }),
    [],
  );

  const isPlaying = progress === 'playing';
  const told = useTellsLoading(isPlaying);
  if (!progress) return <View />;
  const scale = isPlaying ? 1 : Math.min(1, progress + 0.6) ** 2;
  const box = [
    {width: size, height: size, alignSelf: 'center' as const, transform: [{scale}]},
    !noZIndex && {zIndex: 999},
    style,
  ];
  const petals = (
    <Petals size={size} color={color ?? getColor('qvYellow')} progress={isPlaying ? 1 : progress} />
  );
  if (!isPlaying) return <View style={box}>{petals}</View>;
  return (
    <Rotator {...told} style={box}>
      {petals}
    </Rotator>
  );
}

/** Eight petals around a centre, fading round the ring; a pull brings them out one after the other. */
const Petals = ({size, color, progress}: {size: number; color: string; progress: number}) => (
  <Svg width={size} height={size} viewBox="-20 -20 40 40">
    {Array.from({length: PETALS}, (_, index) => {
      // A pull is complete at half of its way.
      const shown = Math.min(1, Math.max(0, progress * 2 * PETALS - index));
      return (
        <Rect
          key={index}
          x={-2.2}
          y={-17}
          width={4.4}
          height={10}
          rx={2.2}
          fill={color}
          opacity={shown * (1 - (0.85 * index) / PETALS)}
          transform={`rotate(${(360 / PETALS) * index})`}
        />
      );
    })}
  </Svg>
);
