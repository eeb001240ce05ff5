import type {ReactNode} from 'react';
import {View} from 'react-native';

/** Lies around everything drawn. Phones mirror the layout themselves. */
export const LayoutRoot = ({children}: {children: ReactNode}) => <View style={{flex: 1}}>{children}</View>;
