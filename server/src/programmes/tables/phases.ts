import { type Texts } from '../../http/language';

/** The topics of the phases. Their ids follow from their places: add new modules at the end. */
export const modules = {
  start: { de: 'Vorbereitung', en: 'Getting ready' },
  entry: { de: 'Dein Fragebogen', en: 'Your questionnaire' },
  eating: { de: 'Essen', en: 'Eating' },
  calm: { de: 'Ruhe', en: 'Calm' },
  movement: { de: 'Bewegung', en: 'Movement' },
  symptoms: { de: 'Beschwerden', en: 'Symptoms' },
  treatment: { de: 'Behandlung', en: 'Treatment' },
  everyday: { de: 'Alltag', en: 'Everyday life' },
  choice: { de: 'Mehr Auswahl', en: 'More choice' },
} as const satisfies Record<string, Texts>;
export type ModuleName = keyof typeof modules;

/** The parts of the weeks. All programmes use the same phases, but fill them with different articles. */
export const phases = {
  firstSteps: { module: 'start', de: 'Erste Schritte', en: 'First steps' },
  entry: { module: 'entry', de: 'Wie geht es dir?', en: 'How are you?' },
  calmMeals: { module: 'eating', de: 'In Ruhe essen', en: 'Eating in peace' },
  doesYouGood: { module: 'eating', de: 'Was dir guttut', en: 'What is good for you' },
  gutAndMind: { module: 'symptoms', de: 'Bauch und Kopf', en: 'Gut and mind' },
  breathing: { module: 'calm', de: 'Durchatmen', en: 'Room to breathe' },
  moving: { module: 'movement', de: 'In Bewegung kommen', en: 'Getting moving' },
  lettingGo: { module: 'calm', de: 'Locker lassen', en: 'Letting go' },
  yourSymptoms: { module: 'symptoms', de: 'Was dir hilft', en: 'What helps you' },
  yourTreatment: { module: 'treatment', de: 'Gut behandelt', en: 'Well treated' },
  kitchen: { module: 'eating', de: 'Kochen und einkaufen', en: 'Cooking and shopping' },
  closerLook: { module: 'treatment', de: 'Genau hingeschaut', en: 'A closer look' },
  lighterWorries: { module: 'calm', de: 'Leichter mit Sorgen', en: 'Worries that weigh less' },
  sleep: { module: 'calm', de: 'Besser schlafen', en: 'Sleeping better' },
  protectedOutside: { module: 'everyday', de: 'Geschützt unterwegs', en: 'Protected on your way' },
  lookingAfterYou: { module: 'everyday', de: 'Auf dich achten', en: 'Looking after yourself' },
  onYourPlate: { module: 'choice', de: 'Zurück auf den Teller', en: 'Back on your plate' },
  notAlone: { module: 'everyday', de: 'Nicht allein damit', en: 'Not alone with it' },
  goodRoutine: { module: 'everyday', de: 'Gut eingespielt', en: 'A good routine' },
  timeToEnjoy: { module: 'everyday', de: 'Zeit für Genuss', en: 'Time to enjoy' },
  anyDay: { module: 'everyday', de: 'Für alle Fälle', en: 'Ready for any day' },
  whatStays: { module: 'everyday', de: 'Was bleibt', en: 'What stays' },
} as const satisfies Record<string, Texts & { module: ModuleName }>;
export type PhaseName = keyof typeof phases;
