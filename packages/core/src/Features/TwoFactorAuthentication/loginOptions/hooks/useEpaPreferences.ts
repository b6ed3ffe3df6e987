/*
 * Keeps both export consents as booleans for the screen and saves them as timestamps. A change is
 * completed by the dependency between the consents, converted, shown locally, sent to the server
 * and then copied to the shared user data.
 */
import { now } from '@kelvo/platform/clock';
import { useState } from 'react';

import { useTwoFactorAuthContext } from '../../../../Account';
import { updateUserMetaData as sendMetaData } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { useToast } from '../../../../UI/toasts';

/**
 * A field left out means that this consent stays unchanged, which differs from false.
 */
interface Consent {
  acceptedEpaExport?: boolean;
  acceptedPeriodicEpaExport?: boolean;
}

/**
 * A given consent is stored as the time it was given, a withdrawn one as null.
 */
const stamp = (isAccepted: boolean) => (isAccepted ? now().toISOString() : null);

/** The user's consents to exporting data to their electronic patient record, once or periodically. */
export function useEpaPreferences() {
  const formatMessage = useFormatMessage();
  const toast = useToast();
  const { userMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  const [accepted, setAccepted] = useState(() => ({
    acceptedEpaExport: Boolean(userMetaData?.acceptedEpaExportTimestamp),
    acceptedPeriodicEpaExport: Boolean(userMetaData?.acceptedPeriodicEpaExportTimestamp),
  }));

  const updateAcceptedConsent = async (changes: Consent): Promise<void> => {
    // Withdrawing the general consent also withdraws the periodic one, even if the caller passed
    // true for it: { acceptedEpaExport: false } sends null for both timestamps. Withdrawing only
    // the periodic one leaves the general one alone.
    const next = changes.acceptedEpaExport === false ? { ...changes, acceptedPeriodicEpaExport: false } : changes;
    const fields = {
      ...(next.acceptedEpaExport !== undefined && { acceptedEpaExportTimestamp: stamp(next.acceptedEpaExport) }),
      ...(next.acceptedPeriodicEpaExport !== undefined && { acceptedPeriodicEpaExportTimestamp: stamp(next.acceptedPeriodicEpaExport) }),
    };
    // An empty change would otherwise cause a request with nothing in it.
    if (Object.keys(fields).length === 0) {
      return;
    }
    setAccepted((current) => ({ ...current, ...next }));
    try {
      await sendMetaData(fields);
      // The shared user data follows only after the server call has succeeded, so a failed call
      // leaves the old timestamps there.
      updateUserMetaData(fields);
    } catch {
      toast.error({ title: formatMessage({ id: '_common.error' }), message: formatMessage({ id: '_common.errorTryAgain' }) });
    }
  };
  return { ...accepted, updateAcceptedConsent };
}
