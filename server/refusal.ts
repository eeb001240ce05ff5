/** Thrown by a route: the client gets the status and {code, msg}. */
export class Refusal extends Error {
  constructor(
    readonly statusCode: number,
    readonly code: string,
    msg: string,
  ) {
    super(msg);
  }
}
