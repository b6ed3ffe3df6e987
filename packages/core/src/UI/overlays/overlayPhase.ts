export interface OverlayInputs {
  loading: boolean;
  success: boolean;
  error: boolean;
  /** Keeps the overlay open between the end of loading and the success or the error. */
  smooth: boolean;
}

/** "held": loading has ended, but neither success nor error has been set yet. */
export type OverlayPhase = 'closed' | 'loading' | 'held' | 'success';

export const idle: OverlayInputs = { loading: false, success: false, error: false, smooth: false };

export const isSame = (a: OverlayInputs, b: OverlayInputs) =>
  a.loading === b.loading && a.success === b.success && a.error === b.error && a.smooth === b.smooth;

/** The phase after the inputs have changed. An error wins over a success, and an input that was just set wins over older ones. */
export function nextPhase(phase: OverlayPhase, before: OverlayInputs, now: OverlayInputs): OverlayPhase {
  const { loading, success, error, smooth } = now;
  if (error && !before.error) {
    return 'closed';
  }
  if (success && !before.success && !error) {
    return 'success';
  }
  if (loading && !before.loading) {
    return 'loading';
  }
  if (phase === 'success' && !success) {
    return loading ? 'loading' : 'closed';
  }
  if (phase === 'loading' && !loading) {
    const open = smooth ? 'held' : 'closed';
    return success && !error ? 'success' : open;
  }
  return phase;
}
