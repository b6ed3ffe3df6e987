import { useMutation } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';

import {
  extractProgramTypeFromDisease,
  fetchAccessTokenSuccess,
  getUserMetadataSuccess,
  openJournalOf,
  useTwoFactorAuthContext,
} from '../../../Account';
import { getUserMetadata, type ServerMetadata, updatePolicies } from '../../../Api';
import { useError } from './useError';

interface Callbacks {
  onSuccess?: (metadata: ServerMetadata) => void;
  onError?: (error: unknown) => void;
}

/** Loads what the server knows of the user and hands it to all who show it. */
export function useMetadata({ onSuccess, onError }: Callbacks = {}) {
  const { updateUserMetaData } = useTwoFactorAuthContext();
  const { captureError } = useError();
  const dispatch = useDispatch();

  const {
    mutateAsync: getMetadataAsync,
    mutate: getMetadata,
    ...load
  } = useMutation({
    mutationFn: async (known?: ServerMetadata) => {
      const answer = known ? { status: 200, data: known } : await getUserMetadata();
      if (answer.status === 200) {
        await openJournalOf(answer.data);
      }
      return answer;
    },
    onSuccess: ({ status, data }) => {
      if (status !== 200) {
        return;
      }
      const diseaseSubType = data.diseases?.[0];
      updateUserMetaData({ ...data, diseaseSubType, programType: extractProgramTypeFromDisease(data.diseases) });
      if (data.accessToken) {
        dispatch(fetchAccessTokenSuccess({ token: data.accessToken }));
        dispatch(getUserMetadataSuccess(data));
      }
      onSuccess?.(data);
    },
    onError: (error) => {
      captureError({ error });
      onError?.(error);
    },
  });

  /** Saves fields of the account, whichever they are: the consents were only the first. */
  const updatePolices = useCallback(
    async (changes: Partial<ServerMetadata>) => {
      const { data } = await updatePolicies(changes);
      updateUserMetaData(data);
      dispatch(getUserMetadataSuccess(data));
    },
    [dispatch, updateUserMetaData],
  );

  return {
    /** Asks the server, unless its answer is known already. */
    getMetadata: getMetadata as (known?: ServerMetadata) => void,
    getMetadataAsync,
    getMetadataLoading: load.isPending,
    getMetadataSuccess: load.isSuccess,
    getMetadataError: load.isError,
    updatePolices,
  };
}
