import { type Belongings } from '../../Effects';
import { UNREAD_RESULT } from '../DiseaseMonitoring';
import { SYMPTOM_CHECK_OPENED } from './toolkit/openSymptomCheck';

/** What this feature saves for the user: expanded weeks and phases, whether the symptom check was opened, and an unread check result. */
export const programBelongings: Belongings<object> = { keys: [/^module-\d+$/, /^phase-\d+$/, SYMPTOM_CHECK_OPENED, UNREAD_RESULT] };
