import {useState} from 'react';
import {Pressable, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {WhenStill} from '#/components/paging/WhenStill';
import type {LegendEntry} from '#/model/folioLegend';
import {styleTable} from '#/theme/styleTable';
import {useApp} from '#/components/useApp';
import {ChartCenter} from './ChartCenter';
import {ChartLegend, legendHeight} from './ChartLegend';
import {sliceAngles, sliceAt} from './donut';
import {DonutChart, RING_AREA} from './DonutChart';

type Props = {
  /** Largest first. */
  legend: LegendEntry[];
  currencySymbol: string;
  /** A tap on the chosen coin in the middle of the ring. */
  onChartCenterPress: (entry: LegendEntry) => void;
};

/** What a portfolio consists of: a ring with a slice for each coin, and their shares below it. */
export function FolioChart({legend, currencySymbol, onChartCenterPress}: Props) {
  const {getStyle} = useApp();
  const [picked, setPicked] = useState({coins: '', index: -1});
  // With other coins, or in another order, a slice no longer stands for what the user chose.
  const coins = legend.map(({id}) => id).join();
  const active = picked.coins === coins ? picked.index : -1;
  const pick = (index: number) => setPicked({coins, index});

  const slices = sliceAngles(legend.map(({fakePercentage}) => fakePercentage));
  const tap = Gesture.Tap()
    .runOnJS(true)
    .onEnd(({x, y}) => {
      const index = sliceAt(slices, x - RING_AREA / 2, y - RING_AREA / 2);
      pick(index === active ? -1 : index);
    });
  return (
    <View style={getStyle(styles.block)}>
      <Pressable aria-hidden tabIndex={-1} onPress={() => pick(-1)} style={getStyle(styles.ground)} />
      <View style={getStyle(styles.area)}>
        <GestureDetector gesture={tap}>
          <View style={getStyle(styles.area)}>
            <DonutChart legend={legend} slices={slices} active={active} />
          </View>
        </GestureDetector>
        {active < 0 ? null : (
          <ChartCenter
            entry={legend[active]}
            currencySymbol={currencySymbol}
            onPress={() => onChartCenterPress(legend[active])}
          />
        )}
      </View>
      <WhenStill before={<View style={{height: legendHeight(legend.length)}} />}>
        <ChartLegend legend={legend} active={active} onPick={pick} />
      </WhenStill>
    </View>
  );
}

const styles = styleTable({
  block: {paddingTop: 16, alignItems: 'center'},
  ground: {position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, cursor: 'auto'},
  area: {width: RING_AREA, height: RING_AREA, alignItems: 'center', justifyContent: 'center'},
});
