import { type BiometricState } from '../signUp/model/signUpFlow';

const sensors: { biometricState: BiometricState; checkBiometrics: () => void } = {
  biometricState: 'not available',
  checkBiometrics: () => undefined,
};

/** Browsers have no sensor that the app could ask, so nobody is offered to sign in with one. */
export const useBiometricSensors = () => sensors;
