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

/** Loads the user's account from the server and passes it on to the context and the store. */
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

  /** Saves any fields of the account, not only consents as the name suggests. */
  const updatePolices = useCallback(
    async (changes: Partial<ServerMetadata>) => {
      const { data } = await updatePolicies(changes);
      updateUserMetaData(data);
      dispatch(getUserMetadataSuccess(data));
    },
    [dispatch, updateUserMetaData],
  );

  return {
    /** Loads the account from the server, unless it is passed as `known`. */
    getMetadata: getMetadata as (known?: ServerMetadata) => void,
    getMetadataAsync,
    getMetadataLoading: load.isPending,
    getMetadataSuccess: load.isSuccess,
    getMetadataError: load.isError,
    updatePolices,
  };
}
