/*
 * Lays a picture over a coloured place with an icon. The place takes its room by flex and the
 * picture is stretched absolutely over it, so the parent has to give the height. With a null or
 * empty source the place alone stays.
 */
import {StyleSheet, View} from 'react-native';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';

type Props = {source: string | null; isSteady?: boolean};

/** Fills its block with a picture; until it has come, with its place. */
export function BlockPicture({source, isSteady}: Props) {
  const {getColor, getStyle} = useApp();
  return (
    <>
      <View style={getStyle(styles.place)}>
        <Icon name="landscape" size={48} color={getColor('white')} />
      </View>
      {source ? (
        <QvBaseImage
          source={source}
          isSteady={isSteady}
          containerStyle={StyleSheet.absoluteFill}
          style={whole}
        />
      ) : null}
    </>
  );
}

/**
 * Kept outside the component, so it is the same object at each render.
 */
const whole = {width: '100%', height: '100%'} as const;

const styles = styleTable({
  place: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'light_medium'},
});
