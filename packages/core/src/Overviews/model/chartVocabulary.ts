import { labelFromTrackingType, type MessageDescriptor } from '@kelvo/database';

import { BowelMovementsOverviewTracking, type GraphTypeEnum, type OverviewTrackingType } from '../overviewsTypes';

interface Chart {
  graph?: GraphTypeEnum;
  top?: MessageDescriptor;
  bottom?: MessageDescriptor;
}

const text = (id: string, defaultMessage: string): MessageDescriptor => ({ id: `overview.${id}`, defaultMessage });
const label = (id: string, defaultMessage: string) => text(`chart.label.${id}`, defaultMessage);

const severe = label('severe', 'SEVERE');
const noPain = label('noPain', 'NO PAIN');
const noSymptom = label('noSymptom', 'NO SYMPTOM');

const charts: Record<OverviewTrackingType, Chart> = {
  additionalSymptoms: { graph: 'custom' },
  bloating: { graph: 'combinedLineBar', top: label('bloated', 'BLOATED'), bottom: label('noBloating', 'NO BLOATING') },
  food: { graph: 'custom' },
  headache: { graph: 'combinedLineBar', top: severe, bottom: label('noHeadache', 'NO HEADACHE') },
  medications: { graph: 'custom' },
  medications2: { graph: 'custom' },
  // Drawn upside down: entries count from very good to awful.
  mood: { graph: 'combinedLineBar', top: label('good', 'GOOD'), bottom: label('bad', 'BAD') },
  notes: { graph: 'custom' },
  otherPain: { graph: 'combinedLineBar', top: severe, bottom: noPain },
  pain: { graph: 'combinedLineBar', top: severe, bottom: noPain },
  periodCycle: { graph: 'combinedLineBar', top: label('heavy', 'HEAVY'), bottom: label('noPeriod', 'NO PERIOD') },
  skin: { graph: 'custom' },
  sleep: { graph: 'simpleLine', top: label('long', 'LONG'), bottom: label('short', 'SHORT') },
  stool: { graph: 'doubleLine' },
  stress: { graph: 'combinedLineBar', top: label('high', 'HIGH'), bottom: label('noStress', 'NO STRESS') },
  water: { graph: 'simpleBar', top: label('1000', '1000'), bottom: label('0', '0') },
  workout: { graph: 'simpleBar', top: label('intensive', 'INTENSIVE'), bottom: label('easy', 'EASY') },
  weight: { graph: 'weightOverviewChart' },
  heartburn: {},
  reflux: {},
  stomachPain: { graph: 'combinedLineBar', top: severe, bottom: noSymptom },
  fullness: { graph: 'combinedLineBar', top: severe, bottom: noSymptom },
  bowelMovements: { graph: 'simpleBar', top: label('1000', '1000'), bottom: label('0', '0') },
  heartburnAndRefluxOverview: { graph: 'doubleLineHeartburnAndReflux' },
};

const entryOf = <Value>(table: Readonly<Record<string, Value>>, type: string): Value | undefined =>
  Object.hasOwn(table, type) ? table[type] : undefined;

export const graphTypeFromOverviewTrackingType = (type: string): GraphTypeEnum | undefined => entryOf(charts, type)?.graph;
export const topLabelForChartFromOverviewTrackingType = (type: string): MessageDescriptor | undefined => entryOf(charts, type)?.top;
export const bottomLabelForChartFromOverviewTrackingType = (type: string): MessageDescriptor | undefined => entryOf(charts, type)?.bottom;

const ownNames: Record<string, MessageDescriptor> = {
  [BowelMovementsOverviewTracking]: { id: '_common.bowelMovements', defaultMessage: 'Bowel Movements' },
  weight: text('common.bodyWeight', 'Body weight (kg)'),
};

export const labelFromOverviewTrackingType = (type: string): MessageDescriptor | undefined =>
  entryOf(ownNames, type) ?? labelFromTrackingType(type);

const detailViewTitles: Record<string, MessageDescriptor> = {
  additionalSymptoms: text('detailView.additionalSymptomsOn', 'Additional symptoms on'),
  food: text('detailView.foodOn', 'Food on'),
  notes: text('detailView.notesOn', 'Notes on'),
  medications2: text('detailView.medicationsOn', 'Medications on'),
  skin: text('detailView.skinOn', 'Skin on'),
};

/** The weekday comes after it. */
export const detailViewTitleForTrackingType = (type: string): MessageDescriptor | undefined => entryOf(detailViewTitles, type);

/** What the tags of a type without an answer are about. */
export const tagOverviewCellBodyLabelForTrackingType = (type: string): MessageDescriptor | undefined =>
  type === 'skin' ? text('daily.skin.conditionOfMySkin', 'The condition of my skin') : undefined;
