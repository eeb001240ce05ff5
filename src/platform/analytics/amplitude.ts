import {generateUID} from '../running/generateUID';
import {storage} from '../storage/storage';
import type {AmplitudeClient} from './amplitudeClient';
import type {AnalyticsService} from './service';

/** The names under which all projects know this device and its user. */
const ids: {device_id?: string; user_id?: string} = {};

/** The device's name is made up at the first start and kept, or each start would count as a new device. */
async function nameDevice() {
  try {
    const held = await storage.getItem('analytics-device');
    ids.device_id ??= held ?? generateUID();
    if (held === null) await storage.setItem('analytics-device', ids.device_id);
  } catch {
    // A name for this run only: the kept one may just not be readable now.
    ids.device_id ??= generateUID();
  }
}

/** One project of Amplitude. Its package is loaded only when there is a key for it. */
export function amplitude(apiKey: string | undefined): AnalyticsService {
  let client: AmplitudeClient | undefined;
  return {
    isOn: Boolean(apiKey),
    get deviceId() {
      return ids.device_id;
    },
    async start() {
      if (!apiKey) return;
      await nameDevice();
      const {AmplitudeClient: Client} = await import('./amplitudeClient');
      const opened = new Client();
      await opened.open(apiKey);
      client = opened;
    },
    event: (name, properties) => client?.track(name, properties, ids),
    setUser: id => {
      ids.user_id = id;
    },
    userProperties: properties => client?.describeUser(properties, ids),
    error: () => {},
  };
}
