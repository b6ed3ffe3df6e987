import { type Belongings } from '../../Effects';

/** Which weeks and phases stand open. */
export const programBelongings: Belongings<object> = { keys: [/^module-\d+$/, /^phase-\d+$/] };
