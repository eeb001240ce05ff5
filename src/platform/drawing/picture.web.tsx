import {Asset} from 'expo-asset';
import {View} from 'react-native';
import type * as phone from './picture';
import {useFailedPicture} from './useFailedPicture';

type Source = phone.PictureProps['source'];

const addressOf = (source: Source) =>
  typeof source === 'number'
    ? Asset.fromModule(source).uri
    : typeof source === 'string'
      ? source
      : source?.uri;

// The browser's own picture: lists draw hundreds of them.
export const Picture: typeof phone.Picture = ({
  source,
  style,
  resizeMode = 'cover',
  gray = false,
  isSteady = false,
  onFail,
}) => {
  const address = addressOf(source);
  const {hasFailed, onError} = useFailedPicture(address);
  return (
    <View style={[style, {overflow: 'hidden'}]}>
      {address && !hasFailed ? (
        <img
          // The same element shows its old picture until the new one has come.
          key={isSteady ? null : address}
          src={address}
          alt=""
          draggable={false}
          onError={() => {
            onError();
            onFail?.();
          }}
          style={{
            width: '100%',
            height: '100%',
            objectFit: resizeMode,
            filter: gray ? 'grayscale(1)' : undefined,
          }}
        />
      ) : null}
    </View>
  );
};

/** The browser looks after its memory itself. */
export const clearPictureMemory: typeof phone.clearPictureMemory = () => {};
