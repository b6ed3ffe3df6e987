import { answered, type Block, choices, type Question, type Questionnaire, type Words } from '../model';
import { food } from './food';
import { goals } from './goals';
import { start } from './start';

/** Shown before the next question to whoever ticks an alarm sign. */
const SEE_A_DOCTOR: Words = [
  'Was du angekreuzt hast, sollte bald ärztlich abgeklärt werden, auch wenn es harmlose Gründe haben kann. Bitte mach in den nächsten Tagen einen Termin aus. Bei starken Schmerzen, Druck in der Brust oder viel Blut ruf sofort den Notruf 112.',
  'What you ticked should be looked at by a doctor soon, even though the reasons may be harmless. Please make an appointment in the next few days. With severe pain, pressure in your chest or a lot of blood, call 112 at once.',
];

const NONE = 5;

/** The question `alarm_signs`. Four signs, since "none of these" is kept as the fifth choice. */
export const alarmSigns = (...signs: readonly [Words, Words, Words, Words]): Question => ({
  type: 'multiple_choice',
  text: ['Ist dir etwas davon aufgefallen?', 'Have you noticed any of these?'],
  isImportant: true,
  choices: choices(...signs, ['Nichts davon', 'None of these']),
  none: NONE,
  rules: [{ when: answered('alarm_signs', '!=', NONE), note: SEE_A_DOCTOR }],
});

interface Content extends Omit<Questionnaire, 'intro' | 'blocks'> {
  /** As a doctor would name it. */
  disease: Words;
  symptoms: Omit<Block, 'id' | 'name' | 'title'>;
  /** What the complaints do to the user's days. */
  life: Omit<Block, 'id' | 'name'>;
}

/** With what everybody is asked at the beginning of his program, whichever one it is. */
export const entryQuestionnaire = ({ disease, symptoms, life, ...own }: Content): Questionnaire => ({
  ...own,
  intro: [
    'Die Antworten dauern etwa zehn Minuten. Danach beginnt dein Programm, und du siehst, wo du stehst.',
    'Answering takes about ten minutes. Then your program begins, and you see where you stand.',
  ],
  blocks: [
    start(disease),
    food,
    { id: 13, name: 'symptoms', title: ['Deine Beschwerden', 'Your complaints'], ...symptoms },
    { id: 14, name: 'life', ...life },
    goals,
  ],
});
