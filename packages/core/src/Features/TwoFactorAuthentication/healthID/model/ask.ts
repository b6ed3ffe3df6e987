const TIMEOUT_MS = 30_000;

/** Sends a request to the broker. The broker is not our server, so it gets no access token, and the request has a timeout. */
export const ask = (url: string, options?: RequestInit): Promise<Response> =>
  fetch(url, { ...options, signal: AbortSignal.timeout(TIMEOUT_MS) });
