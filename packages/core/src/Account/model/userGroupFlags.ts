import { CONTROL_GROUP, STUDY_GROUP } from '@kelvo/app-config/constants';

import { DOCTORS, FLARE_UP, INTERVENTION_GROUP, PILOT_STUDY, POST_FLARE_UP, SHAM_APP_COMPLETED } from './groupNames';

export interface UserGroupFlags {
  userInInterventionGroup: boolean;
  userInControlGroup: boolean;
  userInDoctorGroup: boolean;
  isShamAppCompleted: boolean;
  /** Whether the user has the reduced app of the control group, which has no health program. */
  hasShamApp: boolean;
  userInStudyGroup: boolean;
  userInPilotStudy: boolean;
  isRCTUser: boolean;
  userInFlareUp: boolean;
}

/** Most group names have a prefix, so most flags compare only the end of the name. */
export function userGroupFlags(groups: readonly string[] = []): UserGroupFlags {
  const isIn = (ending: string) => groups.some((name) => name.endsWith(ending));
  const userInInterventionGroup = isIn(INTERVENTION_GROUP);
  const userInControlGroup = isIn(CONTROL_GROUP);
  const userInDoctorGroup = groups.includes(DOCTORS);
  const isShamAppCompleted = isIn(SHAM_APP_COMPLETED);
  return {
    userInInterventionGroup,
    userInControlGroup,
    userInDoctorGroup,
    isShamAppCompleted,
    hasShamApp: userInControlGroup && !isShamAppCompleted,
    userInStudyGroup: isIn(STUDY_GROUP),
    userInPilotStudy: isIn(PILOT_STUDY),
    isRCTUser: (userInControlGroup || userInInterventionGroup) && !userInDoctorGroup,
    userInFlareUp: groups.includes(FLARE_UP) || groups.includes(POST_FLARE_UP),
  };
}
