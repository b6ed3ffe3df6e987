/**
 * Names of user groups; userGroupFlags matches some as endings and others as whole names.
 */
export const INTERVENTION_GROUP = 'intervention_group';
export const PILOT_STUDY = 'pre_pilot_study';
export const DOCTORS = 'doctors';
export const SHAM_APP_COMPLETED = 'sham_app_completed';
export const FLARE_UP = 'flare_up';
export const POST_FLARE_UP = 'post_flare_up';
export const DIGA_GROUP = 'diga';
