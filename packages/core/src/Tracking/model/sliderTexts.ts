import { type MessageDescriptor, type TrackingType } from '@kelvo/database';

type Texts = readonly MessageDescriptor[];

const text = (id: string, defaultMessage: string): MessageDescriptor => ({ id: `addtracking.${id}`, defaultMessage });

const texts = (group: string, answers: Record<string, string>): Texts =>
  Object.entries(answers).map(([name, answer]) => text(`${group}.${name}`, answer));

/** One answer for each position of the slider, in order. So these lists say how many positions a slider has. */
const answers: { readonly [Type in TrackingType]?: Texts } = {
  bloating: texts('bloating', {
    iDontFeel: "I don't feel bloated at all",
    iHaveMild: 'I have a mild feeling of bloating',
    iHaveModerate: 'I have a moderate feeling of bloating',
    iHaveSevere: 'I have a severe feeling of bloating',
    iHaveExtreme: 'I have an extreme feeling of bloating',
  }),
  headache: texts('headache', {
    iDontHave: "I don't have any headache",
    iHaveMild: 'I have a mild headache',
    iHaveModerate: 'I have a moderate headache',
    iHaveSevere: 'I have a severe headache',
    iHaveExtreme: 'I have an extreme headache',
  }),
  mood: texts('mood', {
    iFeelVeryGood: 'I feel very good',
    iFeelGood: 'I feel good',
    iFeelSoSo: 'I feel so-so',
    iDontFeelGood: "I don't feel good",
    iFeelAwful: 'I feel awful',
  }),
  otherPain: texts('otherpain', {
    iHaveNo: 'I have no further pain at all',
    iHaveMild: 'I have mild pain',
    iHaveModerate: 'I have moderate pain',
    iHaveSevere: 'I have severe pain',
    iHaveExtreme: 'I have extreme pain',
  }),
  pain: texts('tummyPain', {
    iHaveNo: 'I have no tummy pain at all',
    iHaveMild: 'I have mild tummy pain',
    iHaveModerate: 'I have moderate tummy pain',
    iHaveSevere: 'I have severe tummy pain',
    iHaveExtreme: 'I have extreme tummy pain',
  }),
  periodCycle: texts('period', {
    iAmNot: 'I am not on my period',
    iAmLight: 'I am on my period, light bleeding',
    iAmMedium: 'I am on my period, medium bleeding',
    iAmHeavy: 'I am on my period, heavy bleeding',
  }),
  sleep: texts('sleep', {
    iSleptForLess2: 'I slept for less than 2 hours',
    iSleptFor2t4: 'I slept for 2 to 4 hours',
    iSleptFor4t6: 'I slept for 4 to 6 hours',
    iSleptFor6t8: 'I slept for 6 to 8 hours',
    iSleptForMore8: 'I slept for more than 8 hours',
  }),
  stool: texts('stool', {
    nothing: 'Nothing',
    separateHardLumps: 'Separate hard lumps',
    lumpyAndSausageLike: 'Lumpy and sausage-like',
    sausageShape: 'Sausage shape with cracks in the surface',
    perfectlySmooth: 'Perfectly smooth, soft sausage',
    softBlobs: 'Soft blobs with clear-cut edges',
    mushyConsistency: 'Mushy consistency with ragged edges',
    liquidConsistency: 'Liquid consistency with no solid pieces',
  }),
  stress: texts('stressLong', {
    iDontFeel: "I don't feel stressed at all",
    iFeelLittle: 'I feel a little stressed',
    iFeelSomewhat: 'I feel somewhat stressed',
    iFeelReally: 'I feel really stressed',
    iFeelExtremely: 'I feel extremely stressed',
  }),
  water: texts('water', {
    iHadOne: 'I had one glass of water',
    iHadTwo: 'I had two glasses of water',
    iHadThree: 'I had three glasses of water',
    iHadFour: 'I had four glasses of water',
    iHadFive: 'I had five glasses of water',
  }),
  workout: texts('workout', {
    iDidEasy: 'I did an easy workout',
    iDidMedium: 'I did a medium workout',
    iDidHard: 'I did a hard workout',
  }),
  heartburn: texts('heartburn', {
    no: 'I have no heartburn',
    mild: 'I have mild heartburn',
    moderate: 'I have moderate heartburn',
    severe: 'I have severe heartburn',
    extreme: 'I have extreme heartburn',
  }),
  reflux: texts('reflux', {
    no: 'I have no reflux',
    mild: 'I have mild reflux',
    moderate: 'I have moderate reflux',
    severe: 'I have severe reflux',
    extreme: 'I have extreme reflux',
  }),
  stomachPain: texts('stomachpain', {
    no: 'I have no stomach pain',
    mild: 'I have mild stomach pain',
    moderate: 'I have moderate stomach pain',
    severe: 'I have severe stomach pain',
    extreme: 'I have extreme stomach pain',
  }),
  fullness: texts('fullness', {
    no: 'I have no feeling of fullness',
    mild: 'I have a slight feeling of fullness',
    moderate: 'I have a moderate feeling of fullness',
    severe: 'I have a severe feeling of fullness',
    extreme: 'I have a extreme feeling of fullness',
  }),
};

const medicationQuestion = text('medications.addTheMedicationsYouTook', 'Track your medication');

const questions: { readonly [Type in Exclude<TrackingType, 'weight'>]: MessageDescriptor } = {
  additionalSymptoms: text('additionalsymptoms.addAnyAdditionalSymptoms', 'Add any additional symptoms'),
  bloating: text('bloating.howBloated?', 'How bloated do you feel?'),
  food: text('food.whatDidYouEat', 'What did you eat?'),
  headache: text('headache.doYouHave?', 'Do you have a headache?'),
  medications: medicationQuestion,
  medications2: medicationQuestion,
  mood: text('mood.whatIs?', 'What is your mood?'),
  notes: text('notes.addFurtherNotes', 'Add further notes'),
  otherPain: text('otherpain.doYouExperience?', 'Do you experience any other pain?'),
  pain: text('tummyPain.howMuch?', 'How much tummy pain do you feel?'),
  periodCycle: text('period.areYouOn?', 'Are you on your period?'),
  skin: text('skin.whatIsCondition?', 'What is the condition of your skin?'),
  sleep: text('sleep.howLong?', 'How long did you sleep?'),
  stool: text('stool.getToKnowYourGutAndTrackYourStool', 'Get to know your gut and track your poop!'),
  stress: text('stress.whatIs?', 'What is your stress level?'),
  water: text('water.howMany?', 'How many glasses of water did you have?'),
  workout: text('workout.whatWasLike?', 'What was your workout like?'),
  heartburn: text('heartburn.howMuch?', 'How much heartburn do you feel?'),
  reflux: text('reflux.howMuch?', 'How much reflux do you feel?'),
  stomachPain: text('stomachPain.howMuch?', 'How severe is your stomach pain?'),
  fullness: text('fullness.howMuch?', 'How strong is your feeling of fullness?'),
};

const infoTexts: Readonly<Record<string, MessageDescriptor>> = {
  pain: text('tummyPain.infotext', '(Pain below and around the navel)'),
  stomachPain: text('stomachpain.infotext', '(Pain between ribcage and navel)'),
};

const entryOf = <Value>(table: Readonly<Record<string, Value>>, type: string): Value | undefined =>
  Object.hasOwn(table, type) ? table[type] : undefined;

/** What the sliders say. */
export const TrackingSliderTextArray = {
  /** Empty for a type without a slider. */
  trackingTextArrayFromTrackingType: (type: string): Texts => entryOf(answers, type) ?? [],

  /** Shown until there is an answer. */
  trackingQuestionString(type: string): MessageDescriptor {
    const question = entryOf(questions, type);
    if (!question) {
      throw new Error('TrackingType not found');
    }
    return question;
  },

  /** Shown below the question or answer. */
  getTrackingTypeQuestionInfoText: (type: string): MessageDescriptor | undefined => entryOf(infoTexts, type),
};
