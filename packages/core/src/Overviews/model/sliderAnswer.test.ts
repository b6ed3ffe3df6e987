/*
 * Checks in one table how a tracking type and a slider value become a text id, an icon and a
 * colour, including values without a text.
 */
import { getSliderAnswer } from './sliderAnswer';

test('returns the text and the icon of an answer, and the colour of its severity', () => {
  const answers = [
    ['bloating', 75, 'addtracking.bloating.iHaveSevere', 'iCNBloating', '#FA5544'],
    ['bloating', 0, 'addtracking.bloating.iDontFeel', 'iCNBloating', '#1E8080'],
    ['mood', 100, 'addtracking.mood.iFeelAwful', 'iCNMoodAwful', '#DD206A'],
    ['stool', 0, 'addtracking.stool.nothing', 'poop1', '#DD206A'],
    ['stool', 57, 'addtracking.stool.perfectlySmooth', 'poop5', '#1E8080'],
    ['periodCycle', 99, 'addtracking.period.iAmHeavy', 'iCNPeriod', '#221E92'],
    ['heartburn', 100, 'addtracking.heartburn.extreme', 'iCNHeartburn', '#221E92'],
    // Values that the slider doesn't have
    ['stool', 37, undefined, 'poop0', '#221E92'],
    ['pain', null, undefined, 'iCNTummypain', '#221E92'],
  ] as const;
  // Rebuilds each row from its first two columns, so the table is both input and expectation, and
  // one failure shows every row that differs.
  const found = answers.map(([trackingType, value]) => {
    const { text, icon, color } = getSliderAnswer({ trackingType, value });
    return [trackingType, value, text?.id, icon, color];
  });
  expect(found).toEqual(answers);
});
