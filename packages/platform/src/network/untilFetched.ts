const PAUSE_MS = 1000;

/** An old version's parts may have left the server: then only a restart helps. */
async function isGone(address: string): Promise<boolean> {
  try {
    return (await fetch(address, { method: 'HEAD', cache: 'no-store' })).status === 404;
  } catch {
    return false;
  }
}

/**
 * For parts of the app that are fetched when they are first shown. If the connection is away just then, they come once it is
 * back: a part that fails would end the whole app, with what the user is writing.
 */
export async function untilFetched<Part>(load: () => Promise<Part>): Promise<Part> {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      const { request } = error as { request?: string }; // the address, when it was the fetching that failed
      if (!request || (await isGone(request))) {
        throw error;
      }
      await new Promise((resolve) => {
        setTimeout(resolve, PAUSE_MS);
      });
    }
  }
}
