/*
 * Supplies the message ids, not the translated texts, of a tracking type's question, info text and
 * slider answers. Questions and infos come from the table below, answers from `trackingKindOf`.
 * The methods accept a plain string, so a type missing from the table is handled at run time: it
 * has no info text, but asking for its question throws.
 */
import { type TrackingType } from '@kelvo/database';
import { trackingKindOf } from '@kelvo/database/kinds';

import { type MessageId } from '../../Language';

type Text = Readonly<{ id: MessageId }>;

/**
 * The record type makes the compiler demand a row for each `TrackingType`, so a type without a
 * question needs an explicit null.
 */
const questions: Readonly<Record<TrackingType, readonly [question: MessageId, info?: MessageId] | null>> = {
  food: ['addtracking.food.whatDidYouEat'],
  water: ['addtracking.water.howMany?'],
  stool: ['addtracking.stool.getToKnowYourGutAndTrackYourStool'],
  pain: ['addtracking.tummyPain.howMuch?', 'addtracking.tummyPain.infotext'],
  bloating: ['addtracking.bloating.howBloated?'],
  stomachPain: ['addtracking.stomachPain.howMuch?', 'addtracking.stomachpain.infotext'],
  fullness: ['addtracking.fullness.howMuch?'],
  heartburn: ['addtracking.heartburn.howMuch?'],
  reflux: ['addtracking.reflux.howMuch?'],
  mood: ['addtracking.mood.whatIs?'],
  stress: ['addtracking.stress.whatIs?'],
  medications: ['addtracking.medications.addTheMedicationsYouTook'],
  medications2: ['addtracking.medications.addTheMedicationsYouTook'],
  weight: null,
  periodCycle: ['addtracking.period.areYouOn?'],
  skin: ['addtracking.skin.whatIsCondition?'],
  workout: ['addtracking.workout.whatWasLike?'],
  sleep: ['addtracking.sleep.howLong?'],
  headache: ['addtracking.headache.doYouHave?'],
  otherPain: ['addtracking.otherpain.doYouExperience?'],
  notes: ['addtracking.notes.addFurtherNotes'],
  additionalSymptoms: ['addtracking.additionalsymptoms.addAnyAdditionalSymptoms'],
};

/**
 * An unknown type and the null of 'weight' both become an empty list, which lets the callers
 * destructure the result without a check.
 */
const textsOf = (type: string) => (Object.hasOwn(questions, type) ? questions[type as TrackingType] : null) ?? [];

/** The questions and answers of the sliders. */
export const TrackingSliderTextArray = {
  /** One answer for each position of the slider, in order. Empty for a type without a slider. */
  trackingTextArrayFromTrackingType: (type: string): readonly Text[] => (trackingKindOf(type)?.answers ?? []).map((id) => ({ id })),

  /** Shown until there is an answer. */
  trackingQuestionString(type: string): Text {
    const [id] = textsOf(type);
    // This also throws for 'weight', whose row is null, so callers must not ask for its question.
    if (!id) {
      throw new Error('TrackingType not found');
    }
    return { id };
  },

  /** Shown below the question or answer. */
  getTrackingTypeQuestionInfoText(type: string): Text | undefined {
    // Skips the question: 'pain' yields its info id, while 'water' has a single id and so yields
    // `undefined`.
    const [, id] = textsOf(type);
    return id && { id };
  },
};
