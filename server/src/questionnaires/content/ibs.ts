/*
 * Defines the entry questionnaire for people with an irritable bowel, with its own questions, the
 * scores counted from them and the signs read from single answers. The severity score draws on
 * both blocks: besides the symptoms it counts how often plans were called off, which is asked in
 * the life block. The signs fall into three kinds: those that fit an irritable bowel, those that
 * call for a doctor and those that hint at something else. One of the first kind rests on
 * `diagnosed`, which neither block here asks, so it depends on the shared blocks that
 * `entryQuestionnaire` puts around them.
 */
import { choices } from '../model';
import { alarmSigns, entryQuestionnaire } from './entry';

/**
 * With scales that end at 10, SSS reaches 120 + 14 times 5 + 100 + 100 + 110 = 500, and QOL 30 +
 * 25 + 25 + 20 = 100. Asking about another number of days would change the maximum of `pain_days`
 * and with it the SSS total. Pain of 5 on 6 days, a tightness of 4 and the second choice of both
 * lists make 60 + 30 + 40 + 30 + 30 = 190. In `pattern`, `none` is the position of the last
 * choice: a choice added before it moves it to 7 and may shift the numbers in `signs`. Stress, the
 * third choice, has no sign.
 */
export const ibs = entryQuestionnaire({
  slug: 'IBS-main',
  track: 'IBS',
  name: ['Dein Reizdarm-Check', 'Your irritable bowel check'],
  explanation: ['Wie geht es deinem Bauch, und wie geht es dir damit?', 'How is your belly, and how are you with it?'],
  disease: ['Reizdarm', 'an irritable bowel'],
  symptoms: {
    explanation: ['Denk an die letzten zwei Wochen.', 'Think of the last two weeks.'],
    minutes: 3,
    questions: {
      belly_pain: {
        type: 'scale',
        text: ['Wie stark tat dein Bauch an den schlechten Tagen weh?', 'How much did your belly hurt on the bad days?'],
        ends: [
          ['gar nicht', 'not at all'],
          ['kaum auszuhalten', 'hard to bear'],
        ],
      },
      pain_days: {
        type: 'integer',
        text: ['An wie vielen der 14 Tage hattest du Bauchschmerzen?', 'On how many of the 14 days did your belly hurt?'],
        maximum: 14,
      },
      tight_belly: {
        type: 'scale',
        text: ['Wie prall fühlte sich dein Bauch am Abend an?', 'How tight did your belly feel in the evening?'],
        ends: [
          ['ganz weich', 'quite soft'],
          ['zum Platzen', 'about to burst'],
        ],
      },
      toilet_trouble: {
        type: 'single_choice',
        text: ['Wie oft gab es auf der Toilette Ärger?', 'How often was there trouble on the toilet?'],
        hint: ['Durchfall, Verstopfung oder das Gefühl, nicht fertig zu sein.', 'Diarrhoea, constipation or a feeling of not being done.'],
        choices: choices(
          ['Gar nicht', 'Not at all'],
          ['An ein, zwei Tagen', 'On a day or two'],
          ['Etwa jeden zweiten Tag', 'About every other day'],
          ['Fast immer', 'Nearly always'],
        ),
      },
      pattern: {
        type: 'multiple_choice',
        text: ['Was davon kennst du?', 'Which of these do you know?'],
        choices: choices(
          ['Nach der Toilette lässt der Schmerz nach', 'The pain eases after the toilet'],
          ['Mal ist der Stuhl hart, mal flüssig', 'Stool is hard at times, liquid at others'],
          ['Stress schlägt mir auf den Bauch', 'Stress goes to my belly'],
          ['Es brennt hinter dem Brustbein', 'It burns behind the breastbone'],
          ['Nach manchem Essen juckt oder schwillt der Mund', 'After some foods my mouth itches or swells'],
          ['Nichts davon', 'None of these'],
        ),
        none: 6,
      },
      alarm_signs: alarmSigns(
        ['Blut im Stuhl', 'Blood in the stool'],
        ['Ich nehme ab, ohne es zu wollen', 'I lose weight without wanting to'],
        ['Fieber ohne Erkältung', 'Fever without a cold'],
        ['Bauchschmerzen wecken mich nachts', 'Belly pain wakes me at night'],
      ),
    },
  },
  life: {
    title: ['Dein Alltag', 'Your everyday life'],
    explanation: ['Wie viel Platz nimmt der Bauch darin ein?', 'How much room does your belly take up in it?'],
    minutes: 2,
    questions: {
      plans_dropped: {
        type: 'single_choice',
        text: ['Wie oft hast du wegen des Bauchs etwas abgesagt?', 'How often did you call something off because of your belly?'],
        choices: choices(
          ['Nie', 'Never'],
          ['Einmal', 'Once'],
          ['Mehrmals', 'Several times'],
          ['Ich plane kaum noch etwas', 'I hardly plan anything now'],
        ),
      },
      good_days: {
        type: 'scale',
        text: ['Wie zufrieden warst du abends mit deinem Tag?', 'In the evenings, how content were you with your day?'],
        ends: [
          ['gar nicht', 'not at all'],
          ['rundum', 'completely'],
        ],
      },
      eating_out: {
        type: 'single_choice',
        text: ['Freunde laden dich ins Restaurant ein. Was denkst du?', 'Friends invite you to a restaurant. What do you think?'],
        choices: choices(
          ['Wie schön!', 'How nice!'],
          ['Gern, wenn ich die Karte kenne', 'Gladly, if I know the menu'],
          ['Lieber nur auf ein Getränk', 'Rather just for a drink'],
          ['Ich bleibe zu Hause', 'I will stay at home'],
        ),
      },
      way_out: {
        type: 'single_choice',
        text: ['Weißt du unterwegs gern, wo die nächste Toilette ist?', 'When out, do you like to know where the next toilet is?'],
        choices: choices(
          ['Daran denke ich nicht', 'I don’t think of it'],
          ['Ich schaue mich kurz um', 'I take a quick look'],
          ['Ohne Toilette in der Nähe gehe ich nicht los', 'I don’t set out without one nearby'],
        ),
      },
      nights: {
        type: 'single_choice',
        text: ['Wie erholt wachst du auf?', 'How rested do you wake up?'],
        choices: choices(['Meistens gut', 'Well, mostly'], ['Mal so, mal so', 'It varies'], ['Selten erholt', 'Seldom rested']),
      },
    },
  },
  scores: {
    SSS: {
      name: ['Symptomschwere', 'Symptom severity'],
      highest: 500,
      points: { belly_pain: 12, pain_days: 5, tight_belly: 10, toilet_trouble: [0, 30, 65, 100], plans_dropped: [0, 30, 70, 110] },
      pain: 'belly_pain',
      texts: [
        ['Deine Beschwerden sind zurzeit leicht.', 'Your complaints are mild at the moment.'],
        ['Deine Beschwerden sind zurzeit deutlich spürbar.', 'Your complaints are clearly noticeable at the moment.'],
        ['Deine Beschwerden sind zurzeit stark.', 'Your complaints are strong at the moment.'],
      ],
    },
    QOL: {
      name: ['Lebensqualität', 'Quality of life'],
      highest: 100,
      isHighGood: true,
      points: { good_days: 3, eating_out: [25, 15, 5, 0], way_out: [25, 15, 0], nights: [20, 10, 0] },
      texts: [
        ['Dein Bauch lässt dir viel Freiheit.', 'Your belly leaves you a lot of freedom.'],
        ['Dein Bauch redet im Alltag oft mit.', 'Your belly often has a say in your everyday life.'],
        ['Dein Bauch schränkt deinen Alltag stark ein.', 'Your belly limits your everyday life a lot.'],
      ],
    },
  },
  signs: [
    {
      kind: 'Main',
      question: 'pattern',
      choice: 1,
      name: ['Schmerz und Stuhlgang', 'Pain and bowel movements'],
      description: [
        'Dass der Schmerz nach der Toilette nachlässt, ist typisch für einen Reizdarm.',
        'Pain that eases after the toilet is typical of an irritable bowel.',
      ],
    },
    {
      kind: 'Main',
      question: 'pattern',
      choice: 2,
      name: ['Wechselnder Stuhl', 'Changing stool'],
      description: [
        'Ein Wechsel von hart und flüssig passt zu einem Reizdarm.',
        'A change between hard and liquid fits an irritable bowel.',
      ],
    },
    {
      kind: 'Main',
      question: 'diagnosed',
      choice: 1,
      name: ['Ärztliche Diagnose', 'A doctor’s diagnosis'],
      description: ['Ein Reizdarm wurde bei dir ärztlich festgestellt.', 'A doctor has found that you have an irritable bowel.'],
    },
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 1,
      name: ['Blut im Stuhl', 'Blood in the stool'],
      description: ['Ruf noch heute in deiner Praxis an, bei viel Blut die 112.', 'Call your doctor today. With a lot of blood, call 112.'],
    },
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 2,
      name: ['Ungewollter Gewichtsverlust', 'Unwanted loss of weight'],
      description: [
        'Ein Reizdarm allein erklärt ihn nicht. Sprich ihn in der Praxis an.',
        'An irritable bowel alone does not explain it. Raise it with your doctor.',
      ],
    },
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 3,
      name: ['Fieber', 'Fever'],
      description: [
        'Ruf noch heute in deiner Praxis an: Fieber kann von einer Entzündung kommen.',
        'Call your doctor today: fever can come from an inflammation.',
      ],
    },
    {
      kind: 'Danger',
      question: 'alarm_signs',
      choice: 4,
      name: ['Schmerzen in der Nacht', 'Pain at night'],
      description: [
        'Ein Reizdarm weckt selten auf. Erzähl in der Praxis davon.',
        'An irritable bowel seldom wakes people. Tell your doctor about it.',
      ],
    },
    {
      kind: 'Other',
      question: 'pattern',
      choice: 4,
      name: ['Brennen hinter dem Brustbein', 'Burning behind the breastbone'],
      description: ['Das kann auf Sodbrennen oder Reflux hinweisen.', 'This may point to heartburn or reflux.'],
    },
    {
      kind: 'Other',
      question: 'pattern',
      choice: 5,
      name: ['Jucken oder Schwellung im Mund', 'Itching or swelling in the mouth'],
      description: [
        'Das kann auf eine Allergie hinweisen. Ein Test schafft Klarheit. Iss bis dahin nicht, was es auslöst. Fällt das Atmen schwer, ruf die 112.',
        'This may point to an allergy. A test will tell. Until then, don’t eat what causes it. If breathing is hard, call 112.',
      ],
    },
  ],
});
