export { type Toast, type ToastType } from './ToastCard';
export { ToastContext, ToastProvider } from './ToastProvider';
export { useToast } from './useToast';
