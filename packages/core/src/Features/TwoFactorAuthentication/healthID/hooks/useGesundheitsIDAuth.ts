/*
 * Takes the user to the insurer and finishes the sign-in when the app is opened again through a
 * link. `startAuth` ends once the insurer's page is shown; the link listener then runs `finish`,
 * which exchanges the link for an ID token, passes it to our server and reports the result. The
 * two halves share only the `state` and `refusal` of this hook, so it must stay mounted in
 * between.
 */
import { isSafeLink, onLink, openBeside } from '@kelvo/platform/links';
import { useEffect, useEffectEvent, useState } from 'react';

import { setPreferedProvider } from '../../../../Api';
import { getServerMessage } from '../../failedRequest';
import { emitGesundheitsIdError } from '../events';
import { authWithBackend, type HealthIDPurpose, type HealthIDSession, type Provider } from '../model/authWithBackend';
import { executeAuthRequest, executeCodeExchange } from '../model/broker';

interface Options {
  provider: Provider;
  authType: HealthIDPurpose;
  onSuccess?: (result: HealthIDSession & { idToken: string }) => void;
}

export type AuthState = 'idle' | 'loading' | 'waitingForToken' | 'success' | 'failed';

/** The sign-in at the user's health insurer, which opens in another window. */
export function useGesundheitsIDAuth({ provider, authType, onSuccess }: Options) {
  const [state, setState] = useState<AuthState>('idle');
  /** The server's message when it rejects the health ID. */
  const [refusal, setRefusal] = useState<string>();

  const startAuth = async () => {
    setState('loading');
    setRefusal(undefined);
    // Opened before the first `await`, while the press still counts as the user's action; browsers
    // tend to block windows opened later. The link is filled in once the broker has answered.
    const page = openBeside();
    const signIn = page && (await executeAuthRequest(provider.id).catch(() => null));
    if (signIn && isSafeLink(signIn)) {
      page.show(signIn);
    } else {
      page?.close();
      setState('failed');
    }
  };

  const finish = useEffectEvent(async (returnLink: string) => {
    setState('waitingForToken');
    try {
      const idToken = (await executeCodeExchange(returnLink))?.id_token;
      if (!idToken) {
        throw new Error('Could not authorize');
      }
      const session = await authWithBackend(authType, idToken, provider);
      // Not awaited, so the success is shown without waiting for the insurer to be saved.
      void setPreferedProvider(provider.id);
      setState('success');
      onSuccess?.({ ...session, idToken });
    } catch (error) {
      emitGesundheitsIdError(error);
      // The field may hold one text or a list, and `flat` treats both alike: `'a'` and `['a',
      // 'b']` each give `'a'`.
      setRefusal([getServerMessage(error, 'non_field_errors')].flat()[0]);
      setState('failed');
    }
  });
  // Subscribes once per mount. `finish` is an effect event, so it still sees the latest
  // `provider`, `authType` and `onSuccess`.
  useEffect(() => onLink((link) => void finish(link)), []);

  return { startAuth, state, refusal };
}
