/*
 * Shares one metadata object with the components below the provider. Each operation writes the new
 * value to a ref and then publishes it as React state: the next update builds on the ref, while
 * components render the state.
 */
import { createContext, type ReactNode, useContext, useMemo, useRef, useState } from 'react';

import { defaultUserMetaData, mergeUserMetaData, type UserMetaData } from './userMetaData';

interface TwoFactorAuthContextValue {
  userMetaData?: UserMetaData;
  updateUserMetaData: (changes: UserMetaData) => void;
  deleteSubtype: () => void;
  resetUserMetaData: () => void;
}

const nothing = () => undefined;

/**
 * Without a provider, readers get the default metadata and updates are dropped.
 */
export const TwoFactorAuthContext = createContext<TwoFactorAuthContextValue>({
  userMetaData: defaultUserMetaData,
  updateUserMetaData: nothing,
  deleteSubtype: nothing,
  resetUserMetaData: nothing,
});

export function TwoFactorAuthProvider({ children }: { children?: ReactNode }) {
  // Undefined until the first update or reset, so selectors must handle that.
  const [userMetaData, publish] = useState<UserMetaData>();
  // The latest value, before React has re-rendered: several updates in a row must each build on the previous one.
  const latest = useRef<UserMetaData>(undefined);

  const operations = useMemo(() => {
    const set = (next: UserMetaData) => {
      latest.current = next;
      publish(next);
    };
    return {
      updateUserMetaData: (changes: UserMetaData) => {
        set(mergeUserMetaData(latest.current, changes));
      },
      deleteSubtype: () => {
        const { diseaseSubType, ...others } = latest.current ?? {};
        // Without a subtype nothing is published, so no consumer re-renders.
        if (diseaseSubType) {
          set(others);
        }
      },
      resetUserMetaData: () => {
        set(defaultUserMetaData);
      },
    };
  }, []);

  const value = useMemo(() => ({ userMetaData, ...operations }), [userMetaData, operations]);
  return <TwoFactorAuthContext.Provider value={value}>{children}</TwoFactorAuthContext.Provider>;
}

export const useTwoFactorAuthContext = (): TwoFactorAuthContextValue => useContext(TwoFactorAuthContext);

/**
 * The component re-renders on each metadata change, even if the selected part stays the same.
 */
export function useUserMetaData<T>(select: (userMetaData: UserMetaData | undefined) => T): T {
  return select(useTwoFactorAuthContext().userMetaData);
}
