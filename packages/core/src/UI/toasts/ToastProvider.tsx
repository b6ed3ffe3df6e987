/*
 * Holds at most one toast in state and hands a `show` function down through context. `show` stores
 * the toast and starts a timer that ends in `hide`, and a touch on the card calls the same `hide`.
 * Both cancel the running timer first, so one timer at most is pending.
 */
import { createContext, useCallback, useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ToastCard, type Toast } from './ToastCard';

const VISIBLE_MS = 3000;

export const ToastContext = createContext<{ show: (toast: Toast) => void } | undefined>(undefined);

/** Mounted once at the root, so that every screen can raise a toast. A new one replaces the old. */
export function ToastProvider({ children }: { children?: ReactNode }) {
  const [toast, setToast] = useState<Toast>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const hide = useCallback(() => {
    clearTimeout(timer.current);
    setToast(undefined);
  }, []);
  const show = useCallback(
    (next: Toast) => {
      // Otherwise a toast shown 1000 ms after the last one would be hidden by the older timer
      // after 2000 ms.
      clearTimeout(timer.current);
      setToast(next);
      timer.current = setTimeout(hide, VISIBLE_MS);
    },
    [hide],
  );
  useEffect(() => () => clearTimeout(timer.current), []);

  return (
    <ToastContext.Provider value={useMemo(() => ({ show }), [show])}>
      <View style={styles.app}>{children}</View>
      {toast && <ToastCard toast={toast} onTouched={hide} />}
    </ToastContext.Provider>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
