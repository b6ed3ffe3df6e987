import { answered, type Block, choices, type Question, type Questionnaire, type Words } from '../model';
import { food } from './food';
import { goals } from './goals';
import { start } from './start';

/** Shown before the next question when the user ticks an alarm sign. One text has to fit every sign, so the emergencies come first. */
const SEE_A_DOCTOR: Words = [
  'Was du angekreuzt hast, muss ärztlich abgeklärt werden. Bei viel Blut, Blut im Erbrochenen, einem harten Bauch, starken Schmerzen oder Druck in der Brust ruf sofort die 112. Bei Blut, schwarzem Stuhl oder Fieber ruf heute noch in deiner Praxis an, nachts und am Wochenende in Deutschland die 116 117; sonst mach in den nächsten Tagen einen Termin.',
  'What you ticked must be looked at by a doctor. With a lot of blood, blood in your vomit, a hard belly, severe pain or pressure in your chest, call 112 at once. With blood, black stool or fever, call your doctor today; at night and at weekends, call 116 117 in Germany. Otherwise make an appointment in the next few days.',
];

const NONE = 5;

/** The question `alarm_signs`. It must have exactly four signs, because answers store "none of these" as choice 5. */
export const alarmSigns = (...signs: readonly [Words, Words, Words, Words]): Question => ({
  type: 'multiple_choice',
  text: ['Ist dir etwas davon aufgefallen?', 'Have you noticed any of these?'],
  isImportant: true,
  choices: choices(...signs, ['Nichts davon', 'None of these']),
  none: NONE,
  rules: [{ when: answered('alarm_signs', '!=', NONE), note: SEE_A_DOCTOR }],
});

interface Content extends Omit<Questionnaire, 'intro' | 'minutes' | 'blocks'> {
  /** As a doctor would name it. */
  disease: Words;
  symptoms: Omit<Block, 'id' | 'name' | 'title'>;
  /** Questions about how the symptoms affect the user's everyday life. */
  life: Omit<Block, 'id' | 'name'>;
}

const MINUTES = 10;

/** Adds the questions that are the same in every program to those about one disease. */
export const entryQuestionnaire = ({ disease, symptoms, life, ...own }: Content): Questionnaire => ({
  ...own,
  // The intro promises neither a program nor results, because the study's control group gets neither.
  intro: [
    `Die Antworten dauern etwa ${MINUTES} Minuten. Du kannst dir dabei Zeit lassen.`,
    `Answering takes about ${MINUTES} minutes. There is no hurry.`,
  ],
  minutes: MINUTES,
  blocks: [
    start(disease),
    food,
    { id: 13, name: 'symptoms', title: ['Deine Beschwerden', 'Your complaints'], ...symptoms },
    { id: 14, name: 'life', ...life },
    goals,
  ],
});
