import type {StyleProp, ViewStyle} from 'react-native';
import {parse, SvgAst, type JsxAST} from 'react-native-svg';

export type SvgPictureProps = {
  xml: string;
  /** The drawing keeps its proportions inside this box. */
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  /** One of the app's own drawings: nothing in it can do harm. */
  isOwn?: boolean;
};

// Lists show the same few drawings again and again.
const parsed = new Map<string, JsxAST | null>();

function astOf(xml: string) {
  if (!parsed.has(xml)) {
    try {
      parsed.set(xml, parse(xml));
    } catch {
      parsed.set(xml, null);
    }
  }
  return parsed.get(xml) ?? null;
}

/** A vector drawing. One that can't be read draws nothing. */
export const SvgPicture = ({xml, width, height, style}: SvgPictureProps) => (
  <SvgAst ast={astOf(xml)} override={{width, height, style}} />
);
