/*
 * Loads the notification system once after mounting and publishes it through a React context.
 * Consumers first receive `undefined` and render again when the system arrives.
 */
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';

import { withNotificationCentre } from './setReminders';
import { type NotificationSystem } from './system/NotificationSystem';

interface Published {
  /** `undefined` until the notification code has loaded. */
  notificationSystem?: NotificationSystem;
  /**
   * Lets a consumer replace the published system for all the others.
   */
  setNotificationSystem: (system: NotificationSystem) => void;
}

const NotificationContext = createContext<Published | undefined>(undefined);

/** Provides the app's notification system to the screens that inspect it. */
export function NotificationProvider({ children }: { children?: ReactNode }) {
  const [notificationSystem, setNotificationSystem] = useState<NotificationSystem>();
  useEffect(() => {
    void withNotificationCentre(async ({ mainNotificationSystem }) => setNotificationSystem(mainNotificationSystem));
  }, []);
  // Memoised so that a render of the provider alone doesn't give consumers a new value.
  const published = useMemo(() => ({ notificationSystem, setNotificationSystem }), [notificationSystem]);
  return <NotificationContext.Provider value={published}>{children}</NotificationContext.Provider>;
}

function useNotificationSystem(): Published {
  const published = useContext(NotificationContext);
  // The context's default is `undefined`, so a missing provider is told apart from a system that
  // hasn't loaded yet, which is an object with an undefined field.
  if (!published) {
    throw new Error('useNotificationSystem must be used within a NotificationProvider');
  }
  return published;
}

export const useNotificationSystemInstance = (): NotificationSystem | undefined => useNotificationSystem().notificationSystem;
