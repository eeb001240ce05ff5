/*
 * Shows facts about the build and the device as labelled rows. BuildFacts draws from values that
 * are there at once, while DeviceIds mixes fields of the store with four values that are read
 * asynchronously after mounting. Those four pass through useLater, so their rows start empty and
 * each fills in when its own promise fulfils.
 */
import {useEffect, useState} from 'react';
import {getUserIP} from '#/client/address';
import {analyticsServices} from '#/platform/analytics/services';
import {deviceFacts} from '#/platform/device/deviceFacts';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {utils} from '#/utils';
import {Block, Fact} from './ToolBlocks';

const yesOrNo = (value: boolean) => (value ? 'Да' : 'Нет');
/**
 * The input is in seconds and Date counts milliseconds: 1700000000 becomes 1700000000000 before it
 * is formatted for the device's locale.
 */
const dateTime = (seconds: number) => new Date(seconds * 1000).toLocaleString();

export function BuildFacts() {
  const isMigrated = useAppSelector(({app}) => app.is_migrated);
  return (
    <Block>
      <Fact label="Ver" value={`${utils.getVersion()} build ${deviceFacts.buildNumber() ?? ''}`} />
      <Fact label="Тип сборки:" value={utils.isDebug() ? 'DEBUG' : 'ПРОД'} />
      <Fact label="Миграция с Quorvin 4:" value={yesOrNo(isMigrated)} />
      <Fact label="Начало текущей сессии в приложении:" value={dateTime(utils.timeStarted)} />
    </Block>
  );
}

/** A value that takes a while; empty until then, and when it can't be read. */
function useLater<T>(read: () => Promise<T>) {
  // A pending read and a failed one are both null to the caller, and the empty rejection handler
  // keeps a failure from surfacing as an unhandled rejection. An inline arrow passed as `read`
  // would be a new function on each render and would start the read again each time.
  const [value, setValue] = useState<T | null>(null);
  // `read` is one of the functions below, which never change.
  useEffect(() => void read().then(setValue, () => {}), [read]);
  return value;
}

const readAddress = () => getUserIP();
/**
 * If the service has no deviceId method, the optional call gives undefined, which Fact shows as
 * empty text.
 */
const readProfile = async () => analyticsServices.metrica.deviceId?.();
/** The tokens themselves are not kept. */
const readTokenEnd = async () => {
  // Without a token the result is null. DeviceIds tests the number for truth, so null, 0 and NaN
  // all hide the block with the expiry.
  const {auth_token, tokenActualization} = await utils.retrieveAuthTokens();
  return auth_token ? Number(tokenActualization) : null;
};

/** What this device is known by. `needsSync`: changed settings wait for their upload. */
export function DeviceIds({needsSync}: {needsSync: boolean}) {
  const app = useAppSelector(state => state.app);
  const advertising = useLater(utils.getAdvertisingInfo);
  const profile = useLater(readProfile);
  const address = useLater(readAddress);
  const tokenEnd = useLater(readTokenEnd);
  return (
    <>
      <Block>
        <Fact label="Device token:" value={app.device_token} />
        <Fact label="Advertising ID:" value={advertising?.advertisingId} />
        <Fact label="AppMetrica profile:" value={profile} />
        <Fact label="Push-токен:" value={app.push_token} />
        <Fact label="Количество запусков приложения:" value={app.app_start_counter} />
        <Fact
          label="Фактор скалирования шрифта исходя из размера экрана:"
          value={utils.getFontScale().toFixed(2)}
        />
        <Fact label="Ожидается отправка настроек:" value={yesOrNo(needsSync)} />
        <Fact label="Внешний IP:" value={address} />
        <Fact label="Playmarket install referrer:" value={app.google_install_referrer} />
      </Block>
      {tokenEnd ? (
        <Block>
          <Fact label="Время жизни токена (до)" value={dateTime(tokenEnd)} />
        </Block>
      ) : null}
    </>
  );
}
