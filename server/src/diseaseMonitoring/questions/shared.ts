import { type Question } from '../model';

/** Whoever is in a flare-up has told all that matters, and may rest. */
export const confirmedFlareUp: Question = {
  type: 'boolean',
  text: {
    de: 'Bist du gerade in einem [b]Schub[/b], den deine Praxis oder Klinik bestätigt hat?',
    en: 'Are you in a [b]flare-up[/b] at the moment that your doctor or clinic has confirmed?',
  },
  hint: { de: 'Wenn ja, ist das schon alles, was wir wissen müssen.', en: 'If you are, that is all we need to know.' },
  endsWith: true,
};

export const strength: Question = {
  type: 'single_choice',
  text: { de: 'Wie weit reicht deine [b]Kraft[/b] zurzeit?', en: 'How far does your [b]strength[/b] go at the moment?' },
  choices: {
    far: { de: 'Für alles, was ich vorhabe', en: 'For all that I plan to do' },
    half: { de: 'Ich muss auswählen, was geht', en: 'I have to choose what I can do' },
    nowhere: { de: 'Schon der Morgen ist zu viel', en: 'The morning alone is too much' },
  },
  points: { nowhere: 1 },
};

const sampled = { de: 'Ein Wert sagt nur etwas, solange er frisch ist.', en: 'A value only tells something while it is fresh.' };
export const sampledOn = (text: Question['text']): Question => ({ type: 'date', text, hint: sampled, oldestInDays: 42 });

export const twoDecimals = {
  de: 'Schreib zwei Stellen nach dem Komma, zum Beispiel 4,20 oder 12,00.',
  en: 'Write two decimal places, such as 4.20 or 12.00.',
};
