/*
 * Offers three servers as radio buttons and marks the one in use. The mark comes from api_url in
 * the store, and a press hands the choice to chooseServer, which stores it and restarts the app.
 * Nothing is selected locally in between.
 */
import {View} from 'react-native';
import {Radio} from '#/components/controls/Radio';
import {QVText} from '#/components/text/QVText';
import {Pressable} from '#/components/touch/Pressable';
import {useApp} from '#/components/useApp';
import {settings} from '#/settings';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {chooseServer} from './developerTools';
import {Block} from './ToolBlocks';

/**
 * These addresses serve both as the visible text and as React keys, so they must differ from one
 * another.
 */
const {main, staging, preRelease} = settings.servers;
/** Production is stored as no choice. */
const servers = [
  {address: main, stored: null},
  {address: staging, stored: staging},
  {address: preRelease, stored: preRelease},
];

/** The main server; the app starts anew with the chosen one. */
export function ServerChoice() {
  const {getStyle} = useApp();
  // Any falsy value is folded into null so that it equals the `stored` of the main server;
  // undefined would match no row. An address outside the list leaves all three radios unchecked.
  const chosen = useAppSelector(({app}) => app.api_url) || null;
  return (
    <Block>
      <QVText style={getStyle(styles.warning)}>
        При смене сервера c/на Debug токен устройства будет сброшен. API Selvar всегда остаётся PROD.
      </QVText>
      {servers.map(({address, stored}) => {
        // The radio and the address beside it share this handler. It passes `stored` and not
        // `address`, so a press on the main server writes null, which the comparison with `chosen`
        // relies on. The promise is dropped because nothing here waits for the restart.
        const choose = () => void chooseServer(stored);
        return (
          <View key={address} style={getStyle(styles.row)}>
            <Radio aria-label={address} checked={stored === chosen} onCheck={choose} />
            <Pressable onPress={choose} style={{flexShrink: 1}}>
              <QVText plain style={[getStyle(styles.address), stored === chosen && getStyle(styles.chosen)]}>
                {address}
              </QVText>
            </Pressable>
          </View>
        );
      })}
    </Block>
  );
}

const styles = styleTable({
  warning: {fontSize: 13, lineHeight: 18, fontFamily: font(400), color: 'qvRed'},
  row: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12},
  address: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  chosen: {fontFamily: font(700)},
});
