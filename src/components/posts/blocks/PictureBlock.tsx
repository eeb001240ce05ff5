import {StyleSheet, View} from 'react-native';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useSpoken} from '#/components/text/useSpoken';
import {Pressable} from '#/components/touch/Pressable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import type {PostBlockOf} from '#/types/selvar';
import {useMediaHeight} from './useMediaHeight';

type Props = {
  block: PostBlockOf<'image'>;
  /** Receives the address of the tapped picture. */
  onPicture?: (address: string) => void;
};

/** A picture; until it has come, its place. */
export function PictureBlock({block: {value}, onPicture}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  const height = useMediaHeight();
  return (
    <Pressable
      aria-label={say('picture')}
      onPress={() => value && onPicture?.(value)}
      style={[getStyle(styles.block), {height}]}
    >
      <View style={getStyle(styles.place)}>
        <Icon name="landscape" size={48} color={getColor('white')} />
      </View>
      {value ? <QvBaseImage source={value} containerStyle={StyleSheet.absoluteFill} style={whole} /> : null}
    </Pressable>
  );
}

const whole = {width: '100%', height: '100%'} as const;

const styles = styleTable({
  block: {marginVertical: 4, borderRadius: 8, overflow: 'hidden'},
  place: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'light_medium'},
});
