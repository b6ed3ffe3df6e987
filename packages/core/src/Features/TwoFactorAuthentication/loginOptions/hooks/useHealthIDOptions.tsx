/*
 * Turns the linked health IDs into rows for removal and adds a row for linking another. Linking
 * happens on another screen, and an event then brings the result back here: the list is fetched
 * again and the sign-in type adjusted. Removal asks first, deletes on the server, and resets the
 * sign-in type and the periodic export consent when the last health ID is gone.
 */
import { getAuthType, setAuthType } from '../../../../Api';
import { HealthIDSVG } from '../../../../Images/SignIn/loginMethods';
import { useFormatMessage } from '../../../../Language';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { useGesundheitsIdConnectedListener } from '../../healthID/events';
import { useError } from '../../hooks/useError';
import { useStepNavigation } from '../../hooks/useStepNavigation';
import { type LoginOption } from '../components/LoginOptionRow';
import { useConfirmation } from './useConfirmation';
import { useContectedHealthIDs } from './useContectedHealthIDs';
import { useEpaPreferences } from './useEpaPreferences';

/** An option to remove each linked health ID, and one to link another. */
export function useHealthIDOptions(): { options: LoginOption[]; isLoading: boolean } {
  const formatMessage = useFormatMessage();
  const { open } = useStepNavigation();
  const { captureError } = useError();
  const confirm = useConfirmation();
  const { updateAcceptedConsent } = useEpaPreferences();
  const { healthIdData, deleteHealthID } = useContectedHealthIDs();
  // The data is undefined before the first result and null after an error. Both become an empty
  // list, so the row for linking is still offered.
  const linked = healthIdData.data ?? [];

  useGesundheitsIdConnectedListener(() => {
    // A user who had only email and password now has both ways to sign in. Other types are left as
    // they are.
    if (getAuthType() === 'email/password') {
      void setAuthType('combined');
    }
    void healthIdData.refetch();
  });

  const remove = async (id: string) => {
    try {
      // mutateAsync is used so that the steps below wait for the deletion and are skipped if it
      // fails.
      await deleteHealthID.mutateAsync(id);
    } catch (error) {
      captureError({ error, showToast: true });
      return;
    }
    // This is the list from the render in which the user pressed the row, so it still contains the
    // removed health ID. A length of 1 therefore means that none is left; with 2 linked, the
    // sign-in type and the consent stay unchanged.
    if (linked.length === 1) {
      await setAuthType('email/password');
      await updateAcceptedConsent({ acceptedPeriodicEpaExport: false }); // the periodic export needs a health ID
    }
  };

  const common = { title: formatMessage({ id: 'profile.manageotherloginmethods.healthID.header' }), icon: <HealthIDSVG /> };
  return {
    isLoading: healthIdData.isLoading,
    options: [
      ...linked.map(({ id, organization_name: insurance }): LoginOption => ({
        ...common,
        id,
        description: formatMessage({ id: 'profile.manageotherloginmethods.healthID.activestate' }, { knr: id, insurance }),
        action: 'deactivate',
        isBusy: deleteHealthID.isPending && deleteHealthID.variables === id,
        // The id of the running deletion is compared with that of the row, so only the row being
        // removed shows as busy.
        onPress: () => confirm('profile.manageotherloginmethods.healthID.delete', () => void remove(id)),
      })),
      {
        ...common,
        id: 'healthID',
        description: formatMessage({ id: 'profile.manageotherloginmethods.healthID.inactivestate' }),
        action: 'activate',
        isBusy: false,
        onPress: () => open(Names.GesundheitsIDConfirmationScreen, { type: 'link' }),
      },
    ],
  };
}
