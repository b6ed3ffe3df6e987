import { useEffect, useEffectEvent, useState } from 'react';

import { Layer } from '../modals/Layer';
import { OverlayContent } from './OverlayContent';
import { closed, hasChanged, initialState, isSucceeding, isVisible, nextState } from './overlayState';

export interface LoadingOverlayProps {
  loading?: boolean;
  message?: string;
  description?: string;
  success?: boolean;
  successMessage?: string;
  successDescription?: string;
  /** Called after the success was shown for `successDelay` ms. */
  onSuccess?: () => void;
  successDelay?: number;
  /** Keeps the overlay open from the start of loading until the success or the error. */
  smoothSuccessTransition?: boolean;
  bgOpacity?: number;
  error?: boolean;
  onError?: () => void;
  progress?: number;
}

/** Covers a screen while work runs in the background. */
export function LoadingOverlay({
  loading = false,
  success = false,
  error = false,
  smoothSuccessTransition = false,
  successDelay = 2500,
  bgOpacity = 0.95,
  onSuccess,
  onError,
  progress,
  ...texts
}: LoadingOverlayProps) {
  const inputs = { loading, success, error, smooth: smoothSuccessTransition };
  const [stored, setState] = useState(initialState);
  const state = hasChanged(stored, inputs) ? nextState(stored, inputs) : stored;
  if (state !== stored) {
    setState(state);
  }

  const reportError = useEffectEvent(() => {
    onError?.();
  });
  useEffect(() => {
    if (error) {
      reportError();
    }
  }, [error]);

  const showsSuccess = isSucceeding(state);
  const finish = useEffectEvent(() => {
    setState(closed);
    onSuccess?.();
  });
  useEffect(() => {
    if (!showsSuccess) {
      return undefined;
    }
    const timer = setTimeout(finish, successDelay);
    return () => {
      clearTimeout(timer);
    };
  }, [showsSuccess, successDelay]);

  return (
    <Layer isVisible={isVisible(state)} animationType="none">
      <OverlayContent
        status={showsSuccess ? 'success' : 'loading'}
        message={showsSuccess ? texts.successMessage : texts.message}
        description={showsSuccess ? texts.successDescription : texts.description}
        progress={progress}
        bgOpacity={bgOpacity}
      />
    </Layer>
  );
}
