import { useEffect, useRef } from 'react';
import { shallowEqual, useSelector } from 'react-redux';

import { getUserGroups } from '../accountInfoSlice';
import { useTwoFactorAuthContext } from '../TwoFactorAuthProvider';

/** Updates `userMetaData` when the server changes the user's groups while the app is open, for example when a flare-up begins. */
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
