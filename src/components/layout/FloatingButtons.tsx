import type {ReactNode} from 'react';
import {View} from 'react-native';
import {hex2rgba} from '#/theme/theme';
import {ButtonPair} from '../touch/ButtonPair';
import {useApp} from '../useApp';

/** What a screen's list leads to: one or two `shared` buttons over its faded lower edge. */
export function FloatingButtons({children}: {children: ReactNode}) {
  const {getColor} = useApp();
  return (
    <View
      style={{
        position: 'absolute',
        bottom: 0,
        left: 0,
        right: 0,
        paddingTop: 12,
        paddingHorizontal: 16,
        paddingBottom: 24,
        backgroundColor: hex2rgba(getColor('contentBackground'), 85),
        pointerEvents: 'box-none',
      }}
    >
      <ButtonPair gap={8} style={{pointerEvents: 'box-none'}}>
        {children}
      </ButtonPair>
    </View>
  );
}
