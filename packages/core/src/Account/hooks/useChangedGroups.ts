import { useEffect, useRef } from 'react';
import { shallowEqual, useSelector } from 'react-redux';

import { getUserGroups } from '../accountInfoSlice';
import { useTwoFactorAuthContext } from '../TwoFactorAuthProvider';

/** The server moves somebody to other groups while the app is open, as when a flare-up begins: all that depends on them follows. */
export function useChangedGroups(): void {
  const groups = useSelector(getUserGroups, shallowEqual);
  const { updateUserMetaData } = useTwoFactorAuthContext();
  const known = useRef(groups);
  useEffect(() => {
    if (groups !== known.current) {
      known.current = groups;
      updateUserMetaData({ groups: groups.filter((name) => name !== null) });
    }
  }, [groups, updateUserMetaData]);
}
