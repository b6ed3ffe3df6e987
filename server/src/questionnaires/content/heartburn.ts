/*
 * Defines the entry questionnaire for people with stomach trouble as plain data, built once when
 * the module loads. `entryQuestionnaire` sets the two blocks written here between `food` and
 * `goals`, hands the disease to the start block and passes the scores and signs on unchanged.
 * Scores and signs refer to questions by key and to choices by number, so the keys, the order of
 * the choices and the points belong together: whoever changes a question has to go through the
 * scores and signs as well. Some answers, such as the worst time of day, count towards neither.
 */
import { choices } from '../model';
import { alarmSigns, entryQuestionnaire } from './entry';

/**
 * A single number in `points` counts per unit of the answer; a list holds the points of each
 * choice in order and needs one entry per choice. The largest sums match `highest`: in SODA, 7
 * acid days give 35 and the last choice of `full_stomach` 25, which leaves 40 for `burning`, or 10
 * times 4. A burning of 6, 3 acid days and the second choice make 24 + 15 + 10 = 49. In QOLRAD
 * more points are better, so its lists fall from 30 to 0, yet both scores order their texts from
 * the best state to the worst.
 */
export const heartburn = entryQuestionnaire({
  slug: 'HB-main',
  track: 'HB',
  name: ['Dein Magen-Check', 'Your stomach check'],
  explanation: ['Wie geht es deinem Magen, und wie geht es dir damit?', 'How is your stomach, and how are you with it?'],
  disease: ['Reflux, eine Gastritis oder ein Reizmagen', 'reflux, gastritis or an irritable stomach'],
  symptoms: {
    explanation: ['Denk an die letzte Woche.', 'Think of the last week.'],
    minutes: 2,
    questions: {
      burning: {
        type: 'scale',
        text: ['Wie heftig war das Brennen, wenn es kam?', 'How fierce was the burning when it came?'],
        ends: [
          ['kein Brennen', 'no burning'],
          ['wie Feuer', 'like fire'],
        ],
      },
      acid_days: {
        type: 'integer',
        text: ['An wie vielen der 7 Tage kam dir etwas sauer hoch?', 'On how many of the 7 days did something sour come up?'],
        maximum: 7,
      },
      full_stomach: {
        type: 'single_choice',
        text: ['Wie fühlt sich dein Magen nach einer normalen Portion an?', 'How does your stomach feel after a normal helping?'],
        choices: choices(['Angenehm satt', 'Pleasantly full'], ['Etwas zu voll', 'A little too full'], ['Wie ein Stein', 'Like a stone']),
      },
      worst_time: {
        type: 'single_choice',
        text: ['Wann ist es am schlimmsten?', 'When is it at its worst?'],
        choices: choices(
          ['Nach dem Essen', 'After meals'],
          ['Im Liegen', 'When lying down'],
          ['Mit leerem Magen', 'On an empty stomach'],
          ['Ganz verschieden', 'It varies'],
        ),
      },
      alarm_signs: alarmSigns(
        ['Essen bleibt beim Schlucken stecken', 'Food gets stuck when I swallow'],
        ['Schwarzer Stuhl oder Blut im Erbrochenen', 'Black stool, or blood when I vomit'],
        ['Ich nehme ab, ohne es zu wollen', 'I lose weight without wanting to'],
        ['Druck in der Brust bei Anstrengung', 'Pressure in my chest when I exert myself'],
      ),
    },
  },
  life: {
    title: ['Dein Alltag', 'Your everyday life'],
    explanation: ['Wie viel Platz nimmt der Magen darin ein?', 'How much room does your stomach take up in it?'],
    minutes: 2,
    questions: {
      favourite_meal: {
        type: 'scale',
        text: ['Wie sehr kannst du dich auf dein Lieblingsessen freuen?', 'How much can you look forward to your favourite meal?'],
        ends: [
          ['gar nicht', 'not at all'],
          ['ohne Bedenken', 'without a second thought'],
        ],
      },
      nights: {
        type: 'single_choice',
        text: ['Lässt dich dein Magen schlafen?', 'Does your stomach let you sleep?'],
        choices: choices(['Ja', 'Yes'], ['Nicht jede Nacht', 'Not every night'], ['Selten', 'Seldom']),
      },
      before_bed: {
        type: 'integer',
        text: ['Wie viele Stunden liegen zwischen Abendessen und Bett?', 'How many hours lie between your dinner and bed?'],
        maximum: 12,
      },
      bending: {
        type: 'single_choice',
        text: ['Gartenarbeit oder Sport nach dem Essen?', 'Gardening or sport after a meal?'],
        choices: choices(['Gern', 'Gladly'], ['Nach einer Pause', 'After a rest'], ['Lieber nicht', 'Rather not']),
      },
    },
  },
  scores: {
    SODA: {
      name: ['Symptomschwere', 'Symptom severity'],
      highest: 100,
      points: { burning: 4, acid_days: 5, full_stomach: [0, 10, 25] },
      texts: [
        ['Dein Magen macht dir zurzeit wenig Mühe.', 'Your stomach gives you little trouble at the moment.'],
        [
          'Dein Magen macht sich deutlich bemerkbar. Kleine Portionen am Abend können helfen.',
          'Your stomach makes itself felt. Small helpings in the evening may help.',
        ],
        [
          'Dein Magen macht dir stark zu schaffen. Sprich mit deiner Praxis darüber.',
          'Your stomach gives you a lot of trouble. Talk to your doctor about it.',
        ],
      ],
    },
    QOLRAD: {
      name: ['Lebensqualität', 'Quality of life'],
      highest: 100,
      isHighGood: true,
      points: { favourite_meal: 4, nights: [30, 15, 0], bending: [30, 15, 0] },
      texts: [
        ['Dein Magen lässt dir viel Freiheit.', 'Your stomach leaves you a lot of freedom.'],
        ['Dein Magen redet im Alltag oft mit.', 'Your stomach often has a say in your everyday life.'],
        ['Dein Magen schränkt deinen Alltag stark ein.', 'Your stomach limits your everyday life a lot.'],
      ],
    },
  },
  signs: [
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 1,
      name: ['Essen bleibt stecken', 'Food gets stuck'],
      description: [
        'Mach bald einen Termin und lass die Speiseröhre untersuchen.',
        'Make an appointment soon and have your gullet examined.',
      ],
    },
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 2,
      name: ['Schwarzer Stuhl oder Blut im Erbrochenen', 'Black stool, or blood in vomit'],
      description: [
        'Das kann eine Blutung im Magen sein. Ruf bei Blut im Erbrochenen sofort die 112, bei schwarzem Stuhl noch heute deine Praxis.',
        'This can be a bleeding stomach. If you vomit blood, call 112 at once; if your stool is black, call your doctor today.',
      ],
    },
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 3,
      name: ['Ungewollter Gewichtsverlust', 'Unwanted loss of weight'],
      description: [
        'Reflux allein erklärt ihn nicht. Sprich ihn in der Praxis an.',
        'Reflux alone does not explain it. Raise it with your doctor.',
      ],
    },
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 4,
      name: ['Druck in der Brust bei Anstrengung', 'Pressure in the chest on exertion'],
      description: [
        'Das kann vom Herzen kommen. Ruf sofort die 112, wenn du den Druck spürst, sonst noch heute deine Praxis.',
        'This can come from the heart. Call 112 at once while you feel the pressure, otherwise call your doctor today.',
      ],
    },
  ],
});
