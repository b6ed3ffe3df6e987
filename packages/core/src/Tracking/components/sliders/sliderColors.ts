import { getTheme } from '@kelvo/theme';

/** Their answers lead from well to unwell. */
const trafficLightTypes: ReadonlySet<string> = new Set([
  'bloating',
  'headache',
  'mood',
  'otherPain',
  'pain',
  'stress',
  'heartburn',
  'reflux',
  'stomachPain',
  'fullness',
]);

/** Of the icon and the thumb; grey until there is an answer. */
export function getTintColor(trackingType: string, position: number): string {
  const { mediumGrey, blue, trafficLightColorScale } = getTheme().colors;
  const color = trafficLightTypes.has(trackingType) ? trafficLightColorScale[position - 1] : blue;
  return (position > 0 && color) || mediumGrey;
}
