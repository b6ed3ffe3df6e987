interface Load {
  data?: unknown;
  isError: boolean;
  refetch: () => unknown;
}

/**
 * What was loaded stays on the screen, whatever becomes of a refresh in the background: somebody is reading, or cooking. An error page
 * is right only where something was never loaded. Then this gives what its button does; `isError` alone doesn't tell.
 */
export function retryOfMissing(...loads: readonly Load[]): (() => void) | undefined {
  const missing = loads.filter(({ data, isError }) => isError && data === undefined);
  const retry = () => {
    for (const { refetch } of missing) {
      refetch();
    }
  };
  return missing.length > 0 ? retry : undefined;
}

/** Such a query is asked again when the user or the network comes back. */
export const hasFirstLoadFailed = ({ state }: { state: { status: string; data?: unknown } }): boolean =>
  state.status === 'error' && state.data === undefined;
