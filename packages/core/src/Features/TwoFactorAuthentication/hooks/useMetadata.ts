import { useCallback, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import {
  extractProgramTypeFromDisease,
  fetchAccessTokenSuccess,
  getUserMetadataSuccess,
  type ServerMetadata,
  useTwoFactorAuthContext,
} from '../../../Account';
import { getUserMetadata, updatePolicies } from '../../../Api';
import { useError } from './useError';

interface Callbacks {
  onSuccess?: (metadata: ServerMetadata) => void;
  onError?: (error: unknown) => void;
}
type RequestState = 'idle' | 'loading' | 'success' | 'error';

/** Loads what the server knows of the user and hands it to all who show it. */
export function useMetadata(callbacks: Callbacks = {}) {
  const { updateUserMetaData } = useTwoFactorAuthContext();
  const { captureError } = useError();
  const dispatch = useDispatch();
  const [state, setState] = useState<RequestState>('idle');
  const latest = useRef(callbacks);
  latest.current = callbacks;

  const getMetadataAsync = useCallback(async () => {
    setState('loading');
    try {
      const response = await getUserMetadata<ServerMetadata>();
      if (response.status === 200) {
        const { data } = response;
        const diseaseSubType = data.diseases?.[0];
        updateUserMetaData({ ...data, diseaseSubType, programType: extractProgramTypeFromDisease(data.diseases) });
        if (data.accessToken) {
          dispatch(fetchAccessTokenSuccess({ token: data.accessToken }));
          dispatch(getUserMetadataSuccess(data));
        }
        latest.current.onSuccess?.(data);
      }
      setState('success');
      return response;
    } catch (error) {
      setState('error');
      captureError({ error });
      latest.current.onError?.(error);
      throw error;
    }
  }, [captureError, dispatch, updateUserMetaData]);

  const getMetadata = useCallback(() => {
    getMetadataAsync().catch(() => undefined); // told through onError
  }, [getMetadataAsync]);

  const updatePolices = useCallback(
    async (consents: Partial<ServerMetadata>) => {
      const { data } = await updatePolicies(consents);
      updateUserMetaData(data);
      dispatch(getUserMetadataSuccess(data));
    },
    [dispatch, updateUserMetaData],
  );

  return {
    getMetadata,
    getMetadataAsync,
    getMetadataLoading: state === 'loading',
    getMetadataSuccess: state === 'success',
    getMetadataError: state === 'error',
    updatePolices,
  };
}
