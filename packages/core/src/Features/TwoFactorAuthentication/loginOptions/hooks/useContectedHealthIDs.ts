import { useMutation, useQuery } from '@tanstack/react-query';

import { deleteConnectedHealthID, getConnectedHealthIDs, getDeviceId, type HealthID, setAuthType } from '../../../../Api';

/** Replaces the name of the insurer, because older servers send only the id. */
const UNNAMED = '___todo___';

/** Returns `null` after an error, so that the user can still link a health ID. */
async function connectedHealthIDs(): Promise<readonly HealthID[] | null> {
  try {
    const { health_ids: ids } = (await getConnectedHealthIDs()).data;
    return ids.map((id) => (typeof id === 'string' ? { id, organization_name: UNNAMED } : id));
  } catch {
    return null;
  }
}

/** The health IDs that are linked to the user's account. */
export function useContectedHealthIDs() {
  const healthIdData = useQuery({ queryKey: ['connectedHealthIDs'], queryFn: connectedHealthIDs, refetchOnMount: 'always' });
  const deleteHealthID = useMutation({
    mutationKey: ['deleteConnectedHealthID'],
    mutationFn: deleteConnectedHealthID,
    onSettled: async (_, error) => {
      const { data: left } = await healthIdData.refetch();
      if (!error && left?.length === 0 && getDeviceId()) {
        await setAuthType('email/password');
      }
    },
  });
  return { healthIdData, deleteHealthID };
}
