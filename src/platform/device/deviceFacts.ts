import * as Application from 'expo-application';
import * as Device from 'expo-device';

/** What the support team needs to know about a device and its build; each fact is read when it is asked for. */
export const deviceFacts = {
  device: () => Device.productName ?? Device.modelId,
  brand: () => Device.brand,
  model: () => Device.modelName,
  system: () => Device.osName,
  systemVersion: () => Device.osVersion,
  buildNumber: () => Application.nativeBuildVersion,
  /** With which link the app was installed; only Android's store tells. */
  installReferrer: () => Application.getInstallReferrerAsync(),
  /** Milliseconds since the epoch. */
  firstInstallTime: async (): Promise<number | null> =>
    (await Application.getInstallationTimeAsync()).getTime(),
};
