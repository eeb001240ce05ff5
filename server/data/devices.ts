import {randomUUID} from 'node:crypto';
import type {World} from '../world';

/** When each device was first seen, in unix time by its token. */
const devices = () => new Map<string, number>();

/** A unix time as the server writes dates: "2024-12-31 23:59:59". */
export const dateText = (seconds: number) =>
  new Date(seconds * 1000).toISOString().slice(0, 19).replace('T', ' ');

/** The device's record; one without a token is new and gets one. */
export function deviceOf(world: World, deviceToken: string = randomUUID()) {
  const known = world.data(devices);
  if (!known.has(deviceToken)) known.set(deviceToken, world.seconds());
  return {deviceToken, createdAt: dateText(known.get(deviceToken)!)};
}
