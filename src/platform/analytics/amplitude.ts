import {isBehind, onLifeState} from '../device/lifeState';
import {generateUID} from '../running/generateUID';
import {storage} from '../storage/storage';
import type {AmplitudeClient} from './amplitudeClient';
import type {AnalyticsService, Properties} from './service';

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

/** Who is away for longer comes back to a new session; in milliseconds. */
const LONGEST_ABSENCE = 5 * 60 * 1000;

/** One project of Amplitude. Its package is loaded only when there is a key for it. */
export function amplitude(apiKey: string | undefined): AnalyticsService {
  let opened = (_: AmplitudeClient | null) => {};
  const client = new Promise<AmplitudeClient | null>(resolve => (opened = resolve));

  /** When the session began, which is also its name. */
  let session: number | undefined;

  /** What is reported before the service has started waits for it. */
  async function send(
    step: (client: AmplitudeClient, ids: Parameters<AmplitudeClient['track']>[2]) => void,
    time = Date.now(),
  ) {
    const session_id = (session ??= time);
    const ready = apiKey && (await client);
    if (ready) step(ready, {device_id: await deviceId(), user_id: userId, session_id, time});
  }
  const event = (name: string, properties: Properties, time?: number) =>
    void send((ready, ids) => ready.track(name, properties, ids), time);

  function followSessions() {
    let leftAt = isBehind() ? Date.now() : undefined;
    event('session_start', {}, session);
    onLifeState(state => {
      if (state !== 'active') {
        leftAt ??= Date.now();
        return;
      }
      if (leftAt && Date.now() - leftAt > LONGEST_ABSENCE) {
        event('session_end', {}, leftAt);
        session = undefined;
        event('session_start', {});
      }
      leftAt = undefined;
    });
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
        followSessions();
      } catch (error) {
        opened(null);
        throw error;
      }
    },
    event,
    setUser: id => {
      userId = id;
    },
    userProperties: properties => void send((ready, ids) => ready.describeUser(properties, ids)),
    error: () => {},
  };
}
