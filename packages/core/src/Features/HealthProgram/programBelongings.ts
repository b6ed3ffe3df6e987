import { type Belongings } from '../../Effects';
import { SYMPTOM_CHECK_OPENED } from './toolkit/openSymptomCheck';

/** Which weeks and phases stand open, and whether the user knows the symptom check. */
export const programBelongings: Belongings<object> = { keys: [/^module-\d+$/, /^phase-\d+$/, SYMPTOM_CHECK_OPENED] };
