/*
 * Decides which kind of chart shows an overview type and which texts belong to it. One table holds
 * the graph together with its axis labels or detail title, and small lookups read it through a
 * shared guard, so they accept unknown strings and answer undefined. The graph name also steers
 * getTrackingDataToDisplay, which picks its way of reading a day's entries by it. Changing a graph
 * here therefore changes the computed data as well as the drawing.
 */
import { labelFromTrackingType } from '@kelvo/database';

import { type MessageId } from '../../Language';
import { BowelMovementsOverviewTracking, type GraphTypeEnum, type OverviewTrackingType } from '../overviewsTypes';

/**
 * The union ties the texts to the graph: a chart with a scale must have both labels, and only a
 * custom one has `details`. The lookups below rely on this to narrow the type.
 */
type Chart =
  | { graph: 'combinedLineBar' | 'simpleLine' | 'simpleBar'; top: MessageId; bottom: MessageId }
  | { graph: 'doubleLine' | 'doubleLineHeartburnAndReflux' | 'weightOverviewChart' }
  // Types without a scale. `details` is the title above the entries of a day; the weekday is added to it.
  | { graph: 'custom'; details: MessageId | null };

/**
 * `as const` keeps the graph and the message ids as literal types. As plain strings they would not
 * fit `Chart` when the table reuses or spreads them.
 */
const pain = { graph: 'combinedLineBar', top: 'overview.chart.label.severe', bottom: 'overview.chart.label.noPain' } as const;
const symptom = { ...pain, bottom: 'overview.chart.label.noSymptom' } as const;
const amount = { graph: 'simpleBar', top: 'overview.chart.label.1000', bottom: 'overview.chart.label.0' } as const;

/**
 * The Record type makes the compiler ask for an entry for each overview type. A type without a
 * chart of its own must say so with null.
 */
const charts: Readonly<Record<OverviewTrackingType, Chart | null>> = {
  food: { graph: 'custom', details: 'overview.detailView.foodOn' },
  water: amount,
  stool: { graph: 'doubleLine' },
  bowelMovements: amount,
  pain,
  bloating: { graph: 'combinedLineBar', top: 'overview.chart.label.bloated', bottom: 'overview.chart.label.noBloating' },
  stomachPain: symptom,
  fullness: symptom,
  // Heartburn and reflux share a chart: `heartburnAndRefluxOverview`.
  heartburn: null,
  reflux: null,
  heartburnAndRefluxOverview: { graph: 'doubleLineHeartburnAndReflux' },
  // The chart is inverted: entries are stored from 0 (very good) to 100 (awful).
  mood: { graph: 'combinedLineBar', top: 'overview.chart.label.good', bottom: 'overview.chart.label.bad' },
  stress: { graph: 'combinedLineBar', top: 'overview.chart.label.high', bottom: 'overview.chart.label.noStress' },
  medications: { graph: 'custom', details: null },
  medications2: { graph: 'custom', details: 'overview.detailView.medicationsOn' },
  weight: { graph: 'weightOverviewChart' },
  periodCycle: { graph: 'combinedLineBar', top: 'overview.chart.label.heavy', bottom: 'overview.chart.label.noPeriod' },
  skin: { graph: 'custom', details: 'overview.detailView.skinOn' },
  workout: { graph: 'simpleBar', top: 'overview.chart.label.intensive', bottom: 'overview.chart.label.easy' },
  sleep: { graph: 'simpleLine', top: 'overview.chart.label.long', bottom: 'overview.chart.label.short' },
  headache: { ...pain, bottom: 'overview.chart.label.noHeadache' },
  otherPain: pain,
  notes: { graph: 'custom', details: 'overview.detailView.notesOn' },
  additionalSymptoms: { graph: 'custom', details: 'overview.detailView.additionalSymptomsOn' },
};

type Text = { id: MessageId };

/**
 * The own-property check keeps inherited names such as "toString" from returning something that is
 * not a chart. It also makes the cast sound.
 */
const chartOf = (type: string): Chart | null => (Object.hasOwn(charts, type) ? charts[type as OverviewTrackingType] : null);

/**
 * Undefined both for an unknown type and for a null entry such as heartburn;
 * getTrackingDataToDisplay then returns empty data.
 */
export const graphTypeFromOverviewTrackingType = (type: string): GraphTypeEnum | undefined => chartOf(type)?.graph;

export function topLabelForChartFromOverviewTrackingType(type: string): Text | undefined {
  const chart = chartOf(type);
  // Double-line, weight and custom charts have no `top`, so they end up here with undefined.
  return chart && 'top' in chart ? { id: chart.top } : undefined;
}

export function bottomLabelForChartFromOverviewTrackingType(type: string): Text | undefined {
  const chart = chartOf(type);
  return chart && 'bottom' in chart ? { id: chart.bottom } : undefined;
}

export function detailViewTitleForTrackingType(type: string): Text | undefined {
  const chart = chartOf(type);
  // `medications` is custom too, but its `details` is null, so it gets no title.
  return chart?.graph === 'custom' && chart.details ? { id: chart.details } : undefined;
}

/**
 * Body weight and bowel movements have texts of their own here, so they are handled before the
 * general lookup of the database package.
 */
export function labelFromOverviewTrackingType(type: string): Text | undefined {
  if (type === BowelMovementsOverviewTracking) {
    return { id: '_common.bowelMovements' };
  }
  return type === 'weight' ? { id: 'overview.common.bodyWeight' } : labelFromTrackingType(type);
}

/** The text above the tags of an entry, for types that are tracked with tags alone. */
export const tagOverviewCellBodyLabelForTrackingType = (type: string): Text | undefined =>
  type === 'skin' ? { id: 'overview.daily.skin.conditionOfMySkin' } : undefined;
