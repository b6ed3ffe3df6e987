import { answered, type Block, choices, type Words } from '../model';

const YES_NO = choices(['Ja', 'Yes'], ['Nein', 'No']);

/** The first questions of every entry questionnaire. */
export const start = (disease: Words): Block => ({
  id: 11,
  name: 'start',
  title: ['Über dich', 'About you'],
  explanation: ['Ein paar Fragen zu dir und deinem Alltag.', 'A few questions about you and your everyday life.'],
  minutes: 3,
  questions: {
    welcome: {
      type: 'info',
      text: ['Schön, dass du da bist!', 'Good to have you here!'],
      hint: [
        'Es gibt keine falschen Antworten. Du kannst jederzeit aufhören und später an derselben Stelle weitermachen.',
        'There are no wrong answers. You can stop at any time and go on at the same place later.',
      ],
    },
    diagnosed: {
      type: 'single_choice',
      text: [`Wurde bei dir ärztlich festgestellt: ${disease[0]}?`, `Has a doctor found that you have ${disease[1]}?`],
      choices: YES_NO,
      rules: [
        {
          when: answered('diagnosed', '==', 2),
          note: [
            'Dann lass deine Beschwerden bitte untersuchen, falls das noch nicht geschehen ist.',
            'Then please have your complaints examined if nobody has yet.',
          ],
        },
        { when: answered('diagnosed', '==', 2), goTo: 'complaints_for' },
      ],
    },
    diagnosed_on: {
      type: 'date',
      text: ['Wann war das ungefähr?', 'When was that, roughly?'],
      isOptional: true,
      placeholder: ['Datum wählen', 'Choose a date'],
    },
    complaints_for: {
      type: 'single_choice',
      text: ['Seit wann begleiten dich die Beschwerden?', 'How long have the complaints been with you?'],
      choices: choices(
        ['Seit weniger als einem halben Jahr', 'For less than half a year'],
        ['Seit einem halben bis zwei Jahren', 'For half a year to two years'],
        ['Schon länger', 'For longer'],
      ),
    },
    smokes: {
      type: 'single_choice',
      text: ['Rauchst du?', 'Do you smoke?'],
      choices: YES_NO,
      rules: [{ when: answered('smokes', '==', 2), goTo: 'active_days' }],
    },
    cigarettes: {
      type: 'integer',
      text: ['Wie viele Zigaretten sind es an einem gewöhnlichen Tag?', 'How many cigarettes is it on an ordinary day?'],
      maximum: 99,
    },
    active_days: {
      type: 'integer',
      text: [
        'An wie vielen Tagen der Woche bewegst du dich so, dass du ins Schwitzen kommst?',
        'On how many days a week do you move enough to work up a sweat?',
      ],
      maximum: 7,
    },
    takes_medicine: {
      type: 'single_choice',
      text: ['Nimmst du zurzeit Medikamente gegen deine Beschwerden?', 'Are you taking medicine for your complaints at the moment?'],
      choices: YES_NO,
      rules: [{ when: answered('takes_medicine', '==', 2), goTo: 'allergies' }],
    },
    medicine: {
      type: 'text',
      text: ['Welche sind das?', 'Which ones?'],
      isOptional: true,
      placeholder: ['Name und Menge, wenn du magst', 'Name and amount, if you like'],
    },
  },
});
