import { updateAnalyticsContext } from '@kelvo/analytics';

import { type ServerMetadata } from '../Api';
import { persistSavedProfile, persistUserGroups } from './savedProfile';

/** What is known about the user who is signed in or signing up, from the server and from the steps they have taken. */
export interface UserMetaData extends ServerMetadata {
  /** "IBS", "IBD" or "HB". */
  programType?: string;
  /** The chosen disease, such as "IBD:CD". */
  diseaseSubType?: string;
  eligible?: boolean;
  accessToken?: string | null;
  refreshToken?: string | null;
  loginToken?: string | null;
  registerToken?: string | null;
  /** The recovery code that has opened this session. */
  usedRecoveryCode?: string;
  acceptedEpaExportTimestamp?: string | null;
  acceptedPeriodicEpaExportTimestamp?: string | null;
}

export const defaultUserMetaData: UserMetaData = {
  eligible: false,
  acceptedPrivacyTimestamp: null,
  acceptedPrivacyVersion: 0,
  acceptedTermsOfUseTimestamp: null,
  acceptedTermsOfUseVersion: 0,
  acceptedTrackingTimestamp: null,
  type: null,
  groups: [],
  accessToken: null,
  refreshToken: null,
  loginToken: null,
  registerToken: null,
  nickname: null,
  email: null,
  phoneNumber: null,
  diseases: null,
  doNotTrack: true,
  username: null,
  unverifiedEmail: null,
  previouslyConfirmedEmail: null,
};

/** Merges the changes into the record. Also updates the saved profile, the stored groups and the analytics context. */
export function mergeUserMetaData(current: UserMetaData | undefined, changes: UserMetaData): UserMetaData {
  const merged = { ...current, ...changes };
  const { email, nickname, groups, username, programType, diseaseSubType, onboardingDoneOnDate } = merged;
  void persistUserGroups(groups);
  if (email && onboardingDoneOnDate) {
    void persistSavedProfile({ email, nickname, programType });
  }
  updateAnalyticsContext({
    user: username ?? undefined,
    program_type: programType,
    disease_subtype: diseaseSubType,
    groups: (groups ?? []).join(','),
  });
  return merged;
}

/** "IBD:CD" belongs to the program "IBD". */
export const extractProgramTypeFromDisease = (diseases?: readonly string[] | null): string | undefined => diseases?.[0]?.split(':')[0];
