import { type Block, choices } from '../model';

/** The last questions of every entry questionnaire. The program shows the chosen motivations again. */
export const goals: Block = {
  id: 15,
  name: 'goals',
  title: ['Deine Ziele', 'Your goals'],
  explanation: ['Wofür lohnt es sich für dich?', 'What makes it worth it for you?'],
  minutes: 1,
  questions: {
    motivation: {
      type: 'multiple_choice',
      text: ['Was möchtest du mit Kelvo erreichen?', 'What would you like to reach with Kelvo?'],
      hint: ['Im Programm erinnern wir dich daran.', 'We will remind you of it in the program.'],
      isImportant: true,
      choices: choices(
        ['Weniger Beschwerden haben', 'Have fewer symptoms'],
        ['Wieder mit Genuss essen', 'Enjoy eating again'],
        ['Meine Auslöser kennen', 'Know my triggers'],
        ['Gelassener mit Stress umgehen', 'Take stress more calmly'],
        ['Besser schlafen', 'Sleep better'],
      ),
      // Participants of the study skip `heard_from`: they know the app from the study.
      rules: [{ when: { type: 'user', group: 'ibs_study' }, goTo: 'wish' }],
    },
    heard_from: {
      type: 'single_choice',
      text: ['Wie hast du von uns erfahren?', 'How did you hear of us?'],
      choices: choices(
        ['In einer Praxis oder Klinik', 'At a doctor’s or a hospital'],
        ['Von meiner Krankenkasse', 'From my health insurer'],
        ['Von Freunden oder Familie', 'From friends or family'],
        ['Anders', 'Another way'],
      ),
      other: 4,
    },
    wish: {
      type: 'text',
      text: ['Möchtest du uns noch etwas mitgeben?', 'Is there anything else you would like to tell us?'],
      isOptional: true,
    },
  },
};
