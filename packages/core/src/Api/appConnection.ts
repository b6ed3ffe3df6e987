/** What the API layer needs from the rest of the app. The store passes it to `connectApi` when it is created. */
export interface AppConnection {
  dispatch(action: { type: string }): void;
  getState(): {
    accountInfo: { programType?: string | null; email?: string; nickname?: string };
    articles?: { isPreviewMode?: boolean };
  };
  /** Called with the new access token when a request was refused with 401 and the session was renewed. */
  tokenRenewed(token: string): void;
  /** Called when any request is answered with 451: the server is closed for maintenance. */
  locked(): void;
  /** Signs the user out and restarts the app. */
  resetApp(): Promise<void>;
}

let connection: AppConnection | undefined;

export function connectApi(app: AppConnection): void {
  connection = app;
}

export const connectedApp = (): AppConnection | undefined => connection;
