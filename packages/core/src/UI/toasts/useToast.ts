/*
 * Gives components the provider's `show`, plus one shortcut per toast type that fills in the type
 * and an empty message.
 */
import { useContext, useMemo } from 'react';

import { type Toast, type ToastType } from './ToastCard';
import { ToastContext } from './ToastProvider';

type Notice = Pick<Toast, 'title'> & Partial<Pick<Toast, 'message'>>;

/** `show` shows any toast. `success`, `warning` and `error` show one of that type. */
export function useToast() {
  const context = useContext(ToastContext);
  if (!context) {
    throw new Error('useToast must be used within a ToastProvider');
  }
  const { show } = context;
  // The provider's `show` keeps its identity, so callers get the same object on each render and
  // can list it as an effect dependency.
  return useMemo(() => {
    const showAs =
      (type: ToastType) =>
      ({ title, message = '' }: Notice) => {
        show({ title, message, type });
      };
    return { show, success: showAs('success'), warning: showAs('warning'), error: showAs('error') };
  }, [show]);
}
