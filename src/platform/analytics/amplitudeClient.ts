/*
 * Fits Amplitude's core package to the app: open() sets up sending by fetch, and describeUser()
 * sends all properties as one identify call.
 */
import {
  AmplitudeCore,
  Config,
  Destination,
  FetchTransport,
  Identify,
  MemoryStorage,
} from '@amplitude/analytics-core';
import type {Properties} from './service';

/** The service's own client, which gathers events and repeats what failed. */
export class AmplitudeClient extends AmplitudeCore {
  async open(apiKey: string) {
    // Events wait in memory only, so those unsent when the app ends are lost.
    const storageProvider = new MemoryStorage<never>();
    await this._init(new Config({apiKey, storageProvider, transportProvider: new FetchTransport()}));
    await this.add(new Destination()).promise;
  }

  describeUser(properties: Properties, ids: Parameters<AmplitudeCore['track']>[2]) {
    const changes = new Identify();
    for (const [name, value] of Object.entries(properties)) changes.set(name, value);
    this.identify(changes, ids);
  }
}
