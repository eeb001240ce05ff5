/*
 * Shows the kinds of missions as tabs, with a marker lying over the chosen one. The parent owns
 * the choice: a tap only calls `onChange`, and the marker moves when the new `kind` comes back.
 * The marker is a second, brighter copy of the chosen label, hidden from screen readers, as the
 * tabs already speak for it.
 */
import {useEffect} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {GameButton} from '#/components/game/GameButton';
import {GameFrame} from '#/components/game/GameFrame';
import {GameText} from '#/components/game/GameText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {TextKey} from '#/translations';
import type {FarmingMissionLists} from '#/types/farming';
import {utils} from '#/utils';

export type MissionKind = keyof FarmingMissionLists;

/**
 * The type demands a label for each kind, so a new one can't be forgotten here. The order of the
 * entries is the order of the tabs.
 */
const labels: Record<MissionKind, TextKey> = {
  daily: 'farming.missions.daily',
  'one-time': 'farming.missions.single',
  selvar: 'farming.missions.selvar',
};
/**
 * `Object.keys` gives plain strings, hence the cast.
 */
const kinds = Object.keys(labels) as MissionKind[];

const SLIDE = 300;

type Props = {kind: MissionKind; onChange: (kind: MissionKind) => void};

/** A shining marker slides to the chosen kind of missions. */
export function KindSwitch({kind, onChange}: Props) {
  const {getStyle, lang} = useApp();
  // In percent of the marker's own width, which is one tab: the third kind has index 2 and gives
  // 200, or -200 in right-to-left layouts.
  const place = kinds.indexOf(kind) * (utils.isRTL() ? -100 : 100);
  // Starting at the chosen place keeps the marker from sliding in when the switch first appears.
  const shift = useSharedValue(place);
  useEffect(() => shift.set(withTiming(place, {duration: SLIDE})), [place, shift]);
  const sliding = useAnimatedStyle(() => ({transform: [{translateX: `${shift.get()}%`}]}));
  return (
    <View role="tablist" style={getStyle(styles.place)}>
      <GameFrame thinBorder />
      <View style={getStyle(styles.row)}>
        {kinds.map(each => (
          <Pressable
            key={each}
            role="tab"
            aria-selected={each === kind}
            onPress={() => onChange(each)}
            style={getStyle(styles.tab)}
          >
            <GameText fits flat style={getStyle(styles.label)}>
              {lang(labels[each])}
            </GameText>
          </Pressable>
        ))}
      </View>
      <Animated.View aria-hidden style={[marker, sliding]}>
        <GameButton
          label={lang(labels[kind])}
          style={{flex: 1}}
          labelStyle={[getStyle(styles.marked), lowShadow]}
        />
      </Animated.View>
    </View>
  );
}

/**
 * A third of the width fits three kinds and must change with their number. Without `pointerEvents:
 * 'none'` the marker would take the taps meant for the tab beneath.
 */
const {marker} = StyleSheet.create({
  marker: {position: 'absolute', top: 0, bottom: 0, start: 0, width: '33.33%', pointerEvents: 'none'},
});

const lowShadow = {textShadowOffset: {width: 0, height: 2}};

/**
 * Shared by the tabs and the marker, so that the text keeps its size when the marker arrives.
 */
const label = {fontSize: 20, lineHeight: 40, maxFontSize: 20, paddingHorizontal: 12} as const;

const styles = styleTable({
  place: {marginHorizontal: 16},
  row: {position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, flexDirection: 'row'},
  tab: {flex: 1, justifyContent: 'center'},
  label: {...label, color: 'qvMedium', textAlign: 'center'},
  marked: label,
});
