/** What the server calls need of the app above them. The store fills it when it is made. */
export interface AppConnection {
  dispatch(action: { type: string }): void;
  getState(): {
    accountInfo: { programType?: string | null; email?: string; nickname?: string };
    articles?: { isPreviewMode?: boolean };
  };
  /** The session has a new access token. */
  tokenRenewed(token: string): void;
  /** The server is closed for maintenance, whatever it was asked. */
  locked(): void;
  /** Signs out and restarts. */
  resetApp(): Promise<void>;
}

let connection: AppConnection | undefined;

export function connectApi(app: AppConnection): void {
  connection = app;
}

export const connectedApp = (): AppConnection | undefined => connection;
