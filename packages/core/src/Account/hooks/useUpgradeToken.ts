import { useCallback, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { isSessionRefused, renewSession } from '../../Api';
import { fetchAccessTokenSuccess } from '../authSlice';
import { resetApp } from '../resetApp';

/** For screens whose embedded page was refused: renews the session, once for each time the screen is shown. */
export function useUpgradeToken(): { tryUpgradeTokenOnce: (onAgain?: () => void) => Promise<void> } {
  const wasTried = useRef(false);
  const dispatch = useDispatch();
  const tryUpgradeTokenOnce = useCallback(
    async (onAgain?: () => void) => {
      if (wasTried.current) {
        onAgain?.();
        return;
      }
      wasTried.current = true;
      try {
        // Requests may be renewing it at this moment. A refresh token is good for one renewal only.
        const renewal = renewSession();
        const token = await renewal.newToken;
        if (token && !renewal.isAnnounced) {
          renewal.isAnnounced = true;
          dispatch(fetchAccessTokenSuccess({ token }));
        }
      } catch (error) {
        if (isSessionRefused(error)) {
          await resetApp();
        } else {
          wasTried.current = false; // without a network nothing was tried
          onAgain?.();
        }
      }
    },
    [dispatch],
  );
  return { tryUpgradeTokenOnce };
}
