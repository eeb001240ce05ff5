/*
 * Pins its content to left-to-right by `dir`, unless the caller's props name another.
 */
import {View, type ViewProps} from 'react-native';
import type * as phone from './leftToRight';

const directed = {dir: 'ltr'} as ViewProps;

export const LeftToRight: typeof phone.LeftToRight = props => <View {...directed} {...props} />;
