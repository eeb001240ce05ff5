export type Properties = Record<string, string | number | boolean>;

/** What the app asks of every analytics service. A service without its key does nothing. */
export type AnalyticsService = {
  /** Whether it has its key. */
  isOn: boolean;
  /** The name under which the service knows this device. */
  deviceId?: () => Promise<string>;
  /** A service that fails to start sends nothing; the app goes on. */
  start: () => Promise<void>;
  /** Names the user from now on; only some services ask for it. */
  setUser?: (id: string) => void;
  event: (name: string, properties: Properties) => void;
  userProperties: (properties: Properties) => void;
  error: (kind: string, message: string) => void;
};
