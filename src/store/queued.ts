/** The same creator, whose actions wait while the device is offline and are sent when it is back. */
export const queued =
  <V, A extends {type: string}>(create: (value: V) => A) =>
  (value: V) => ({...create(value), meta: {queueIfOffline: true as const}});
