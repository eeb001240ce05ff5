import {useState} from 'react';
import {useWindowDimensions} from 'react-native';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {UserAvatar} from '#/components/people/UserAvatar';
import {ZoomPicture} from './ZoomPicture';

type Props = {
  /** It is open while there is one. */
  image?: string | null;
  /** Shows a user's picture in its circle. */
  userAvatar?: boolean;
  onClose: () => void;
};

const AVATAR = 320;

/** One picture over the whole screen. A tap closes it. */
export function ImageModal({image, userAvatar = false, onClose}: Props) {
  const {width, height} = useWindowDimensions();
  // The closed viewer fades out with its picture.
  const [shown, setShown] = useState(image);
  if (image && image !== shown) setShown(image);
  return (
    <ModalWrapper isVisible={Boolean(image)} onBackdropPress={onClose} onBackButtonPress={onClose}>
      {!shown ? null : userAvatar ? (
        <UserAvatar size={AVATAR} userPic={shown} />
      ) : (
        <ZoomPicture source={shown} width={width} height={height} onTap={onClose} />
      )}
    </ModalWrapper>
  );
}
