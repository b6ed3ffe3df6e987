import { getSliderAnswer } from './sliderAnswer';

test('the answer of an entry, with a picture in the colour of its severity', () => {
  const answers = [
    ['bloating', 75, 'I have a severe feeling of bloating', 'iCNBloating', '#FA5544'],
    ['bloating', 0, "I don't feel bloated at all", 'iCNBloating', '#1E8080'],
    ['mood', 100, 'I feel awful', 'iCNMoodAwful', '#DD206A'],
    ['stool', 0, 'Nothing', 'poop1', '#DD206A'],
    ['stool', 57, 'Perfectly smooth, soft sausage', 'poop5', '#1E8080'],
    ['periodCycle', 99, 'I am on my period, heavy bleeding', 'iCNPeriod', '#221E92'],
    ['heartburn', 100, 'I have extreme heartburn', 'iCNHeartburn', '#221E92'],
    // No position of the slider
    ['stool', 37, undefined, 'poop0', '#221E92'],
    ['pain', null, undefined, 'iCNTummypain', '#221E92'],
  ] as const;
  const found = answers.map(([trackingType, value]) => {
    const { text, icon, color } = getSliderAnswer({ trackingType, value });
    return [trackingType, value, text?.defaultMessage, icon, color];
  });
  expect(found).toEqual(answers);
});
