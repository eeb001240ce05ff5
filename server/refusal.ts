/** Thrown by a route: the client gets the status and {code, msg}, and what else the code needs. */
export class Refusal extends Error {
  constructor(
    readonly statusCode: number,
    readonly code: string,
    /** In English; users read the text of `data/messages.ts` where the code has one. */
    msg = code,
    readonly more: Record<string, unknown> = {},
  ) {
    super(msg);
  }
}
