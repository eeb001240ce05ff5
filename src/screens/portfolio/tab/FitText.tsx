import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import type {StyleRecord} from '#/theme/styleTable';
import {textWidth} from '#/components/portfolio/textWidth';

type Props = {
  children: string;
  /** How wide the text may be. */
  room: number;
  style: StyleRecord;
};

/** A figure on one line, in smaller letters where it doesn't fit: a cut number would be a wrong one. */
export function FitText({children, room, style}: Props) {
  const {getStyle} = useApp();
  const own = getStyle(style);
  const size = Number(own.fontSize);
  const fontSize = Math.min(size, (size * room) / textWidth(children, size));
  return (
    <QVText plain numberOfLines={1} style={[own, {fontSize}]}>
      {children}
    </QVText>
  );
}
