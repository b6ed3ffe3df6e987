import { ENGLISH_HEALTH_DATA_FILE_NAME, GERMAN_HEALTH_DATA_FILE_NAME } from '@kelvo/app-config/constants';
import { appState } from '@kelvo/platform/appState';
import { files } from '@kelvo/platform/files';
import { shareFile } from '@kelvo/platform/share';
import { keepScreenOn } from '@kelvo/platform/wakeLock';
import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { useCallback, useEffect, useEffectEvent, useId, useRef, useState } from 'react';

import { requestHealthData, useAccessToken } from '../../Api';
import { getDeviceLocale } from '../../Language';
import { useIsSeen } from '../../Notifications';
import { downloadArchive } from './downloadArchive';
import { useSendJournal } from './useSendJournal';

export const DataExportState = {
  /** No export has been requested yet. */
  INITIAL: 'initial',
  /** The server is creating the archive. */
  LOADING: 'loading',
  /** The archive is on the device and can be shared. */
  DOWNLOAD: 'download',
  /** The archive was deleted from the device, because its time was over or because the user left the page. */
  EXPIRED: 'expired',
  ERROR: 'error',
} as const;
export type DataExportState = (typeof DataExportState)[keyof typeof DataExportState];

/** Counted from the moment at which the user sees that the file is there. */
const EXPORT_FILE_LIFETIME_MS = 60_000;
/** For a user who left the app during the download and doesn't return. Phones stop the timers of hidden pages soon after. */
const UNSEEN_FILE_LIFETIME_MS = 4 * 60_000;
const POLL_MS = 2000;
const MOST_RETRIES = 10;

const { INITIAL, LOADING, DOWNLOAD, EXPIRED, ERROR } = DataExportState;

/** No retry when the device's storage fails, which is a `DOMException`: if it is full, each retry would fill it again. */
const canRetry = (failures: number, error: Error) => failures < MOST_RETRIES && !(error instanceof DOMException);

const isRunningAlready = (error: unknown) => isAxiosError(error) && error.response?.status === 409;

/**
 * Exports all data that the server has about the user, as a zip file. The file isn't encrypted, so it stays on the device for only a
 * minute after the user has seen it, and only while the page is open.
 */
export function useHealthDataExport() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isSeen = useIsSeen();
  const accessToken = useAccessToken();
  const queries = useQueryClient();
  /** Each visit of the page has its own query: that of the last visit may still be ending, and would report its old errors. */
  const visit = useId();
  const [state, setState] = useState<DataExportState>(INITIAL);
  const [dialog, setDialog] = useState<'abort' | 'error' | 'expiry' | null>(null);
  const [isSharing, setSharing] = useState(false);
  const filePath = useRef('');
  const expiryTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isHere = useRef(false);
  const wasFileSeen = useRef(false);

  const cleanupFile = useCallback(async () => {
    clearTimeout(expiryTimer.current);
    const path = filePath.current;
    filePath.current = '';
    if (path) {
      await files.unlink(path).catch(() => undefined);
    }
  }, []);

  const setFileExpirationTimeout = () => {
    clearTimeout(expiryTimer.current);
    wasFileSeen.current ||= appState.isSeen();
    expiryTimer.current = setTimeout(
      () => {
        void cleanupFile();
        setState(EXPIRED);
        setDialog('expiry');
      },
      wasFileSeen.current ? EXPORT_FILE_LIFETIME_MS : UNSEEN_FILE_LIFETIME_MS,
    );
  };
  const showFile = useEffectEvent(() => {
    if (filePath.current && !wasFileSeen.current) {
      setFileExpirationTimeout();
    }
  });
  useEffect(() => {
    if (isSeen) {
      showFile();
    }
  }, [isSeen]);

  useFocusEffect(
    useCallback(() => {
      isHere.current = true;
      return () => {
        isHere.current = false;
        void queries.cancelQueries({ queryKey: ['healthDataExport', visit] }); // aborts a download, which may take minutes
        void cleanupFile();
        setState((current) => (current === DOWNLOAD ? EXPIRED : current));
      };
    }, [cleanupFile, queries, visit]),
  );

  const sendJournal = useSendJournal({ includesPhotos: true });
  const { mutate: request, isPending: isRequesting } = useMutation({
    mutationFn: async () => {
      await sendJournal();
      return requestHealthData();
    },
    onSettled: (_, error) => {
      if (!error || isRunningAlready(error)) {
        setState((current) => (current === INITIAL ? LOADING : current));
      } else if (!filePath.current) {
        setState(ERROR);
        setDialog('error');
      }
    },
  });

  const { errorUpdateCount } = useQuery({
    queryKey: ['healthDataExport', visit],
    queryFn: async ({ signal }) => {
      const path = await downloadArchive(signal);
      if (path) {
        await cleanupFile();
        filePath.current = path;
        wasFileSeen.current = false;
        if (isHere.current) {
          setFileExpirationTimeout();
          setState(DOWNLOAD);
        } else {
          await cleanupFile();
        }
      }
      return null;
    },
    enabled: state === LOADING && isFocused && accessToken !== null,
    refetchInterval: state === LOADING ? POLL_MS : false,
    retry: canRetry,
    gcTime: 0,
  });
  const [seenErrors, setSeenErrors] = useState(0);
  if (errorUpdateCount > seenErrors) {
    setSeenErrors(errorUpdateCount);
    setState(ERROR);
    setDialog('error');
  }

  const isUnderWay = isRequesting || state === LOADING || (state === DOWNLOAD && !isSharing);
  // An iPhone would lock itself during the download, which would then begin again. It may do so while a share sheet is left open.
  useEffect(() => (isUnderWay && isSeen ? keepScreenOn() : undefined), [isUnderWay, isSeen]);

  const closeDialog = () => setDialog(null);
  /** Leaves at once, because deleting a large archive takes seconds. */
  const leave = () => {
    void cleanupFile();
    if (isHere.current) {
      navigation.goBack();
    }
  };

  return {
    state: state === INITIAL && isRequesting ? LOADING : state,
    dialog,
    isSharing,
    closeDialog,
    askToAbort: () => setDialog('abort'),
    onPressSubmit: () => request(),
    requestNewDownload() {
      closeDialog();
      setState(INITIAL); // the download must not start before the newest entries have reached the server
      request();
    },
    acknowledgeError() {
      closeDialog();
      setState((current) => (current === ERROR ? INITIAL : current));
    },
    cancelExport() {
      closeDialog();
      leave();
    },
    async downloadFile() {
      clearTimeout(expiryTimer.current);
      setSharing(true);
      const name = getDeviceLocale() === 'en' ? ENGLISH_HEALTH_DATA_FILE_NAME : GERMAN_HEALTH_DATA_FILE_NAME;
      const result = await shareFile({ path: filePath.current, mimeType: 'application/zip', name: `${name}.zip` }).catch(() => undefined);
      setSharing(false);
      if (result?.shared) {
        leave();
      } else if (filePath.current) {
        setFileExpirationTimeout();
        if (!result) {
          setDialog('error');
        }
      }
    },
  };
}
