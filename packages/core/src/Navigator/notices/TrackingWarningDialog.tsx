import { APP_LOCKED } from '@kelvo/app-config/constants';
import { alert } from '@kelvo/platform/alerts';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { network } from '@kelvo/platform/network';
import { restartApp } from '@kelvo/platform/restart';
import { useCallback, useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';

import { leaveRefusedSession } from '../../Account';
import { useFormatMessage } from '../../Language';
import { type RootState } from '../../Store';
import { useHealthWarnings } from './useHealthWarnings';

const LOCK_KEY = 'isAppLocked';
const SESSION_REFUSED = 401;

/** Renders nothing itself. Shows health warnings and, when the server has locked the app, a dialog. Ends a refused session. */
export function TrackingWarningDialog() {
  const formatMessage = useFormatMessage();
  const statusCode = useSelector(({ auth }: RootState) => auth.statusCode);
  const store = useStore<RootState>();
  const isLockShown = useRef(false);
  useHealthWarnings();

  const showLock = useCallback(() => {
    if (isLockShown.current) {
      return;
    }
    isLockShown.current = true;
    alert(formatMessage({ id: 'profile.appLockedTitle' }), formatMessage({ id: 'profile.appLockedDescription' }), [
      { text: formatMessage({ id: '_common.OK', defaultMessage: 'OK' }), onPress: () => void restartApp() },
    ]);
  }, [formatMessage]);

  useEffect(() => {
    async function checkLock() {
      const current = store.getState().auth.statusCode;
      const isToldLocked = current === APP_LOCKED;
      const isAnswered = isToldLocked || current === 200;
      if (isAnswered) {
        await plainStore.set(LOCK_KEY, String(isToldLocked)).catch(() => undefined); // on a full device, the notice must appear all the same
      }
      // The stored lock is read first: without one, as at most starts, the network request is skipped.
      const isLocked = isAnswered ? isToldLocked : (await plainStore.get(LOCK_KEY)) === 'true' && !(await network.fetch()).isConnected;
      if (isLocked) {
        showLock();
      }
    }
    checkLock().catch(() => undefined); // checked again when `statusCode` changes
  }, [showLock, statusCode, store]);

  useEffect(() => {
    if (statusCode === SESSION_REFUSED) {
      const { email, nickname } = store.getState().accountInfo;
      void leaveRefusedSession(email, nickname);
    }
  }, [statusCode, store]);

  return null;
}
