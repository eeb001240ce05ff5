/** A request action that is sent once the device is online again; stored whole, as it was dispatched. */
export type HeldAction = {
  type: string;
  meta: {
    queueIfOffline: true;
    untilAccepted?: true;
    /** It has waited for its user after his session had ended. */
    wasSetAside?: true;
  };
};

type Marks = {
  /** Not only offline: it is sent again until the server has accepted it, in later runs, too. */
  untilAccepted?: true;
};

/** The same creator, whose actions wait while the device is offline and are sent when it is back. */
export const queued = <V, A extends {type: string}, T, F>(
  create: ((value: V) => A) & {type: T; field: F},
  marks: Marks = {},
) => {
  const {type, field} = create;
  const meta = {queueIfOffline: true as const, ...marks};
  return Object.assign((value: V) => ({...create(value), meta}), {type, field});
};
