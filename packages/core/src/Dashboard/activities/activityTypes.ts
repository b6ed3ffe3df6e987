// The app stores the suggested activities and notices when they are completed, but no screen shows them at present.
import { type SuggestedActivity } from '../../Api';

/** A small task that the server suggests. */
export type Activity = SuggestedActivity;

export const ActivityType = {
  ENABLE_PUSH_NOTIFICATIONS: 'ENABLE_PUSH_NOTIFICATIONS',
  ENTER_EMAIL: 'ENTER_EMAIL',
  CONFIRM_EMAIL: 'CONFIRM_EMAIL',
  OPEN_ARTICLE: 'OPEN_ARTICLE',
  OPEN_RECIPE: 'OPEN_RECIPE',
  OPEN_PROGRAM: 'OPEN_PROGRAM',
  OPEN_TRACKING: 'OPEN_TRACKING',
  OPEN_WEBVIEW: 'OPEN_WEBVIEW',
} as const;

/** `ONBOARDING` is the first week, `ONGOING` the time after it. */
export enum ActivityTrack {
  ONBOARDING = 'onboarding',
  ONGOING = 'ongoing',
}
export enum ActivityTrackState {
  ONBOARDING = 'ONBOARDING',
  ONGOING = 'ONGOING',
}
export enum ActivitiesStatus {
  IDLE = 'IDLE',
  LOADING = 'LOADING',
  ERROR = 'ERROR',
}
