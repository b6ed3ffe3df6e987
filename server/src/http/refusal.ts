/** Ends a request with a status and a JSON body; thrown from anywhere below a route. */
export class Refusal extends Error {
  constructor(
    readonly status: 400 | 401 | 403 | 404 | 409 | 413,
    readonly body: Record<string, unknown>,
  ) {
    super(`Refused with ${status}`);
  }
}
