import MaskedView from '@react-native-masked-view/masked-view';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {SvgXml} from 'react-native-svg';

export type SvgMaskProps = {
  /** The mask's drawing: the children show where it is opaque, and at its opacity. */
  svg: string;
  children: ReactNode;
};

/** Fills its parent with children that show only through a drawing. */
export const SvgMask = ({svg, children}: SvgMaskProps) => (
  <MaskedView style={StyleSheet.absoluteFill} maskElement={<SvgXml xml={svg} />}>
    {children}
  </MaskedView>
);
