import { useCallback, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { isSessionRefused, renewSession } from '../../Api';
import { fetchAccessTokenSuccess } from '../authSlice';
import { resetApp } from '../resetApp';

/** For screens whose embedded page was refused: renews the session once per mount. After that, further calls only run `onAgain`. */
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
        // Shares a renewal that other requests may have started, because a refresh token can be used only once.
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
          wasTried.current = false; // the server wasn't reached, so another attempt is allowed
          onAgain?.();
        }
      }
    },
    [dispatch],
  );
  return { tryUpgradeTokenOnce };
}
