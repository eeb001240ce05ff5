import {useWindowDimensions, View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable, type StyleRecord} from '#/theme/styleTable';
import {textWidth} from './textWidth';

type Props = {
  /** At the start of the line, and at its end. */
  figures: [string, string];
  /** What the screen's width holds beside the line. */
  sides: number;
  style: StyleRecord;
};

const GAP = 8;

/** Two figures on one line, in smaller letters where they don't fit: a cut number would be a wrong one. */
export function FigurePair({figures, sides, style}: Props) {
  const {getStyle} = useApp();
  const own = getStyle(style);
  const room = useWindowDimensions().width - sides - GAP;
  const width = textWidth(figures.join(''), Number(own.fontSize));
  const fontSize = Number(own.fontSize) * Math.min(1, room / width);
  return (
    <View style={getStyle(styles.row)}>
      {figures.map((figure, side) => (
        <QVText key={side} numberOfLines={1} style={[own, {fontSize}]}>
          {figure}
        </QVText>
      ))}
    </View>
  );
}

const styles = styleTable({
  row: {flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', columnGap: GAP},
});
