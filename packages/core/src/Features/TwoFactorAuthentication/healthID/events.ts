import { createEvent } from '@kelvo/platform/events';

interface Connection {
  /** Missing when the health ID was only added to the account. */
  accessToken?: string;
  refreshToken?: string;
  device?: number;
  /** The ID token from the identity broker. */
  idToken: string;
}

/** Events for the end of a sign-in at the insurer. The screen that started the sign-in stays mounted below and listens to them. */
export const [emitGesundheitsIdConnected, useGesundheitsIdConnectedListener] = createEvent<Connection>('gesundheits-id-connected');
export const [emitGesundheitsIdCancel] = createEvent('gesundheits-id-cancel');
export const [emitGesundheitsIdError, useGesundheitsIdErrorListener] = createEvent<unknown>('gesundheits-id-error');
