const TIMEOUT_MS = 30_000;

/** The broker is not our server: it gets no token, and nobody waits for it without end. */
export const ask = (url: string, options?: RequestInit): Promise<Response> =>
  fetch(url, { ...options, signal: AbortSignal.timeout(TIMEOUT_MS) });
