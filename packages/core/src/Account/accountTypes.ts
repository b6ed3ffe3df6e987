/*
 * Finds a user's program from their diseases and describes the account record, whose listed fields
 * may all be absent. The lookup reads only the first entry, so ['IBD:UC', 'IBS'] gives 'IBD', and
 * a missing list gives undefined.
 */
import { type OnboardingState } from '../Api';

export const ProgramTypes = { IBS: 'IBS', IBD: 'IBD', HB: 'HB' } as const;
export type ProgramType = keyof typeof ProgramTypes;

const programs: Record<string, ProgramType> = {
  IBS: 'IBS',
  'IBD:CD': 'IBD',
  'IBD:UC': 'IBD',
  'HB:FD': 'HB',
  'HB:G': 'HB',
  'HB:R': 'HB',
};

/** The first disease decides the program. */
export const getProgramTypeFromDiseases = ({ diseases }: { diseases?: readonly string[] | null }): ProgramType | undefined =>
  programs[diseases?.[0] ?? ''];

/** The account as the server answers it. Moments are ISO-8601 texts. */
export interface ServerMetadata {
  username?: string | null;
  nickname?: string | null;
  email?: string | null;
  unverifiedEmail?: string | null;
  previouslyConfirmedEmail?: string | null;
  phoneNumber?: string | null;
  type?: string | null;
  groups?: string[] | null;
  diseases?: string[] | null;
  /**
   * Absent and false differ: useAnalyticsConsent counts only false as consent, so don't default a
   * missing value to false.
   */
  doNotTrack?: boolean;
  onboardingDoneOnDate?: string | null;
  onboardingState?: OnboardingState;
  channels?: string[];
  country?: string | null;
  timezone?: string | null;
  acceptedPrivacyVersion?: number;
  acceptedPrivacyTimestamp?: string | null;
  acceptedTermsOfUseVersion?: number;
  acceptedTermsOfUseTimestamp?: string | null;
  acceptedTrackingTimestamp?: string | null;
  sex?: string | null;
  birthdate?: string | null;
  favouriteFoodItems?: number[] | null;
  timestampLastModified?: string | null;
  accessToken?: string | null;
  /**
   * Lets fields that aren't listed pass the type check as unknown, so they need narrowing before
   * use.
   */
  [further: string]: unknown;
}
