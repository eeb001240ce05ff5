import {generateUID} from '../running/generateUID';
import type {AmplitudeClient} from './amplitudeClient';
import type {AnalyticsService} from './service';

// The service tells devices apart by a name that the app makes up at each start.
const ids = {device_id: generateUID()};

/** One project of Amplitude. Its package is loaded only when there is a key for it. */
export function amplitude(apiKey: string | undefined): AnalyticsService {
  let client: AmplitudeClient | undefined;
  return {
    isOn: Boolean(apiKey),
    deviceId: ids.device_id,
    async start() {
      if (!apiKey) return;
      const {AmplitudeClient: Client} = await import('./amplitudeClient');
      const opened = new Client();
      await opened.open(apiKey);
      client = opened;
    },
    event: (name, properties) => client?.track(name, properties, ids),
    userProperties: properties => client?.describeUser(properties, ids),
    error: () => {},
  };
}
