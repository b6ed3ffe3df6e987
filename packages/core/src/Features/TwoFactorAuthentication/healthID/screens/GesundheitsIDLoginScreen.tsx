import { privacyPolicyVersion, termsOfUseVersion } from '@kelvo/app-config/constants';
import { now } from '@kelvo/platform/clock';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useTwoFactorAuthContext } from '../../../../Account';
import { setAuthType, updateUserMetaData as sendMetaData } from '../../../../Api';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { useError } from '../../hooks/useError';
import { useStepNavigation } from '../../hooks/useStepNavigation';
import { IBS_DISEASE_SUBTYPE } from '../../signUp/hooks/useRegistration';
import { InsurerSignInStatus } from '../components/InsurerSignInStatus';
import { emitGesundheitsIdCancel, emitGesundheitsIdConnected } from '../events';
import { useGesundheitsIDAuth } from '../hooks/useGesundheitsIDAuth';
import { useLeaveHealthID } from '../hooks/useLeaveHealthID';
import { type HealthIDPurpose, type HealthIDSession, type Provider } from '../model/authWithBackend';

type Params = Record<'visit', { provider: Provider; type: HealthIDPurpose }>;

/** How long the success message is visible. */
const SUCCESS_MS = 1500;

/** Shown while the user signs in at their health insurer. */
export function GesundheitsIDLoginScreen() {
  const { provider, type } = useRoute<RouteProp<Params, 'visit'>>().params;
  const { userMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  const { captureError } = useError();
  const { open } = useStepNavigation();
  const leave = useLeaveHealthID();

  /** Saves the user's consents. The registration form, which otherwise does this, is skipped when signing up with a health ID. */
  const storeConsents = async () => {
    const time = now().toISOString();
    const consents = {
      diseases: [userMetaData?.diseaseSubType ?? IBS_DISEASE_SUBTYPE],
      acceptedTermsOfUseTimestamp: time,
      acceptedTermsOfUseVersion: termsOfUseVersion,
      acceptedPrivacyTimestamp: time,
      acceptedPrivacyVersion: privacyPolicyVersion,
    };
    updateUserMetaData(consents);
    await sendMetaData(consents);
  };

  const finish = async ({ metaData, ...connection }: HealthIDSession & { idToken: string }) => {
    if (type !== 'token') {
      if (metaData) {
        updateUserMetaData(metaData);
      }
      if (type === 'register') {
        await storeConsents();
      }
      await setAuthType('combined');
    }
    if (type === 'link') {
      await new Promise((resolve) => setTimeout(resolve, SUCCESS_MS));
    }
    if (type === 'link' || type === 'token') {
      leave();
    }
    emitGesundheitsIdConnected(connection);
  };
  const { startAuth, state, refusal } = useGesundheitsIDAuth({
    provider,
    authType: type,
    onSuccess: (result) => {
      finish(result).catch((error: unknown) => captureError({ error }));
    },
  });
  const begin = useEffectEvent(startAuth);
  useEffect(() => {
    void begin();
  }, []);

  return (
    <InsurerSignInStatus
      state={state}
      refusal={refusal}
      onRetry={() => void startAuth()}
      onCancel={() => {
        if (state === 'failed' && type === 'register') {
          open(Names.Registration);
        } else {
          leave();
        }
        emitGesundheitsIdCancel();
      }}
    />
  );
}
