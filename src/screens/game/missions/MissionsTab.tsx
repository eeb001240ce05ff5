import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {GameText} from '#/components/game/GameText';
import {ListFader} from '#/components/layout/ListFader';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {GameProps} from '../gameProps';
import {KindSwitch, type MissionKind} from './KindSwitch';
import {MissionRow} from './MissionRow';

/** The list reaches behind the switch, where it fades. */
const BEHIND_SWITCH = 45;

/** What brings points besides the claims: every day, once, and on the posts platform. */
export function MissionsTab({missions, play}: GameProps) {
  const {getStyle, lang} = useApp();
  const [kind, setKind] = useState<MissionKind>('daily');
  const list = missions[kind] ?? [];
  return (
    <View style={getStyle(styles.tab)}>
      <KindSwitch kind={kind} onChange={setKind} />
      <View style={getStyle(styles.room)}>
        <ListFader heightAdjust={BEHIND_SWITCH} style={{position: 'absolute'}}>
          {/* Another list comes in anew, from its beginning. */}
          <ScrollView
            key={kind}
            bounces={false}
            overScrollMode="never"
            showsVerticalScrollIndicator={false}
            style={getStyle(styles.scroller)}
            contentContainerStyle={getStyle(styles.list)}
          >
            {list.map((mission, index) => (
              <MissionRow
                key={mission.code}
                {...mission}
                index={index}
                onReward={play.tapMission}
                onName={play.goToMission}
              />
            ))}
            {list.length ? null : <GameText style={getStyle(styles.soon)}>{lang('farming.soon')}</GameText>}
          </ScrollView>
        </ListFader>
      </View>
    </View>
  );
}

const styles = styleTable({
  // It takes the room that is left, whatever the list's height.
  tab: {flexGrow: 1, flexBasis: 0},
  room: {flex: 1, marginTop: 8, zIndex: -1},
  scroller: {position: 'absolute', top: 0, bottom: 0, width: '100%'},
  list: {flexGrow: 1, gap: 4, paddingTop: 50, paddingBottom: 200, paddingHorizontal: 16},
  soon: {marginTop: '40%', fontSize: 32, lineHeight: 36, maxFontSize: 32, textAlign: 'center'},
});
