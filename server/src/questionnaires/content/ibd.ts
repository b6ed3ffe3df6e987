/*
 * Defines the entry questionnaire for people with Crohn's disease or ulcerative colitis, from the
 * questions about body and mind to the scores and warnings drawn from them. The symptoms feed one
 * score and the life block feeds the others, so no score mixes the two blocks. Warnings take two
 * routes. A rule on a question brings up its note before the next question, whatever the other
 * answers are, while the texts of the scores and the signs travel with the questionnaire as data.
 * Both routes point to choices by number, so the order of the choices must not change on its own.
 */
import { answered, choices, type Words } from '../model';
import { alarmSigns, entryQuestionnaire } from './entry';

const CRISIS_LINE: Words = [
  'Wolltest du niemanden sehen, weil es dir seelisch schlecht geht? Dann sprich bitte mit deiner Praxis darüber. Denkst du daran, dir etwas anzutun, ruf die Telefonseelsorge an, 0800\u00a0111\u00a00\u00a0111, oder die 112.',
  'Did you want to see nobody because you feel very low? Then please talk to your doctor about it. If you think of harming yourself, call a crisis line (in Germany 0800\u00a0111\u00a00\u00a0111) or 112.',
];

/**
 * In all five scores more points mean a worse state, so none sets `isHighGood` and the lists start
 * at 0. With scales that end at 10, SSS reaches 150 + 150 + 7 times 20 + 60 = 500. The others pair
 * one scale with one list and reach 100, as 50 + 50 or 60 + 40. For PHQ9, `grey_days` at 7 and the
 * third choice of `company` make 42 + 25 = 67. `dangerSign` hangs on a score because no single
 * answer stands for it; the entries in `signs` each need a question and a choice, here 1 to 4 in
 * the order given to `alarmSigns`.
 */
export const ibd = entryQuestionnaire({
  slug: 'ibd-main',
  track: 'IBD',
  name: ['Dein Darm-Check', 'Your bowel check'],
  explanation: ['Wie geht es deinem Darm, und wie geht es dir damit?', 'How is your bowel, and how are you with it?'],
  disease: ['Morbus Crohn oder Colitis ulcerosa', 'Crohn’s disease or ulcerative colitis'],
  symptoms: {
    explanation: ['Denk an die letzte Woche.', 'Think of the last week.'],
    minutes: 2,
    questions: {
      hurry: {
        type: 'scale',
        text: ['Wie eilig war es, wenn du zur Toilette musstest?', 'How much of a hurry was it when you had to go to the toilet?'],
        ends: [
          ['keine Eile', 'no hurry'],
          ['keine Minute Zeit', 'not a minute to spare'],
        ],
      },
      cramps: {
        type: 'scale',
        text: ['Wie sehr haben dich Krämpfe im Bauch gestört?', 'How much did cramps in your belly bother you?'],
        ends: [
          ['gar nicht', 'not at all'],
          ['ununterbrochen', 'without a break'],
        ],
      },
      broken_nights: {
        type: 'integer',
        text: ['In wie vielen der 7 Nächte musstest du zur Toilette?', 'In how many of the 7 nights did you have to go to the toilet?'],
        maximum: 7,
      },
      appetite: {
        type: 'single_choice',
        text: ['Wie war dein Appetit?', 'How was your appetite?'],
        choices: choices(
          ['Wie immer', 'As always'],
          ['Etwas kleiner', 'A little smaller'],
          ['Ich musste mich überwinden', 'I had to make myself eat'],
        ),
      },
      alarm_signs: alarmSigns(
        ['Viel Blut im Stuhl', 'A lot of blood in the stool'],
        ['Fieber ab 38 °C', 'Fever of 38 °C or more'],
        ['Ich nehme schnell ab', 'I am losing weight fast'],
        ['Ein harter, aufgeblähter Bauch', 'A hard, swollen belly'],
      ),
    },
  },
  life: {
    title: ['Dein Befinden', 'How you are'],
    explanation: ['Wie es dir geht, gehört genauso dazu.', 'How you feel is just as much a part of it.'],
    minutes: 3,
    questions: {
      worries: {
        type: 'scale',
        text: ['Wie laut waren deine Sorgen?', 'How loud were your worries?'],
        ends: [
          ['ganz still', 'quite silent'],
          ['lauter als alles andere', 'louder than all else'],
        ],
      },
      switching_off: {
        type: 'single_choice',
        text: ['Wie gut konntest du abends abschalten?', 'How well could you switch off in the evening?'],
        choices: choices(['Leicht', 'Easily'], ['Mit etwas Anlauf', 'After a while'], ['Selten', 'Seldom'], ['Gar nicht', 'Not at all']),
      },
      grey_days: {
        type: 'scale',
        text: ['Welche Farbe hatte deine Woche?', 'What colour was your week?'],
        ends: [
          ['bunt', 'bright'],
          ['grau', 'grey'],
        ],
      },
      company: {
        type: 'single_choice',
        text: ['Hattest du Lust, andere zu sehen?', 'Did you feel like seeing others?'],
        choices: choices(
          ['Ja, gern', 'Yes, gladly'],
          ['Ab und zu', 'Now and then'],
          ['Kaum', 'Hardly'],
          ['Ich wollte allein sein', 'I wanted to be alone'],
        ),
        // Shown here, too, and not only in the results, which many study participants don't get.
        rules: [{ when: answered('company', '==', 4), note: CRISIS_LINE }],
      },
      battery: {
        type: 'scale',
        text: ['Wie leer war dein Akku am Nachmittag?', 'How empty was your battery in the afternoon?'],
        ends: [
          ['voll', 'full'],
          ['ganz leer', 'quite empty'],
        ],
      },
      stairs: {
        type: 'single_choice',
        text: ['Drei Treppen, kein Aufzug. Wie ist das?', 'Three flights of stairs, no lift. How is that?'],
        choices: choices(
          ['Kein Problem', 'No problem'],
          ['Mit einer Pause', 'With one rest'],
          ['Ein Kraftakt', 'Hard work'],
          ['Ich lasse es', 'I leave it'],
        ),
      },
      bowel_decides: {
        type: 'scale',
        text: ['Wie oft hat dein Darm entschieden, was du tust?', 'How often did your bowel decide what you do?'],
        ends: [
          ['nie', 'never'],
          ['immer', 'always'],
        ],
      },
      work: {
        type: 'single_choice',
        text: ['Was wurde aus deinen Aufgaben, bei der Arbeit oder zu Hause?', 'What became of your tasks, at work or at home?'],
        choices: choices(
          ['Alles geschafft', 'All done'],
          ['Manches blieb liegen', 'Some were left'],
          ['Das meiste blieb liegen', 'Most were left'],
          ['Nichts ging', 'Nothing worked'],
        ),
      },
    },
  },
  scores: {
    SSS: {
      name: ['Funktionelle Verdauungsbeschwerden', 'Functional symptoms'],
      highest: 500,
      points: { hurry: 15, cramps: 15, broken_nights: 20, appetite: [0, 30, 60] },
      pain: 'cramps',
      texts: [
        ['Dein Darm macht dir zurzeit wenig Mühe.', 'Your bowel gives you little trouble at the moment.'],
        ['Dein Darm macht sich deutlich bemerkbar.', 'Your bowel makes itself felt.'],
        [
          'Dein Darm macht dir stark zu schaffen. Sprich mit deiner Praxis darüber.',
          'Your bowel gives you a lot of trouble. Talk to your doctor about it.',
        ],
      ],
    },
    GAD7: {
      name: ['Ängstlichkeit', 'Anxiety'],
      highest: 100,
      points: { worries: 5, switching_off: [0, 15, 35, 50] },
      texts: [
        ['Sorgen nehmen bei dir wenig Raum ein.', 'Worries take up little room with you.'],
        [
          'Sorgen begleiten dich öfter. Die Atemübungen im Programm können helfen.',
          'Worries are often with you. The program’s breathing exercises may help.',
        ],
        [
          'Sorgen belasten dich sehr. Du musst damit nicht allein bleiben: Sprich mit jemandem, dem du vertraust, oder mit deiner Praxis.',
          'Worries weigh on you a lot. You need not stay alone with them: talk to somebody you trust, or to your doctor.',
        ],
      ],
    },
    PHQ9: {
      name: ['Depressivität', 'Depression'],
      highest: 100,
      points: { grey_days: 6, company: [0, 10, 25, 40] },
      texts: [
        ['Deine Stimmung ist überwiegend gut.', 'Your spirits are mostly good.'],
        [
          'Deine Stimmung ist zurzeit gedämpft. Geht das schon zwei Wochen so, sprich mit deiner Praxis darüber.',
          'Your spirits are somewhat low at the moment. If this has lasted for two weeks, talk to your doctor.',
        ],
        [
          'Deine Stimmung ist sehr gedrückt. Bitte sprich noch diese Woche mit deiner Praxis darüber. Denkst du daran, dir etwas anzutun, ruf die Telefonseelsorge an, 0800 111 0 111, oder die 112.',
          'Your spirits are very low. Please talk to your doctor this week. If you think of harming yourself, call a crisis line (in Germany 0800 111 0 111) or 112.',
        ],
      ],
      dangerSign: ['Sehr gedrückte Stimmung', 'Very low spirits'],
    },
    FACIT: {
      name: ['Fatigue (Erschöpfung)', 'Fatigue'],
      highest: 100,
      points: { battery: 6, stairs: [0, 10, 25, 40] },
      texts: [
        ['Du hast genug Kraft für deinen Tag.', 'You have enough strength for your day.'],
        ['Du ermüdest schneller, als dir lieb ist. Plane Pausen ein.', 'You tire sooner than you would like. Plan some rests.'],
        [
          'Du bist sehr erschöpft. Das kann viele Gründe haben, auch Eisenmangel: Lass es abklären.',
          'You are very tired. There can be many reasons, a lack of iron among them: have it looked at.',
        ],
      ],
    },
    SIBDQ: {
      name: ['Einschränkung der Lebensqualität', 'Quality of life impairment'],
      highest: 100,
      points: { bowel_decides: 5, work: [0, 15, 35, 50] },
      texts: [
        ['Dein Darm schränkt dich kaum ein.', 'Your bowel hardly limits you.'],
        ['Dein Darm bestimmt öfter mit.', 'Your bowel often has a say.'],
        ['Dein Darm bestimmt deinen Alltag.', 'Your bowel rules your everyday life.'],
      ],
    },
  },
  signs: [
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 1,
      name: ['Viel Blut im Stuhl', 'A lot of blood in the stool'],
      description: [
        'Ruf sofort die 112, wenn es gerade viel blutet oder dir schwindelig ist, sonst noch heute deine Praxis. Es kann ein Schub sein.',
        'Call 112 at once if you are bleeding a lot or feel dizzy, otherwise call your doctor today. It can be a flare-up.',
      ],
    },
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 2,
      name: ['Fieber ab 38 °C', 'Fever of 38 °C or more'],
      description: [
        'Ruf noch heute in deiner Praxis an, besonders wenn deine Medikamente das Immunsystem dämpfen.',
        'Call your doctor today, above all if your medicines calm down the immune system.',
      ],
    },
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 3,
      name: ['Schneller Gewichtsverlust', 'Fast loss of weight'],
      description: ['Dein Körper bekommt zu wenig. Sprich es in der Praxis an.', 'Your body gets too little. Raise it with your doctor.'],
    },
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 4,
      name: ['Harter, aufgeblähter Bauch', 'Hard, swollen belly'],
      description: ['Das kann ein Notfall sein. Ruf die 112.', 'This can be an emergency. Call 112.'],
    },
  ],
});
