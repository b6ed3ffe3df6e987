import { type Texts } from '../../http/language';
import { type Question, type Questions } from '../model';

type Decimal = Extract<Question, { type: 'decimal' }>;

interface Content {
  /** The questions that only people with this disease are asked. */
  own: Questions;
  signs: Pick<Extract<Question, { choices: object }>, 'choices' | 'points'>;
  /** The laboratory value that rises with an inflammation, and the texts of the questions about it. */
  laboratory: Pick<Decimal, 'measured' | 'points'> & { isKnown: Texts; meaning: Texts; sampled: Texts; howHigh: Texts };
}

/** The questions for one disease. The first one ends the check for users in a confirmed flare-up, who need not answer any more. */
export const questionsWith = ({ own, signs, laboratory: { isKnown, meaning, sampled, howHigh, ...value } }: Content): Questions => ({
  flare_up: {
    type: 'boolean',
    text: {
      de: 'Bist du gerade in einem [b]Schub[/b], den deine Praxis oder Klinik bestätigt hat?',
      en: 'Are you in a [b]flare-up[/b] at the moment that your doctor or clinic has confirmed?',
    },
    hint: { de: 'Wenn ja, ist das schon alles, was wir wissen müssen.', en: 'If you are, that is all we need to know.' },
    endsWith: true,
  },
  ...own,
  strength: {
    type: 'single_choice',
    text: { de: 'Wie weit reicht deine [b]Kraft[/b] zurzeit?', en: 'How far does your [b]strength[/b] go at the moment?' },
    choices: {
      far: { de: 'Für alles, was ich vorhabe', en: 'For all that I plan to do' },
      half: { de: 'Ich muss auswählen, was geht', en: 'I have to choose what I can do' },
      nowhere: { de: 'Schon der Morgen ist zu viel', en: 'The morning alone is too much' },
    },
    points: { nowhere: 1 },
  },
  signs: {
    type: 'multiple_choice',
    text: { de: 'Was davon kennst du aus den [b]letzten Tagen[/b]?', en: 'Which of these do you know from the [b]last few days[/b]?' },
    hint: { de: 'Du kannst mehreres auswählen.', en: 'You can choose more than one.' },
    choices: { ...signs.choices, none: { de: 'Nichts davon', en: 'None of these' } },
    points: signs.points,
  },
  has_value: { type: 'boolean', text: isKnown, hint: meaning, endsWith: false },
  sampled_on: {
    type: 'date',
    text: sampled,
    hint: { de: 'Ein Wert sagt nur etwas, solange er frisch ist.', en: 'A value only tells something while it is fresh.' },
    oldestInDays: 42,
  },
  value: {
    type: 'decimal',
    text: howHigh,
    hint: {
      de: 'Achte auf die Einheit, die auf deinem Befund steht.',
      en: 'Choose the unit that your result shows.',
    },
    ...value,
  },
});
