/** The same creator, whose actions wait while the device is offline and are sent when it is back. */
export const queued = <V, A extends {type: string}, T, F>(
  create: ((value: V) => A) & {type: T; field: F},
) => {
  const {type, field} = create;
  return Object.assign((value: V) => ({...create(value), meta: {queueIfOffline: true as const}}), {
    type,
    field,
  });
};
