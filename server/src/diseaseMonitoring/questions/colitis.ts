import { questionsWith } from './shared';

export const colitis = questionsWith({
  own: {
    days_with_blood: {
      type: 'integer',
      text: {
        de: 'An wie vielen der [b]letzten 7 Tage[/b] hast du Blut im Stuhl gesehen?',
        en: 'On how many of the [b]last 7 days[/b] did you see blood in your stool?',
      },
      maximum: 7,
      points: { 1: 2 },
    },
    toilet: {
      type: 'scale',
      text: {
        de: 'Wie sehr hat dich diese Woche der Weg zur [b]nächsten Toilette[/b] beschäftigt?',
        en: 'How much has the way to the [b]next toilet[/b] been on your mind this week?',
      },
      ends: [
        { de: 'gar nicht', en: 'not at all' },
        { de: 'auf Schritt und Tritt', en: 'at every step' },
      ],
      points: { 4: 1, 7: 2 },
    },
  },
  signs: {
    choices: {
      fever: { de: 'Fieber', en: 'A fever' },
      cramps: { de: 'Krämpfe, die mich nachts wecken', en: 'Cramps that wake me at night' },
      false_alarm: { de: 'Drang, obwohl nichts kommt', en: 'An urge, though nothing comes' },
      often: {
        de: 'Viel öfter Stuhlgang als in guten Zeiten, am Tag oder nachts',
        en: 'Far more bowel movements than in good times, by day or at night',
      },
      joints: { de: 'Schmerzende Gelenke', en: 'Aching joints' },
      eyes: { de: 'Gerötete Augen, die wehtun', en: 'Red eyes that hurt' },
    },
    points: { fever: 2, cramps: 2, false_alarm: 2, often: 2, joints: 1, eyes: 2 },
  },
  laboratory: {
    measured: 'calprotectin',
    points: { 150: 1, 250: 2 },
    isKnown: {
      de: 'Hast du einen neuen [b]Calprotectin-Wert[/b] aus dem Stuhl?',
      en: 'Do you have a new [b]calprotectin value[/b] from your stool?',
    },
    meaning: { de: 'Er steigt, wenn sich im Darm etwas entzündet.', en: 'It rises when something in the bowel is inflamed.' },
    sampled: { de: 'Von welchem Tag ist die [b]Probe[/b]?', en: 'From which day is the [b]sample[/b]?' },
    howHigh: { de: 'Wie hoch war dein [b]Calprotectin[/b]?', en: 'How high was your [b]calprotectin[/b]?' },
  },
});
