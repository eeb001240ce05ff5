import {generateUID} from '../running/generateUID';
import {storage} from '../storage/storage';
import type {AmplitudeClient} from './amplitudeClient';
import type {AnalyticsService} from './service';

/** The device's name is made up at the first start and kept, or each start would count as a new device. */
async function nameOfDevice() {
  const made = generateUID();
  try {
    const held = await storage.getItem('analytics-device');
    if (held === null) await storage.setItem('analytics-device', made);
    return held ?? made;
  } catch {
    // A name for this run only: the kept one may just not be readable now.
    return made;
  }
}

// All projects know the device and its user by the same names.
let device: Promise<string> | undefined;
const deviceId = () => (device ??= nameOfDevice());
let userId: string | undefined;

/** One project of Amplitude. Its package is loaded only when there is a key for it. */
export function amplitude(apiKey: string | undefined): AnalyticsService {
  let opened = (_: AmplitudeClient | null) => {};
  const client = new Promise<AmplitudeClient | null>(resolve => (opened = resolve));

  /** What is reported before the service has started waits for it. */
  async function send(step: (client: AmplitudeClient, ids: Parameters<AmplitudeClient['track']>[2]) => void) {
    const time = Date.now();
    const ready = apiKey && (await client);
    if (ready) step(ready, {device_id: await deviceId(), user_id: userId, time});
  }

  return {
    isOn: Boolean(apiKey),
    deviceId,
    async start() {
      if (!apiKey) return;
      try {
        const {AmplitudeClient: Client} = await import('./amplitudeClient');
        const started = new Client();
        await started.open(apiKey);
        opened(started);
      } catch (error) {
        opened(null);
        throw error;
      }
    },
    event: (name, properties) => void send((ready, ids) => ready.track(name, properties, ids)),
    setUser: id => {
      userId = id;
    },
    userProperties: properties => void send((ready, ids) => ready.describeUser(properties, ids)),
    error: () => {},
  };
}
