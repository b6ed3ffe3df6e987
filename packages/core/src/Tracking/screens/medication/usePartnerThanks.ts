import { type TrackingData } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useFormatMessage } from '../../../Language';

const PARTNER_MEDICATION_ID = 50_000;
const THANKED_KEY = 'didThankForPartnerMedication';

/** Thanks the user once for taking our partner's medication: not on the first render, and only when no other page covers the editor. */
export function usePartnerThanks(entries: readonly TrackingData[], isEditorOnTop: boolean): void {
  const formatMessage = useFormatMessage();
  const progress = useRef<'opened' | 'changed' | 'asked'>('opened');
  const thank = useEffectEvent(async () => {
    if (await plainStore.get(THANKED_KEY)) {
      return;
    }
    await plainStore.set(THANKED_KEY, 'true');
    alert(
      formatMessage({ id: 'addtracking.medications.partner.title' }),
      formatMessage({ id: 'addtracking.medications.partner.message' }),
      [{ text: formatMessage({ id: '_common.continue' }) }],
    );
  });
  useEffect(() => {
    if (progress.current === 'opened') {
      progress.current = 'changed';
    } else if (
      progress.current === 'changed' &&
      isEditorOnTop &&
      entries.some(({ medication }) => medication?.id === PARTNER_MEDICATION_ID)
    ) {
      progress.current = 'asked';
      thank().catch(() => undefined); // retried when the editor is opened again
    }
  });
}
