/*
 * Turns the loading, success and error flags of a parent into one phase, and shows the overlay for
 * as long as that phase isn't "closed". `nextPhase` picks the phase when a flag changes, and
 * `useOutcome` gets the callbacks and the delay for the end of the work.
 */
import { useState } from 'react';

import { Layer } from '../modals/Layer';
import { OverlayContent, type OverlayProps } from './OverlayContent';
import { idle, isSame, nextPhase, type OverlayPhase } from './overlayPhase';
import { useOutcome } from './useOutcome';

export interface LoadingOverlayProps extends OverlayProps {
  /** Keeps the overlay open from the start of loading until the success or the error. */
  smoothSuccessTransition?: boolean;
}

/** Covers a screen while work runs in the background. */
export function LoadingOverlay({
  loading = false,
  success = false,
  error = false,
  smoothSuccessTransition = false,
  successDelay = 2500,
  bgOpacity,
  onSuccess,
  onError,
  progress,
  ...texts
}: LoadingOverlayProps) {
  const inputs = { loading, success, error, smooth: smoothSuccessTransition };
  const [state, setState] = useState({ inputs: idle, phase: 'closed' as OverlayPhase });
  // Setting state while rendering makes React render again before it shows anything, so no
  // outdated phase appears. `inputs` is a new object each time, so without the comparison by
  // `isSame` this would loop forever.
  if (!isSame(state.inputs, inputs)) {
    setState({ inputs, phase: nextPhase(state.phase, state.inputs, inputs) });
  }
  const isSuccessShown = state.phase === 'success';
  useOutcome({
    error,
    onError,
    isSuccessShown,
    successDelay,
    // Storing the current `inputs` with the closed phase keeps the overlay shut even if the parent
    // leaves `success` true.
    onSuccessSeen: () => {
      setState({ inputs, phase: 'closed' });
      onSuccess?.();
    },
  });
  return (
    <Layer isVisible={state.phase !== 'closed'} animationType="none">
      <OverlayContent
        status={isSuccessShown ? 'success' : 'loading'}
        message={isSuccessShown ? texts.successMessage : texts.message}
        description={isSuccessShown ? texts.successDescription : texts.description}
        descriptionWidth={200}
        progress={progress}
        bgOpacity={bgOpacity}
      />
    </Layer>
  );
}
