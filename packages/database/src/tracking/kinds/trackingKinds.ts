import { type TrackingCategory, type TrackingType } from './trackingTypes';

/** `trafficLight` colours five answers from green (the first and best) to red. `stool` is green for the answers in the middle. */
export type AnswerColour = 'trafficLight' | 'stool' | 'blue';

export interface TrackingKind {
  category: TrackingCategory;
  /** The id of a text. The answers are ids of texts, too. */
  label: string;
  /** The name of the type's picture. A list has one picture for "no answer", followed by one for each answer. */
  icon: string | readonly string[];
  /** One for each position of the slider; `null` for types without a slider. */
  answers: readonly string[] | null;
  /** The colours while recording. They can differ from those in the journal: heartburn, for example, is only a traffic light here. */
  editorColour: AnswerColour | null;
  journalColour: AnswerColour | null;
  /**
   * What an entry adds to the day's symptom score: a factor for its value, or tables with the points for each possible value. Each table
   * counts as a separate complaint. `null` if the type has no effect on the score.
   */
  score: number | readonly Readonly<Record<number, number>>[] | null;
  /** Whether the last answer triggers a warning to see a doctor. */
  warnsAtWorst: boolean;
}

const unanswered = { answers: null, editorColour: null, journalColour: null, score: null, warnsAtWorst: false } as const;

/**
 * All types of journal entries. Types of the same category are shown in this order. This file imports only types, so that the server can
 * use it, too. Features keep further data for each type (pictures, tags, charts) in tables of their own; the compiler reports types that
 * are missing there.
 */
export const trackingKinds = {
  food: { category: 'foodCategory', label: '_common.food', icon: 'iCNFood', ...unanswered },
  water: {
    category: 'waterCategory',
    label: '_common.water',
    icon: 'iCNWater',
    answers: [
      'addtracking.water.iHadOne',
      'addtracking.water.iHadTwo',
      'addtracking.water.iHadThree',
      'addtracking.water.iHadFour',
      'addtracking.water.iHadFive',
    ],
    editorColour: 'blue',
    journalColour: 'blue',
    score: null,
    warnsAtWorst: false,
  },
  stool: {
    category: 'stoolCategory',
    label: '_common.stool',
    icon: ['poop0', 'poop1', 'poop2', 'poop3', 'poop4', 'poop5', 'poop6', 'poop7', 'poop8'],
    answers: [
      'addtracking.stool.nothing',
      'addtracking.stool.separateHardLumps',
      'addtracking.stool.lumpyAndSausageLike',
      'addtracking.stool.sausageShape',
      'addtracking.stool.perfectlySmooth',
      'addtracking.stool.softBlobs',
      'addtracking.stool.mushyConsistency',
      'addtracking.stool.liquidConsistency',
    ],
    editorColour: 'stool',
    journalColour: 'stool',
    score: [
      // Hard and liquid stool count as two separate complaints.
      { 0: 40, 14: 40, 28: 20, 42: 0, 57: 0, 71: 0, 85: 0, 100: 0 },
      { 0: 0, 14: 0, 28: 0, 42: 0, 57: 0, 71: 10, 85: 20, 100: 20 },
    ],
    warnsAtWorst: false,
  },
  pain: {
    category: 'digestionCategory',
    label: '_common.tummyPain',
    icon: 'iCNTummypain',
    answers: [
      'addtracking.tummyPain.iHaveNo',
      'addtracking.tummyPain.iHaveMild',
      'addtracking.tummyPain.iHaveModerate',
      'addtracking.tummyPain.iHaveSevere',
      'addtracking.tummyPain.iHaveExtreme',
    ],
    editorColour: 'trafficLight',
    journalColour: 'trafficLight',
    score: 0.7,
    warnsAtWorst: true,
  },
  bloating: {
    category: 'digestionCategory',
    label: '_common.bloating',
    icon: 'iCNBloating',
    answers: [
      'addtracking.bloating.iDontFeel',
      'addtracking.bloating.iHaveMild',
      'addtracking.bloating.iHaveModerate',
      'addtracking.bloating.iHaveSevere',
      'addtracking.bloating.iHaveExtreme',
    ],
    editorColour: 'trafficLight',
    journalColour: 'trafficLight',
    score: 0.5,
    warnsAtWorst: false,
  },
  stomachPain: {
    category: 'stomachProblemsCategory',
    label: '_common.stomachpain',
    icon: 'iCNStomachPain',
    answers: [
      'addtracking.stomachpain.no',
      'addtracking.stomachpain.mild',
      'addtracking.stomachpain.moderate',
      'addtracking.stomachpain.severe',
      'addtracking.stomachpain.extreme',
    ],
    editorColour: 'trafficLight',
    journalColour: 'blue',
    score: 0.7,
    warnsAtWorst: true,
  },
  fullness: {
    category: 'stomachProblemsCategory',
    label: '_common.fullness',
    icon: 'iCNFullStomach',
    answers: [
      'addtracking.fullness.no',
      'addtracking.fullness.mild',
      'addtracking.fullness.moderate',
      'addtracking.fullness.severe',
      'addtracking.fullness.extreme',
    ],
    editorColour: 'trafficLight',
    journalColour: 'blue',
    score: 0.5,
    warnsAtWorst: false,
  },
  heartburn: {
    category: 'heartburnAndRefluxCategory',
    label: '_common.heartburn',
    icon: 'iCNHeartburn',
    answers: [
      'addtracking.heartburn.no',
      'addtracking.heartburn.mild',
      'addtracking.heartburn.moderate',
      'addtracking.heartburn.severe',
      'addtracking.heartburn.extreme',
    ],
    editorColour: 'trafficLight',
    journalColour: 'blue',
    score: 0.7,
    warnsAtWorst: true,
  },
  reflux: {
    category: 'heartburnAndRefluxCategory',
    label: '_common.reflux',
    icon: 'iCNReflux',
    answers: [
      'addtracking.reflux.no',
      'addtracking.reflux.mild',
      'addtracking.reflux.moderate',
      'addtracking.reflux.severe',
      'addtracking.reflux.extreme',
    ],
    editorColour: 'trafficLight',
    journalColour: 'blue',
    score: 0.7,
    warnsAtWorst: true,
  },
  mood: {
    category: 'mentalCategory',
    label: '_common.mood',
    icon: ['iCNMoodEmpty', 'iCNMoodVeryGood', 'iCNMoodGood', 'iCNMoodOkay', 'iCNMoodNotGood', 'iCNMoodAwful'],
    answers: [
      'addtracking.mood.iFeelVeryGood',
      'addtracking.mood.iFeelGood',
      'addtracking.mood.iFeelSoSo',
      'addtracking.mood.iDontFeelGood',
      'addtracking.mood.iFeelAwful',
    ],
    editorColour: 'trafficLight',
    journalColour: 'trafficLight',
    score: [{ 0: 0, 25: 0, 50: 12.5, 75: 25, 100: 50 }],
    warnsAtWorst: false,
  },
  stress: {
    category: 'mentalCategory',
    label: '_common.stress',
    icon: 'iCNStress',
    answers: [
      'addtracking.stressLong.iDontFeel',
      'addtracking.stressLong.iFeelLittle',
      'addtracking.stressLong.iFeelSomewhat',
      'addtracking.stressLong.iFeelReally',
      'addtracking.stressLong.iFeelExtremely',
    ],
    editorColour: 'trafficLight',
    journalColour: 'trafficLight',
    score: null,
    warnsAtWorst: false,
  },
  medications: { category: 'medicationsCategory', label: '_common.medications', icon: 'iCNMedication', ...unanswered },
  medications2: { category: 'medicationsCategory', label: '_common.medications', icon: 'iCNMedication', ...unanswered },
  weight: { category: 'weightCategory', label: '_common.bodyweight', icon: 'iCNWeight', ...unanswered },
  periodCycle: {
    category: 'periodCategory',
    label: '_common.period',
    icon: 'iCNPeriod',
    answers: ['addtracking.period.iAmNot', 'addtracking.period.iAmLight', 'addtracking.period.iAmMedium', 'addtracking.period.iAmHeavy'],
    editorColour: 'blue',
    journalColour: 'blue',
    score: null,
    warnsAtWorst: false,
  },
  skin: { category: 'skinCategory', label: '_common.skin', icon: 'iCNSkin', ...unanswered },
  workout: {
    category: 'workoutCategory',
    label: '_common.workout',
    icon: 'iCNWorkout',
    answers: ['addtracking.workout.iDidEasy', 'addtracking.workout.iDidMedium', 'addtracking.workout.iDidHard'],
    editorColour: 'blue',
    journalColour: 'blue',
    score: null,
    warnsAtWorst: false,
  },
  sleep: {
    category: 'sleepCategory',
    label: '_common.sleep',
    icon: 'iCNSleep',
    answers: [
      'addtracking.sleep.iSleptForLess2',
      'addtracking.sleep.iSleptFor2t4',
      'addtracking.sleep.iSleptFor4t6',
      'addtracking.sleep.iSleptFor6t8',
      'addtracking.sleep.iSleptForMore8',
    ],
    editorColour: 'blue',
    journalColour: 'blue',
    score: null,
    warnsAtWorst: false,
  },
  headache: {
    category: 'painCategory',
    label: '_common.headache',
    icon: 'iCNHeadache',
    answers: [
      'addtracking.headache.iDontHave',
      'addtracking.headache.iHaveMild',
      'addtracking.headache.iHaveModerate',
      'addtracking.headache.iHaveSevere',
      'addtracking.headache.iHaveExtreme',
    ],
    editorColour: 'trafficLight',
    journalColour: 'trafficLight',
    score: 0.7,
    warnsAtWorst: false,
  },
  otherPain: {
    category: 'painCategory',
    label: '_common.otherPain',
    icon: 'iCNOtherPain',
    answers: [
      'addtracking.otherpain.iHaveNo',
      'addtracking.otherpain.iHaveMild',
      'addtracking.otherpain.iHaveModerate',
      'addtracking.otherpain.iHaveSevere',
      'addtracking.otherpain.iHaveExtreme',
    ],
    editorColour: 'trafficLight',
    journalColour: 'trafficLight',
    score: 0.7,
    warnsAtWorst: false,
  },
  notes: { category: 'notesCategory', label: '_common.notes', icon: 'iCNNotes', ...unanswered },
  additionalSymptoms: {
    category: 'additionalSymptomsCategory',
    label: '_common.additionalSymptoms',
    icon: 'iCNAdditionalSymptoms',
    ...unanswered,
  },
} as const satisfies Record<TrackingType, TrackingKind>;

/** The total weight of entries that a journal day needs to count for the streak. */
export const DAILY_GOAL = 14;
/** The weight of a meal, which takes longer to write down than anything else. All other entries weigh 1. */
export const FOOD_WEIGHT = 3;

/** The types without a slider. */
export type UnansweredType = {
  [Type in TrackingType]: (typeof trackingKinds)[Type]['answers'] extends null ? Type : never;
}[TrackingType];
export type AnyTrackingKind = (typeof trackingKinds)[TrackingType];
export type TrackingLabel = AnyTrackingKind['label'];

/** Returns `undefined` for an unknown type: entries may come from a newer version of the app. */
export const trackingKindOf = (type: string): AnyTrackingKind | undefined =>
  Object.hasOwn(trackingKinds, type) ? trackingKinds[type as TrackingType] : undefined;
