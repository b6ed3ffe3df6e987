import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

/** A health warning that the user has not confirmed yet. */
export const TrackingWarningSchema = {
  name: 'TrackingWarning',
  primaryKey: 'id',
  properties: {
    /** The warning's type and the key of its entry. Not a link: a change of users deletes uploaded entries, but keeps the warning. */
    id: 'text',
    type: 'text',
  },
} as const satisfies ObjectSchema;
