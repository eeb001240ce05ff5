import {useState, type ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import Svg, {Line} from 'react-native-svg';
import {Loader} from '#/components/loaders/Loader';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {LeftToRight} from '#/platform/drawing/leftToRight';
import {styleTable} from '#/theme/styleTable';
import {font, hex2rgba} from '#/theme/theme';
import {axisLabels, CHART_HEIGHT, heightScale, textWidth, type Range} from './chartGeometry';

/** The room in which a chart draws: all of its width, the part left of the labels, and the height of each value. */
export type Plot = {width: number; plotWidth: number; yOf: (value: number) => number};

type Props = {
  range: Range;
  /** Decimals of labels from a thousand on. */
  shortDecimals: number;
  isEmpty: boolean;
  isLoading: boolean;
  children: (plot: Plot) => ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The value axis with its lines, around what a chart draws; in its place or over it what there is to wait for. */
export function ChartFrame({range, shortDecimals, isEmpty, isLoading, children, style}: Props) {
  const {getColor} = useApp();
  const [width, setWidth] = useState(0);
  const isDrawn = width > 0 && !isEmpty;
  return (
    // Time runs from left to right in every language.
    <LeftToRight style={[still.box, style]} onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}>
      {isDrawn ? (
        <Axis width={width} range={range} shortDecimals={shortDecimals}>
          {children}
        </Axis>
      ) : null}
      {isEmpty && !isLoading ? <ChartEmpty /> : null}
      {isLoading ? (
        <View style={[still.veil, {backgroundColor: hex2rgba(getColor('contentBackground'), 70)}]}>
          <Loader />
        </View>
      ) : null}
    </LeftToRight>
  );
}

function Axis({
  width,
  range,
  shortDecimals,
  children,
}: Pick<Props, 'range' | 'shortDecimals' | 'children'> & {width: number}) {
  const {getColor, getStyle} = useApp();
  const labels = axisLabels(range, shortDecimals);
  const yOf = heightScale(range);
  const {fontSize, lineHeight} = getStyle(styles.label);
  const longest = Math.max(...labels.map(({text}) => text.length));
  const plotWidth = Math.floor(width - textWidth(longest, fontSize!, 0.6) - 6);
  return (
    <>
      <Svg width={width} height={CHART_HEIGHT} style={still.lines}>
        {labels.map(({value}) => {
          // In the middle of a pixel, so that the line is sharp.
          const y = Math.floor(yOf(value)) + 0.5;
          return <Line key={value} x2={plotWidth} y1={y} y2={y} stroke={getColor('qvLight')} />;
        })}
      </Svg>
      {labels.map(({value, text}) => (
        <QVText
          key={value}
          numberOfLines={1}
          style={[getStyle(styles.label), {top: yOf(value) - lineHeight! / 2, left: plotWidth + 6}]}
        >
          {text}
        </QVText>
      ))}
      {children({width, plotWidth, yOf})}
    </>
  );
}

function ChartEmpty({style}: {style?: StyleProp<ViewStyle>}) {
  const {getStyle, lang} = useApp();
  return (
    <View style={[still.empty, style]}>
      <QVText style={getStyle(styles.empty)}>{lang('coinMarketCap.char.noData')}</QVText>
    </View>
  );
}

const still = StyleSheet.create({
  box: {height: CHART_HEIGHT},
  lines: {position: 'absolute', top: 0, left: 0, overflow: 'visible', pointerEvents: 'none'},
  veil: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  empty: {flex: 1, alignItems: 'center', justifyContent: 'center'},
});

const styles = styleTable({
  label: {position: 'absolute', fontSize: 10, lineHeight: 12, fontFamily: font(400), color: 'qvLight'},
  empty: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_light', textAlign: 'center'},
});
