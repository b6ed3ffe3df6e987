import { fireEvent } from '@kelvo/analytics';
import { apiConfig } from '@kelvo/app-config/constants';
import { formatDate } from '@kelvo/app-config/dates';
import { now } from '@kelvo/platform/clock';
import { files } from '@kelvo/platform/files';
import { shareAndDelete } from '@kelvo/platform/share';
import { useMutation } from '@tanstack/react-query';
import { isAxiosError } from 'axios';

import { downloadPrivate } from '../../Api';
import { useSendJournal } from './useSendJournal';

interface Callbacks {
  onSuccess?: () => void;
  onError?: (error: unknown) => void;
}

/** Passed to `onError` when the user cancels sharing the file. */
export class NotSharedError extends Error {
  constructor() {
    super('User did not share');
  }
}

async function downloadReport(): Promise<string> {
  try {
    return await downloadPrivate(`${apiConfig.apiPrefix.programmes}/therapy-report/pdf/`);
  } catch (error) {
    const status = isAxiosError(error) ? error.response?.status : undefined;
    throw status ? new Error(`Download failed with status ${status}`) : error;
  }
}

/** Downloads the therapy report, hands it to another app, and then deletes it from the device. */
export function useTherapyReportPdf({ onSuccess, onError }: Callbacks = {}) {
  const sendJournal = useSendJournal();
  const { mutate, isPending, error } = useMutation({
    mutationFn: async () => {
      await sendJournal();
      return downloadReport();
    },
    onSuccess: async (path) => {
      try {
        const { size } = await files.stat(path);
        const { shared } = await shareAndDelete({ path, mimeType: 'application/pdf', name: `TherapyReport-${formatDate(now())}.pdf` });
        if (!shared) {
          throw new NotSharedError();
        }
        void fireEvent({ name: 'therapy_report_download_success', params: { file_size_bytes: size } });
        onSuccess?.();
      } catch (failure) {
        onError?.(failure);
      }
    },
    onError,
  });
  return { downloadTherapyReport: () => mutate(), isLoading: isPending, error };
}
