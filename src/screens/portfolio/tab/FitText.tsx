import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import type {StyleRecord} from '#/theme/styleTable';

type Props = {
  children: string;
  /** How wide the text may be. */
  room: number;
  style: StyleRecord;
};

const narrow = /[.,:'’\s\u00A0-]/g;
/** The widths of digits and of separators, in parts of the font size. */
const DIGIT = 0.66;
const SEPARATOR = 0.3;

/** A figure on one line, in smaller letters where it doesn't fit: a cut number would be a wrong one. */
export function FitText({children, room, style}: Props) {
  const {getStyle} = useApp();
  const own = getStyle(style);
  const separators = children.match(narrow)?.length ?? 0;
  const width = (children.length - separators) * DIGIT + separators * SEPARATOR;
  const fontSize = Math.min(Number(own.fontSize), Math.floor((room / width) * 10) / 10);
  return (
    <QVText plain numberOfLines={1} style={[own, {fontSize}]}>
      {children}
    </QVText>
  );
}
