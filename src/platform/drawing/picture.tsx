import {Image, type ImageSource, type ImageStyle} from 'expo-image';
import {View, type StyleProp} from 'react-native';
import {FeColorMatrix, Filter, Image as DrawnImage, Svg} from 'react-native-svg';
import {useFailedPicture} from './useFailedPicture';

export type PictureProps = {
  /** A built-in picture, or an address. */
  source: number | ImageSource | string | null;
  style?: StyleProp<ImageStyle>;
  resizeMode?: 'cover' | 'contain' | 'fill';
  /** Draws it without its colours. */
  gray?: boolean;
  /** The old one stands until a new one has come. Rows of lists change their pictures, and must not show another's. */
  isSteady?: boolean;
  /** It can't be had. */
  onFail?: () => void;
};

const fits = {cover: 'xMidYMid slice', contain: 'xMidYMid meet', fill: 'none'} as const;

/** The iPhone's views know no filter that takes the colours away, but its drawings do. */
const GrayPicture = ({source, style, resizeMode = 'cover'}: PictureProps) => (
  <View style={[style, {overflow: 'hidden'}]}>
    <Svg width="100%" height="100%">
      <Filter id="gray">
        <FeColorMatrix type="saturate" values={0} />
      </Filter>
      {source === null ? null : (
        <DrawnImage
          href={source as string | number}
          width="100%"
          height="100%"
          preserveAspectRatio={fits[resizeMode]}
          filter="url(#gray)"
        />
      )}
    </Svg>
  </View>
);

const keyOf = (source: PictureProps['source']) => (typeof source === 'object' ? source?.uri : String(source));

/** Gives back the memory that shown pictures take; they stay on the device. */
export const clearPictureMemory = () => void Image.clearMemoryCache();

/** A picture from the app or the network, kept on the device once it was loaded. */
export function Picture({
  source,
  style,
  resizeMode = 'cover',
  gray = false,
  isSteady = false,
  onFail,
}: PictureProps) {
  const key = keyOf(source);
  const {hasFailed, onError} = useFailedPicture(key);
  return gray ? (
    <GrayPicture source={source} style={style} resizeMode={resizeMode} />
  ) : (
    <Image
      source={hasFailed ? null : source}
      recyclingKey={isSteady ? null : key}
      onError={() => {
        onError();
        onFail?.();
      }}
      style={style}
      contentFit={resizeMode}
      cachePolicy="memory-disk"
      transition={0}
    />
  );
}
