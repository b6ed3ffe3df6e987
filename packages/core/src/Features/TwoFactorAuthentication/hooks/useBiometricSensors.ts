import { type BiometricState } from '../signUp/model/signUpFlow';

/** Browsers have no sensor that the app could ask, so nobody is offered to sign in with one. */
export const useBiometricSensors = (): { biometricState: BiometricState; checkBiometrics: () => void } => sensors;

const sensors = { biometricState: 'not available', checkBiometrics: () => undefined } as const;
