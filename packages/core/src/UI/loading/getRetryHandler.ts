interface Load {
  data?: unknown;
  isError: boolean;
  refetch: () => unknown;
}

/**
 * Returns the handler for the retry button of an error page, or `undefined` when no error page should be shown. It should be shown only if
 * some data was never loaded. `isError` is also true after a failed refresh in the background, but then the old data stays on the screen.
 */
export function getRetryHandler(...loads: readonly Load[]): (() => void) | undefined {
  const missing = loads.filter(({ data, isError }) => isError && data === undefined);
  const retry = () => {
    for (const { refetch } of missing) {
      refetch();
    }
  };
  return missing.length > 0 ? retry : undefined;
}

/** Whether a query has failed without ever loading data. Such queries are retried when the user returns to the app or goes online. */
export const hasFirstLoadFailed = ({ state }: { state: { status: string; data?: unknown } }): boolean =>
  state.status === 'error' && state.data === undefined;
