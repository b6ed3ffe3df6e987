import { questionsWith } from './shared';

export const crohn = questionsWith({
  own: {
    interruptions: {
      type: 'integer',
      text: {
        de: 'Wie oft musstest du [b]gestern[/b] wegen deines Darms alles stehen und liegen lassen?',
        en: 'How often did you have to drop everything [b]yesterday[/b] because of your bowel?',
      },
      maximum: 40,
      points: { 2: 1, 4: 2 },
    },
    belly: {
      type: 'scale',
      text: { de: 'Wie sehr hat dich dein [b]Bauch[/b] diese Woche geplagt?', en: 'How much has your [b]belly[/b] plagued you this week?' },
      ends: [
        { de: 'gar nicht', en: 'not at all' },
        { de: 'ohne Pause', en: 'without a rest' },
      ],
      points: { 4: 1, 7: 2 },
    },
  },
  signs: {
    choices: {
      fever: { de: 'Fieber', en: 'A fever' },
      weight: { de: 'Die Hosen werden weiter', en: 'My trousers are getting loose' },
      joints: { de: 'Schmerzende Gelenke', en: 'Aching joints' },
      eyes: { de: 'Gerötete Augen, die wehtun', en: 'Red eyes that hurt' },
      blood: { de: 'Blut im Stuhl', en: 'Blood in my stool' },
      anus: { de: 'Eine schmerzhafte Schwellung am After', en: 'A painful swelling at my anus' },
      blockage: { de: 'Erbrechen und ein praller Bauch', en: 'Vomiting and a tight belly' },
      // Many users have a calprotectin value but no CRP value. Laboratories mark values from 50 on as raised, which also occur in
      // remission. So the limit is the same as for colitis.
      calprotectin: { de: 'Ein neuer Calprotectin-Wert ab 250 µg/g', en: 'A new calprotectin value of 250 µg/g or more' },
    },
    points: { fever: 2, weight: 2, joints: 1, eyes: 2, blood: 2, anus: 2, blockage: 2, calprotectin: 2 },
  },
  laboratory: {
    measured: 'crp',
    points: { 5: 1, 10: 2 },
    isKnown: { de: 'Hast du einen neuen [b]CRP-Wert[/b] aus dem Blut?', en: 'Do you have a new [b]CRP value[/b] from your blood?' },
    meaning: { de: 'Er steigt, wenn sich im Körper etwas entzündet.', en: 'It rises when something in the body is inflamed.' },
    sampled: { de: 'An welchem Tag wurde dir [b]Blut abgenommen[/b]?', en: 'On which day was your [b]blood taken[/b]?' },
    howHigh: { de: 'Wie hoch war dein [b]CRP[/b]?', en: 'How high was your [b]CRP[/b]?' },
  },
});
