import {randomUUID} from 'node:crypto';
import type {World} from '../world';

type Device = {
  /** Unix seconds of its first call. */
  since: number;
  /** Who was signed in on it at its last start. */
  userId: number | null;
};

const makeDevices = () => new Map<string, Device>();

/** The device with this token; an unknown one was never seen before. */
export function deviceOf(world: World, token: string): Device {
  const devices = world.data(makeDevices);
  const device = devices.get(token) ?? {since: world.seconds(), userId: null};
  devices.set(token, device);
  return device;
}

/** A unix time as the server writes dates: "2024-12-31 23:59:59". */
const dateText = (seconds: number) => new Date(seconds * 1000).toISOString().slice(0, 19).replace('T', ' ');

/** Notes a start, and gives a new device its token. */
export function startOn(world: World, knownToken: string | undefined, userId: number | null) {
  const deviceToken = knownToken || randomUUID();
  const device = deviceOf(world, deviceToken);
  device.userId = userId;
  return {deviceToken, createdAt: dateText(device.since)};
}
