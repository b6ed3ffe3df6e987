import { type MessageDescriptor } from '../messages';
import { type TrackingCategory, type TrackingType } from './trackingTypes';

const descriptor = (id: string, defaultMessage: string): MessageDescriptor => ({ id: `_common.${id}`, defaultMessage });

const typeLabels: Record<TrackingType, MessageDescriptor> = {
  additionalSymptoms: descriptor('additionalSymptoms', 'Additional symptoms'),
  bloating: descriptor('bloating', 'Bloating'),
  food: descriptor('food', 'Food'),
  headache: descriptor('headache', 'Headache'),
  medications: descriptor('medications', 'Medications'),
  medications2: descriptor('medications', 'Medications'),
  mood: descriptor('mood', 'Mood'),
  notes: descriptor('notes', 'Notes'),
  otherPain: descriptor('otherPain', 'Other pain'),
  pain: descriptor('tummyPain', 'Tummy pain'),
  periodCycle: descriptor('period', 'Period'),
  skin: descriptor('skin', 'Skin'),
  sleep: descriptor('sleep', 'Sleep'),
  stool: descriptor('stool', 'Stool'),
  stress: descriptor('stress', 'Stress'),
  water: descriptor('water', 'Water'),
  workout: descriptor('workout', 'Workout'),
  weight: descriptor('bodyweight', 'Body Weight'),
  heartburn: descriptor('heartburn', 'Heartburn'),
  reflux: descriptor('reflux', 'Reflux'),
  stomachPain: descriptor('stomachpain', 'Stomach pain'),
  fullness: descriptor('fullness', 'Feeling of fullness'),
};

const categoryLabels: Record<TrackingCategory, MessageDescriptor> = {
  additionalSymptomsCategory: typeLabels.additionalSymptoms,
  digestionCategory: descriptor('digestion', 'Digestion'),
  foodCategory: typeLabels.food,
  medicationsCategory: typeLabels.medications,
  mentalCategory: descriptor('mental', 'Mental'),
  notesCategory: typeLabels.notes,
  painCategory: descriptor('pain', 'Pain'),
  periodCategory: typeLabels.periodCycle,
  skinCategory: typeLabels.skin,
  sleepCategory: typeLabels.sleep,
  stoolCategory: typeLabels.stool,
  waterCategory: typeLabels.water,
  workoutCategory: typeLabels.workout,
  weightCategory: typeLabels.weight,
  heartburnAndRefluxCategory: descriptor('heartburnandreflux', 'Heartburn & reflux'),
  stomachProblemsCategory: descriptor('stomachcomplaints', 'Stomach complaints'),
};

export const labelFromTrackingType = (type: string): MessageDescriptor | undefined => entryOf(typeLabels, type);

export const labelFromTrackingCategoryType = (category: string): MessageDescriptor | undefined => entryOf(categoryLabels, category);

function entryOf<Value>(table: Record<string, Value>, name: string): Value | undefined {
  return Object.hasOwn(table, name) ? table[name] : undefined;
}
