/** Ends a request with a status and a JSON body; thrown from anywhere below a route. */
export class Refusal extends Error {
  constructor(
    readonly status: 400 | 401 | 403 | 404 | 409 | 413 | 429 | 503,
    readonly body: Record<string, unknown>,
  ) {
    super(`Refused with ${status}`);
  }
}

/**
 * Refuses with a text for the user: the app shows the first of the `non_field_errors`.
 * Never with a 401: the app would try to renew its session, and sign out when that fails.
 */
export const refuse = (text: string): never => {
  throw new Refusal(400, { non_field_errors: [text] });
};
