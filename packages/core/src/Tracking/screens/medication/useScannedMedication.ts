import { type ScannedCode } from '@kelvo/platform/camera';
import { nowMs } from '@kelvo/platform/clock';
import { useEffect, useRef, useState } from 'react';

import { searchMedications } from '../../../Api';
import { createCustomMedication, storeCatalogueMedications } from '../../model/medicationRecords';
import { type FoundMedication } from '../../trackingTypes';
import { findCustomMedication } from './storedMedications';
import { useMedicationEdit } from './useMedicationEdit';

/** Why the user is asked for the name: the catalogue doesn't know the code, or the server could not be reached. */
export type NameQuestion = 'missing_medication' | 'no_connection';

async function lookUp(barcode: string): Promise<FoundMedication | NameQuestion> {
  try {
    const { data } = await searchMedications({ barcode, limit: 100, offset: 0 });
    return storeCatalogueMedications(data.results.slice(0, 1))[0] ?? 'missing_medication';
  } catch {
    return 'no_connection';
  }
}

/** A package that was last seen less than this time ago counts as still held before the camera. */
const IN_VIEW_MS = 1500;

/** Turns the scanner's many reports of one package into one medication of the edit. */
export function useScannedMedication(isOpen: boolean, dismiss: () => void) {
  const { add } = useMedicationEdit();
  const [question, setQuestion] = useState<{ reason: NameQuestion; isOpen: boolean }>({ reason: 'missing_medication', isOpen: false });
  const [isLookingUp, setLookingUp] = useState(false);
  const isClosed = useRef(false);
  /** True from the first report of a code until the user returns to the camera. Further reports are ignored meanwhile. */
  const isBusy = useRef(false);
  const last = useRef({ code: '', seenAt: 0 });
  useEffect(() => {
    isClosed.current = !isOpen;
    return () => {
      isClosed.current = true;
    };
  }, [isOpen]);

  const finish = (medication: FoundMedication) => {
    add(medication);
    dismiss();
  };
  return {
    isLookingUp,
    question,
    onCodes: async ([scanned]: ScannedCode[]) => {
      const code = scanned?.value;
      if (!code || isBusy.current || isClosed.current) {
        return;
      }
      // A user who has just declined to name a package must not be asked again before the package was taken away.
      const isDeclined = code === last.current.code && nowMs() - last.current.seenAt < IN_VIEW_MS;
      last.current = { code, seenAt: nowMs() };
      if (isDeclined) {
        return;
      }
      isBusy.current = true;
      setLookingUp(true);
      const answer = await lookUp(code);
      setLookingUp(false);
      if (isClosed.current) {
        return;
      }
      if (typeof answer === 'string') {
        setQuestion({ reason: answer, isOpen: true });
      } else {
        finish(answer);
      }
    },
    giveName: (name: string) => {
      finish(findCustomMedication(name) ?? createCustomMedication(name));
    },
    declineName: () => {
      last.current.seenAt = nowMs();
      isBusy.current = false;
      setQuestion({ ...question, isOpen: false });
    },
  };
}
