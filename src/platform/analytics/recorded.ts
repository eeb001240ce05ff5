import type {AnalyticsService, Properties} from './service';

const MOST_REPORTS = 100;

type Report = {service: string; name: string; content: Properties | string};

/** The last reports that would have left the device, newest first. */
const recordedReports: Report[] = [];

/** A service whose own package is not part of the app yet: keeps what it would send. */
export function recorded(service: string, key: string | undefined): AnalyticsService {
  const record = (name: string, content: Properties | string) => {
    if (!key) return;
    recordedReports.unshift({service, name, content});
    recordedReports.length = Math.min(recordedReports.length, MOST_REPORTS);
  };
  return {
    isOn: Boolean(key),
    start: async () => record('start', ''),
    event: record,
    userProperties: properties => record('user properties', properties),
    error: record,
  };
}
