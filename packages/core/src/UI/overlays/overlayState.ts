export interface OverlayInputs {
  loading: boolean;
  success: boolean;
  error: boolean;
  /** Keeps the overlay open between the end of loading and the success or the error. */
  smooth: boolean;
}

export interface OverlayState extends OverlayInputs {
  /** The success was shown for long enough, or there was an error. */
  isClosed: boolean;
  /** Waits for the success or the error. */
  isHeld: boolean;
  /** Loading began again while the last success still stood. */
  isReloading: boolean;
}

export const initialState: OverlayState = {
  loading: false,
  success: false,
  error: false,
  smooth: false,
  isClosed: false,
  isHeld: false,
  isReloading: false,
};

const names = ['loading', 'success', 'error', 'smooth'] as const;

export const hasChanged = (state: OverlayState, inputs: OverlayInputs) => names.some((name) => state[name] !== inputs[name]);

export function nextState(state: OverlayState, inputs: OverlayInputs): OverlayState {
  const { loading, success, error, smooth } = inputs;
  const startsLoading = loading && !state.loading;
  const startsSuccess = success && !state.success;
  const failed = error && !state.error;
  return {
    ...inputs,
    isClosed: failed || (state.isClosed && !startsLoading && !startsSuccess),
    isHeld: !failed && ((loading && smooth) || state.isHeld),
    isReloading: loading && success && ((startsLoading && state.success) || state.isReloading),
  };
}

export const closed = (state: OverlayState): OverlayState => ({ ...state, isClosed: true, isHeld: false });

/** Set while the success is shown. An error wins over it. */
export const isSucceeding = (state: OverlayState) => state.success && !state.error && !state.isReloading && !state.isClosed;

export const isVisible = (state: OverlayState) => !state.isClosed && (state.loading || (!state.error && (state.success || state.isHeld)));
