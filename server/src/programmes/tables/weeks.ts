import { type PhaseName } from './phases';

/** The phases of a week with the names of their articles, in the order in which they are read. */
type Week = Partial<Record<PhaseName, readonly string[]>>;

const breathing = ['calm-in-stressful-days', 'breathe-with-the-sun', 'breathing-into-the-belly'];

/**
 * The preparation and the twelve weeks of each programme. The articles rely on this order: the low-FODMAP diet (week 4) needs
 * some weeks before foods are reintroduced (week 9, when the user can change the food list's labels).
 */
export const weeks: Readonly<Record<'IBS' | 'IBD' | 'HB', readonly Week[]>> = {
  IBS: [
    {
      firstSteps: ['understanding-ibs', 'how-digestion-works', 'keeping-a-symptom-diary', 'whom-to-call-and-when'],
      entry: ['how-are-you-ibs'],
    },
    {
      calmMeals: ['eating-without-hurry', 'a-meal-on-its-way'],
      doesYouGood: ['water-and-fibre', 'coffee-and-alcohol', 'finding-your-triggers'],
    },
    { gutAndMind: ['gut-and-brain', 'messages-from-the-gut'], breathing },
    {
      moving: ['a-walk-after-meals', 'stretch-with-me'],
      lettingGo: ['good-habits-on-the-toilet', 'when-nothing-moves', 'tense-and-let-go'],
    },
    {
      yourSymptoms: ['a-bloated-belly', 'when-it-is-urgent'],
      yourTreatment: ['low-fodmap-in-three-steps', 'the-right-treatment', 'talking-to-your-doctor'],
    },
    { kitchen: ['cooking-with-few-fodmaps', 'shopping-with-a-list'] },
    { closerLook: ['good-bacteria', 'what-a-blood-test-tells'] },
    { lighterWorries: ['when-worry-comes-along', 'a-place-of-calm'] },
    { sleep: ['sleep-well', 'a-journey-through-the-body'] },
    { onYourPlate: ['one-food-at-a-time', 'eating-out'] },
    { notAlone: ['telling-others', 'taking-medicines-safely'] },
    { anyDay: ['when-a-bad-day-comes', 'travelling-with-a-sensitive-gut'] },
    { whatStays: ['habits-that-stay', 'calm-at-the-desk'] },
  ],
  IBD: [
    {
      firstSteps: ['understanding-ibd', 'how-digestion-works', 'keeping-a-symptom-diary', 'whom-to-call-and-when'],
      entry: ['how-are-you-ibd'],
    },
    {
      calmMeals: ['eating-with-ibd', 'eating-without-hurry', 'a-meal-on-its-way'],
      doesYouGood: ['water-and-fibre', 'coffee-and-alcohol'],
    },
    { gutAndMind: ['gut-and-brain', 'messages-from-the-gut'], breathing },
    {
      moving: ['tired-days', 'a-walk-after-meals', 'stretch-with-me'],
      lettingGo: ['good-habits-on-the-toilet', 'tense-and-let-go'],
    },
    {
      yourSymptoms: ['when-a-flare-up-comes', 'when-a-bad-day-comes'],
      yourTreatment: ['medicines-in-steps', 'taking-medicines-safely', 'talking-to-your-doctor'],
    },
    { protectedOutside: ['protected-from-infections', 'travelling-with-a-sensitive-gut'] },
    { closerLook: ['a-look-inside', 'what-a-blood-test-tells'] },
    { lookingAfterYou: ['more-than-the-gut', 'calm-at-the-desk'] },
    { sleep: ['sleep-well', 'a-journey-through-the-body'] },
    { onYourPlate: ['finding-your-triggers', 'shopping-with-a-list'] },
    { notAlone: ['a-child-on-the-way', 'telling-others'] },
    { timeToEnjoy: ['eating-out', 'a-place-of-calm'] },
    { whatStays: ['months-of-calm', 'habits-that-stay'] },
  ],
  HB: [
    {
      firstSteps: ['understanding-heartburn', 'how-digestion-works', 'keeping-a-symptom-diary', 'whom-to-call-and-when'],
      entry: ['how-are-you-hb'],
    },
    {
      doesYouGood: ['hot-and-fatty', 'coffee-and-alcohol'],
      calmMeals: ['small-meals', 'eating-without-hurry', 'a-meal-on-its-way'],
    },
    { gutAndMind: ['stress-in-the-stomach', 'gut-and-brain'], breathing },
    {
      moving: ['a-walk-after-meals', 'stretch-with-me'],
      lettingGo: ['a-looser-belt', 'calm-at-the-desk', 'tense-and-let-go'],
    },
    {
      yourSymptoms: ['gentle-on-the-stomach', 'sleeping-raised', 'messages-from-the-gut'],
      yourTreatment: ['acid-blockers', 'talking-to-your-doctor'],
    },
    { closerLook: ['a-germ-in-the-stomach', 'what-a-blood-test-tells'] },
    { sleep: ['sleep-well', 'a-journey-through-the-body'] },
    { lookingAfterYou: ['taking-medicines-safely', 'water-and-fibre'] },
    { notAlone: ['a-frog-in-the-throat', 'telling-others'] },
    { onYourPlate: ['finding-your-triggers', 'eating-out'] },
    { goodRoutine: ['shopping-with-a-list', 'good-habits-on-the-toilet'] },
    { anyDay: ['when-a-bad-day-comes', 'travelling-with-a-sensitive-gut'] },
    { whatStays: ['habits-that-stay', 'a-place-of-calm'] },
  ],
};
