import { getConfig, useConfig } from '@kelvo/app-config';

import { type UserMetaData } from '../../../../Account';

const isReflux = (userAgent: string) => userAgent === 'Kelvo-Reflux';

/** The reflux edition of the app has one program only. */
export const useIsRefluxEdition = (): boolean => isReflux(useConfig('userAgent', ''));

/** The default program and disease of a new user who has not selected anything yet. */
export const signUpPreset = (): Pick<UserMetaData, 'programType' | 'diseaseSubType'> =>
  isReflux(getConfig('userAgent', '')) ? { programType: 'HB', diseaseSubType: 'HB:R' } : { programType: 'IBS' };

type Programs = Record<string, { allowGesundheitsIDLogin?: boolean } | undefined>;

/** Whether a program offers a feature. */
export function isFeatureOn(feature: 'gersundheit' | (string & {}), program?: string | null): boolean {
  const programs = getConfig<Programs>('programs', {});
  return feature === 'gersundheit' && Boolean(program && programs[program]?.allowGesundheitsIDLogin);
}

/** Whether any program offers the feature. For users whose program is not known, as on a new phone. */
export const isFeatureOnSomewhere = (feature: 'gersundheit'): boolean =>
  Object.keys(getConfig<Programs>('programs', {})).some((program) => isFeatureOn(feature, program));
