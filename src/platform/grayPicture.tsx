import {View} from 'react-native';
import {FeColorMatrix, Filter, Image, Svg} from 'react-native-svg';
import type {PictureProps} from './picture';

const fits = {cover: 'xMidYMid slice', contain: 'xMidYMid meet', fill: 'none'} as const;

/** A picture without its colours. The iPhone's views know no such filter, but its drawings do. */
export const GrayPicture = ({source, style, resizeMode = 'cover'}: PictureProps) => (
  <View style={[style, {overflow: 'hidden'}]}>
    <Svg width="100%" height="100%">
      <Filter id="gray">
        <FeColorMatrix type="saturate" values={0} />
      </Filter>
      {source === null ? null : (
        <Image
          href={source}
          width="100%"
          height="100%"
          preserveAspectRatio={fits[resizeMode]}
          filter="url(#gray)"
        />
      )}
    </Svg>
  </View>
);
