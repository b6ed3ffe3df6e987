import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

/** A health warning that the user has not confirmed yet. */
export const TrackingWarningSchema = {
  name: 'TrackingWarning',
  primaryKey: 'id',
  properties: {
    /** Made of the warning's type and the key of the entry that gave it. No link: an entry that the server has leaves with its user. */
    id: 'text',
    type: 'text',
  },
} as const satisfies ObjectSchema;
