/*
 * Lists what the confirmation step is about to drop, the device's portfolios first and the
 * account's after them, each with an icon for where it is kept.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {Folio} from '#/types/folio';

/** The portfolios that weren't ticked. */
export function RemovedFolios({local, cloud}: {local: Folio[]; cloud: Folio[]}) {
  const {getColor, getStyle} = useApp();
  // Makes the row renderer for one icon. The icon is part of the key, so an id of 5 gives
  // "cellphone 5" in one list and "cloud 5" in the other.
  const line = (icon: 'cellphone' | 'cloud') => (folio: Folio) => (
    <View key={`${icon} ${folio.id}`} style={getStyle(styles.line)}>
      <QVText plain style={[getStyle(styles.name), leadingEdge()]}>
        {folio.name}
      </QVText>
      <Icon name={icon} size={20} color={getColor('medium_light')} />
    </View>
  );
  return (
    <>
      {local.map(line('cellphone'))}
      {cloud.map(line('cloud'))}
    </>
  );
}

const styles = styleTable({
  line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
  name: {flexShrink: 1, fontSize: 14, lineHeight: 24, fontFamily: font(600), color: 'dark_white'},
});
