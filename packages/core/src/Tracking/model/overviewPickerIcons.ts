/*
 * Builds icon names for the overview picker from a tracking type. Both exported functions pass the
 * type and a fixed state to one helper, which looks up the subject in a table and places it before
 * the state.
 */
import { type TrackingType } from '@kelvo/database';

import { type PickerIconName, type PickerSubject } from '../../Images/Tracking';

const subjects: Readonly<Record<TrackingType, PickerSubject | null>> = {
  food: 'Food',
  water: 'Water',
  stool: 'Poop',
  pain: 'TummyPain',
  bloating: 'Bloating',
  stomachPain: 'Stomach',
  fullness: 'Fullness',
  // Heartburn and reflux share one entry of the picker, which has its own icons.
  heartburn: null,
  reflux: null,
  mood: 'Mood',
  stress: 'Stress',
  medications: 'Meds',
  medications2: 'Meds',
  weight: 'Weight',
  periodCycle: 'Period',
  skin: 'Skin',
  workout: 'Workout',
  sleep: 'Sleep',
  headache: 'Headache',
  otherPain: 'Otherpain',
  notes: 'Notes',
  additionalSymptoms: 'Additional',
};

function iconOf(type: string, state: 'Active' | 'Inactive'): PickerIconName | undefined {
  // `Object.hasOwn` keeps inherited keys such as 'toString' from passing as types. An unknown type
  // gives false and 'heartburn' gives null, so both end as `undefined`, while 'stool' with
  // 'Active' gives 'iCNOverviewPoopActive'.
  const subject = Object.hasOwn(subjects, type) && subjects[type as TrackingType];
  return subject ? `iCNOverview${subject}${state}` : undefined;
}

export const iconOverviewPickerActiveFromTrackingType = (type: string): PickerIconName | undefined => iconOf(type, 'Active');
export const iconOverviewPickerInactiveFromTrackingType = (type: string): PickerIconName | undefined => iconOf(type, 'Inactive');
