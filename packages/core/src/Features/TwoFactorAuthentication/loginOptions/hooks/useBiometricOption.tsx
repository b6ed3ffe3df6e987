/*
 * Builds the biometric entry for the list of sign-in methods and chooses what a press does.
 * Biometrics need a device id, so a device without one is linked first and biometrics are enabled
 * afterwards. Linking also yields a new recovery code, which is kept in a ref until the attempt to
 * enable biometrics has ended and is then shown. Disabling goes through a confirmation.
 */
import { useRef } from 'react';

import { getDeviceId } from '../../../../Api';
import { TouchIDSVG } from '../../../../Images/SignIn/loginMethods';
import { useFormatMessage } from '../../../../Language';
import { ScreenNames, TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { useToast } from '../../../../UI/toasts';
import { useEnableBiometricAuth } from '../../biometrics/hooks/useEnableBiometricAuth';
import { useError } from '../../hooks/useError';
import { useStepNavigation } from '../../hooks/useStepNavigation';
import { useDeviceKeySetup } from '../../signIn/hooks/useDeviceKeySetup';
import { type LoginOption } from '../components/LoginOptionRow';
import { useConfirmation } from './useConfirmation';

/** The option that enables or disables the biometric sign-in. */
export function useBiometricOption(): LoginOption {
  const formatMessage = useFormatMessage();
  const toast = useToast();
  const { open } = useStepNavigation();
  const { captureError } = useError();
  const confirm = useConfirmation();

  /** The new recovery code after this device was linked. It must be shown to the user, because the old code is invalid now. */
  const newCode = useRef<string>(undefined);
  const showNewCode = () => {
    // Without a preceding device setup there is no new code, so enabling biometrics on a linked
    // device opens no screen.
    if (newCode.current) {
      open(ScreenNames.TwoFactorAuthentication, { screen: Names.RecoveryCodeProfile, params: { recoveryCode: newCode.current } });
      // Cleared once it has been handed to the screen, so that enabling biometrics again later
      // does not show the same code.
      newCode.current = undefined;
    }
  };
  // The code is shown after a failure too: the device is linked by then and the old code has
  // stopped working, whether or not biometrics could be enabled.
  const biometrics = useEnableBiometricAuth({ onSuccess: showNewCode, onError: showNewCode });
  const device = useDeviceKeySetup({
    onSuccess: (recoveryCode) => {
      // The code must be stored before biometrics are enabled, because both callbacks of that step
      // read it from the ref.
      newCode.current = recoveryCode;
      biometrics.enableBiometrics();
    },
    onError: () => {
      toast.error({
        title: formatMessage({ id: 'accountrecovery.2FA.codeentry.header' }),
        message: formatMessage({ id: 'error.somethingWentWrong' }),
      });
    },
  });

  const switchOff = () => {
    // The dialog does not wait for this promise, so a rejection has to be caught here to reach the
    // user as a toast.
    biometrics.disableBiometrics().catch((error: unknown) => captureError({ error, showToast: true }));
  };
  const isOn = biometrics.isBiometricsEnabled;
  return {
    id: 'biometric',
    title: formatMessage({ id: 'profile.manageotherloginmethods.biometric.header' }),
    description: formatMessage({
      id: isOn ? 'profile.manageotherloginmethods.biometric.activestate' : 'profile.manageotherloginmethods.biometric.inactivestate',
    }),
    icon: <TouchIDSVG />,
    action: isOn ? 'deactivate' : 'activate',
    isBusy: biometrics.isLoading || device.isLoading,
    // Three cases: if biometrics are on, ask and then disable; if they are off and the device has
    // an id, enable directly; if it has none, link the device, whose success callback continues
    // with enabling.
    onPress: () => {
      if (isOn) {
        confirm('profile.more.deactivate.biometric.login', switchOff);
      } else if (getDeviceId()) {
        biometrics.enableBiometrics();
      } else {
        device.setupDeviceKey();
      }
    },
  };
}
