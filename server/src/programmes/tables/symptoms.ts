import { type Texts } from '../../http/language';

interface AlarmSymptom extends Texts {
  id: number;
  /** The names of articles about the symptom. */
  articles: readonly string[];
}

/** For urgent symptoms: an article about the symptom itself would make it look harmless. */
const WHOM_TO_CALL = ['whom-to-call-and-when'];

/** Symptoms with which the user should see a doctor soon. */
export const alarmSymptoms: Readonly<Record<'IBS' | 'IBD' | 'HB', readonly AlarmSymptom[]>> = {
  IBS: [
    { id: 101, de: 'Blut im Stuhl oder schwarzer Stuhl', en: 'Blood in the stool, or black stool', articles: ['what-a-blood-test-tells'] },
    { id: 102, de: 'Ungewollter Gewichtsverlust', en: 'Losing weight without wanting to', articles: ['what-a-blood-test-tells'] },
    { id: 103, de: 'Fieber', en: 'Fever', articles: WHOM_TO_CALL },
    {
      id: 104,
      de: 'Schmerzen oder Durchfall, die dich nachts wecken',
      en: 'Pain or diarrhoea that wakes you at night',
      articles: ['when-it-is-urgent'],
    },
    { id: 105, de: 'Erbrechen, das nicht aufhört', en: 'Vomiting that does not stop', articles: WHOM_TO_CALL },
    {
      id: 106,
      de: 'Plötzliche, sehr starke Bauchschmerzen',
      en: 'Sudden, severe pain in the belly',
      articles: WHOM_TO_CALL,
    },
    { id: 107, de: 'Blässe und ungewohnte Erschöpfung', en: 'Being pale and unusually exhausted', articles: ['what-a-blood-test-tells'] },
    {
      id: 108,
      de: 'Stuhlgang, der sich seit Kurzem deutlich verändert hat',
      en: 'Bowel habits that have clearly changed of late',
      articles: WHOM_TO_CALL,
    },
    { id: 109, de: 'Gelbe Haut oder gelbe Augen', en: 'Yellow skin or yellow eyes', articles: WHOM_TO_CALL },
    { id: 110, de: 'Harte Stelle im Bauch, die bleibt', en: 'A hard lump in the belly that stays', articles: WHOM_TO_CALL },
    { id: 111, de: 'Mühe beim Schlucken', en: 'Trouble swallowing', articles: WHOM_TO_CALL },
  ],
  // Empty, because people with IBD have the check of the disease activity, which asks in more detail.
  IBD: [],
  HB: [
    { id: 301, de: 'Schmerzen oder Mühe beim Schlucken', en: 'Pain or trouble when swallowing', articles: ['a-frog-in-the-throat'] },
    { id: 302, de: 'Essen, das im Hals stecken bleibt', en: 'Food that gets stuck in the throat', articles: ['a-frog-in-the-throat'] },
    { id: 303, de: 'Blut im Erbrochenen', en: 'Blood in the vomit', articles: WHOM_TO_CALL },
    { id: 304, de: 'Schwarzer Stuhl oder Blut im Stuhl', en: 'Black stool, or blood in the stool', articles: ['what-a-blood-test-tells'] },
    { id: 305, de: 'Ungewollter Gewichtsverlust', en: 'Losing weight without wanting to', articles: ['what-a-blood-test-tells'] },
    { id: 306, de: 'Erbrechen, das nicht aufhört', en: 'Vomiting that does not stop', articles: WHOM_TO_CALL },
    { id: 307, de: 'Druck oder Schmerzen in der Brust', en: 'Pressure or pain in the chest', articles: WHOM_TO_CALL },
    { id: 308, de: 'Blässe und ungewohnte Erschöpfung', en: 'Being pale and unusually exhausted', articles: ['what-a-blood-test-tells'] },
    { id: 309, de: 'Gelbe Haut oder gelbe Augen', en: 'Yellow skin or yellow eyes', articles: WHOM_TO_CALL },
  ],
};

/** The names of articles that help with every symptom. */
export const forEverySymptom = ['whom-to-call-and-when', 'talking-to-your-doctor'];
