import { GERMAN_FAQ_URL } from '@kelvo/app-config/constants';

/** Why we ask for a phone number. */
export const FAQ_LINK = `${GERMAN_FAQ_URL}/registration/why-a-phone-number`;
export const LOGIN_RECOVERY_INFO_LINK = `${GERMAN_FAQ_URL}/two-factor-authentication/find-your-recovery-code`;
/** @alias */
export const LOGIN_MORE_LINK = LOGIN_RECOVERY_INFO_LINK;
export const LOGIN_EXISTING_USER_MORE_LINK = `${GERMAN_FAQ_URL}/two-factor-authentication/how-it-works`;

/** The instructions for use that each program is approved with. */
export const IBS_INFO_LINK = `${GERMAN_FAQ_URL}/instructions-for-use/ibs-v16.pdf`;
export const IBD_INFO_LINK = `${GERMAN_FAQ_URL}/instructions-for-use/ibd-v3.pdf`;
export const HB_INFO_LINK = `${GERMAN_FAQ_URL}/instructions-for-use/hb-v4.pdf`;

/** The answers to the question how the user heard of us, in display order. */
export const MARKETING_CHANNELS = [
  'website',
  'doctor',
  'psychotherapist',
  'insurance',
  'instagram',
  'facebook',
  'tiktok',
  'print',
  'google',
  'playstoreorappstore',
  'friends',
  'others',
] as const;

/** The groups that the backend assigns. */
export const USER_GROUPS = {
  IBS_CONTROL_GROUP: 'ibs_control_group',
  IBS_INTERVENTION_GROUP: 'ibs_intervention_group',
  IBS_STUDY: 'ibs_study',
  PILOT_STUDY: 'pilot_study',
  DOCTORS: 'doctors',
  PILOT_INTERVENTION_GROUP: 'pilot_intervention_group',
  IBD_PILOT_INTERVENTION_STUDY: 'ibd_pilot_intervention_study',
  HB_PILOT_INTERVENTION_STUDY: 'hb_pilot_intervention_study',
  CONTROL_GROUP: 'control_group',
  INTERVENTION_GROUP: 'intervention_group',
} as const;
