import { germanMessages, type MessageId, type Messages } from '@kelvo/translations';
import { english } from '@kelvo/translations/en';

import { type Language } from '../http/language';
import { type Entry } from '../tracking';

interface Type {
  name: MessageId;
  /** What the slider's answers are called, and each of them from the first position on. */
  answers?: string;
}

const five = 'no mild moderate severe extreme';
const pains = 'iHaveMild iHaveModerate iHaveSevere iHaveExtreme';

/** The app words an entry by these texts. */
const types: Readonly<Record<string, Type>> = {
  food: { name: '_common.food' },
  water: { name: '_common.water', answers: 'water iHadOne iHadTwo iHadThree iHadFour iHadFive' },
  stool: {
    name: '_common.stool',
    answers:
      'stool nothing separateHardLumps lumpyAndSausageLike sausageShape perfectlySmooth softBlobs mushyConsistency liquidConsistency',
  },
  pain: { name: '_common.tummyPain', answers: `tummyPain iHaveNo ${pains}` },
  bloating: { name: '_common.bloating', answers: `bloating iDontFeel ${pains}` },
  stomachPain: { name: '_common.stomachpain', answers: `stomachpain ${five}` },
  fullness: { name: '_common.fullness', answers: `fullness ${five}` },
  heartburn: { name: '_common.heartburn', answers: `heartburn ${five}` },
  reflux: { name: '_common.reflux', answers: `reflux ${five}` },
  headache: { name: '_common.headache', answers: `headache iDontHave ${pains}` },
  otherPain: { name: '_common.otherPain', answers: `otherpain iHaveNo ${pains}` },
  mood: { name: '_common.mood', answers: 'mood iFeelVeryGood iFeelGood iFeelSoSo iDontFeelGood iFeelAwful' },
  stress: { name: '_common.stress', answers: 'stressLong iDontFeel iFeelLittle iFeelSomewhat iFeelReally iFeelExtremely' },
  sleep: { name: '_common.sleep', answers: 'sleep iSleptForLess2 iSleptFor2t4 iSleptFor4t6 iSleptFor6t8 iSleptForMore8' },
  workout: { name: '_common.workout', answers: 'workout iDidEasy iDidMedium iDidHard' },
  periodCycle: { name: '_common.period', answers: 'period iAmNot iAmLight iAmMedium iAmHeavy' },
  skin: { name: '_common.skin' },
  weight: { name: '_common.bodyweight' },
  medications: { name: '_common.medications' },
  medications2: { name: '_common.medications' },
  notes: { name: '_common.notes' },
  additionalSymptoms: { name: '_common.additionalSymptoms' },
};

const idsOfTags = new Map<string, string[]>();
for (const [id, text] of Object.entries(english)) {
  if (id.startsWith('addtracking.')) {
    idsOfTags.set(text, [...(idsOfTags.get(text) ?? []), id]);
  }
}
/** Entries hold the tags of the app by their English text, which some types share and word differently in German. */
function tagId(tag: string, group: string): string {
  const ids = idsOfTags.get(tag) ?? [];
  return ids.find((id) => group.startsWith(id.split('.')[1] ?? '')) ?? ids[0] ?? ''; // "stressLong" has the tags of "stress"
}

/** How the journal reads in the user's language. */
export function journalWords(language: Language) {
  const messages: Messages = language === 'de' ? germanMessages : english;
  const typeOf = (type: string): Type | undefined => (Object.hasOwn(types, type) ? types[type] : undefined);
  return {
    /** Newer apps may record what this server has no name for. */
    nameOf: (type: string): string => messages[typeOf(type)?.name ?? ''] ?? type,
    /** What the slider said. */
    answerOf({ trackingType, value }: Entry): string {
      const [group, ...answers] = typeOf(trackingType)?.answers?.split(' ') ?? [];
      const answer = answers[Math.round(((value ?? 0) / 100) * (answers.length - 1))];
      return messages[`addtracking.${group}.${answer}`] ?? '';
    },
    /** The server has "Tablet(s)" where the app says "Tablette(n)". */
    unitOf: (unit: string): string => messages[`addtracking.medicationUnit.${unit.replace('(s)', '').toLowerCase()}`] ?? unit,
    /** The user's own tags stay as they are. */
    tagsOf: ({ trackingType, tags }: Entry): string[] =>
      (typeof tags === 'string' ? tags : '')
        .split('|')
        .filter(Boolean)
        .map((tag) => messages[tagId(tag, typeOf(trackingType)?.answers?.split(' ')[0] ?? trackingType)] ?? tag),
  };
}
