import { type TrackingType } from '@kelvo/database';

/** Heartburn and reflux are one entry of the picker, which has its own icons. */
const names = {
  food: 'Food',
  water: 'Water',
  stool: 'Poop',
  pain: 'TummyPain',
  bloating: 'Bloating',
  mood: 'Mood',
  stress: 'Stress',
  periodCycle: 'Period',
  skin: 'Skin',
  workout: 'Workout',
  sleep: 'Sleep',
  headache: 'Headache',
  otherPain: 'Otherpain',
  medications: 'Meds',
  medications2: 'Meds',
  notes: 'Notes',
  additionalSymptoms: 'Additional',
  fullness: 'Fullness',
  stomachPain: 'Stomach',
  weight: 'Weight',
} as const satisfies { [Type in TrackingType]?: string };

type IconName = (typeof names)[keyof typeof names];

const nameFrom = (type: string): IconName | undefined => (Object.hasOwn(names, type) ? names[type as keyof typeof names] : undefined);

// The names by which `TrackingIconForPicker` draws them.

export function iconOverviewPickerActiveFromTrackingType(type: string): `iCNOverview${IconName}Active` | undefined {
  const name = nameFrom(type);
  return name && `iCNOverview${name}Active`;
}

export function iconOverviewPickerInactiveFromTrackingType(type: string): `iCNOverview${IconName}Inactive` | undefined {
  const name = nameFrom(type);
  return name && `iCNOverview${name}Inactive`;
}
