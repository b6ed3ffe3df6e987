import { type Belongings } from '../../Effects';
import { UNREAD_RESULT } from '../DiseaseMonitoring';
import { SYMPTOM_CHECK_OPENED } from './toolkit/openSymptomCheck';

/** Which weeks and phases stand open, whether the user knows the symptom check, and whether he has read what his last check found. */
export const programBelongings: Belongings<object> = { keys: [/^module-\d+$/, /^phase-\d+$/, SYMPTOM_CHECK_OPENED, UNREAD_RESULT] };
