import { createEvent } from '@kelvo/platform/events';

interface Connection {
  /** Missing when the health ID was only added to the account. */
  accessToken?: string;
  refreshToken?: string;
  device?: number;
  /** What the broker says of the user. */
  idToken: string;
}

/** How a visit to the insurer ended. Whoever sent the user there listens, while the pages of the visit cover him. */
export const [emitGesundheitsIdConnected, useGesundheitsIdConnectedListener] = createEvent<Connection>('gesundheits-id-connected');
export const [emitGesundheitsIdCancel] = createEvent('gesundheits-id-cancel');
export const [emitGesundheitsIdError, useGesundheitsIdErrorListener] = createEvent<unknown>('gesundheits-id-error');
