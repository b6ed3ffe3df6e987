/*
 * Chooses the editor for the selected category from a table and falls back to the slider view
 * where the table holds null. The choice depends on the `selectedCategory` prop alone; the editor
 * receives the category and nothing else.
 */
import { isTrackingCategory, type TrackingCategory } from '@kelvo/database';
import { type ComponentType, memo } from 'react';

import { TrackingFoodView } from './food/TrackingFoodView';
import { TrackingMedicationView } from './medication/TrackingMedicationView';
import { TrackingFreeTextView } from './TrackingFreeTextView';
import { TrackingSliderView } from './TrackingSliderView';
import { TrackingStoolView } from './TrackingStoolView';
import { TrackingTagView } from './TrackingTagView';
import { TrackingWeightView } from './TrackingWeightView';

type Editor = ComponentType<{ trackingCategoryType: TrackingCategory }>;

/** `null`: the category has no editor of its own and is answered with sliders. */
const editors: Readonly<Record<TrackingCategory, Editor | null>> = {
  foodCategory: TrackingFoodView,
  medicationsCategory: TrackingMedicationView,
  stoolCategory: TrackingStoolView,
  skinCategory: TrackingTagView,
  additionalSymptomsCategory: TrackingFreeTextView,
  notesCategory: TrackingFreeTextView,
  weightCategory: TrackingWeightView,
  waterCategory: null,
  digestionCategory: null,
  stomachProblemsCategory: null,
  heartburnAndRefluxCategory: null,
  mentalCategory: null,
  periodCategory: null,
  workoutCategory: null,
  sleepCategory: null,
  painCategory: null,
};

/** The editor of the selected category. Memoised, because each editor subscribes to its own entries. */
export const TrackingEditorSwitch = memo(function TrackingEditorSwitch({ selectedCategory }: { selectedCategory: string | undefined }) {
  // The prop is a plain string, so it is checked before the lookup. Without this check, an unknown
  // category would find no editor and wrongly open the slider view.
  if (!selectedCategory || !isTrackingCategory(selectedCategory)) {
    return null;
  }
  const Editor = editors[selectedCategory];
  // Several categories share a component: notes and additional symptoms use the same text view,
  // and all null rows use the slider view. The key makes React mount a fresh one when the category
  // changes, so local state such as half-typed input cannot carry over to the next category.
  return Editor ? (
    <Editor key={selectedCategory} trackingCategoryType={selectedCategory} />
  ) : (
    <TrackingSliderView key={selectedCategory} category={selectedCategory} />
  );
});
