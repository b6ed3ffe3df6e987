import { useMemo } from 'react';

import { useUserMetaData } from '../TwoFactorAuthProvider';
import { type UserGroupFlags, userGroupFlags } from '../model/userGroupFlags';

/** The flags of the given list, or of the user's own groups. */
export function useUserGroups(given?: readonly string[]): UserGroupFlags {
  const own = useUserMetaData((user) => user?.groups);
  const groups = given ?? own;
  return useMemo(() => userGroupFlags(groups ?? []), [groups]);
}
