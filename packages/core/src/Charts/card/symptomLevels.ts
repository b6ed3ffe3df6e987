import { type MessageId } from '../../Language';

/** Screen reader texts for the symptoms of a day, from well to unwell. */
const words = [
  'overview.chart.reading.symptoms0',
  'overview.chart.reading.symptoms1',
  'overview.chart.reading.symptoms2',
  'overview.chart.reading.symptoms3',
  'overview.chart.reading.symptoms4',
] as const;

/** The level is 0 to 4. */
export const symptomLevelText = (level: number): MessageId => words[level] ?? words[4];
