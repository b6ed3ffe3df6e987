import { type TrackingType } from '@kelvo/database';

export const OverviewsEnum = { daily: 'daily', weekly: 'weekly', monthly: 'monthly' } as const;
export type OverviewsEnum = (typeof OverviewsEnum)[keyof typeof OverviewsEnum];
/** The overviews with charts. */
export type PeriodOverview = Exclude<OverviewsEnum, 'daily'>;

/** The number of stool entries on a day. */
export const BowelMovementsOverviewTracking = 'bowelMovements';

/** What the charts of the week and the month can show: all tracked types, and two views that are derived from them. */
export type OverviewTrackingType = TrackingType | typeof BowelMovementsOverviewTracking | 'heartburnAndRefluxOverview';

/** Replaces heartburn and reflux by their shared chart: neither has one of its own. */
export const typeWithChart = (type: TrackingType | undefined): OverviewTrackingType | undefined =>
  type === 'heartburn' || type === 'reflux' ? 'heartburnAndRefluxOverview' : type;

export const GraphTypeEnum = {
  simpleLine: 'simpleLine',
  doubleLine: 'doubleLine',
  combinedLineBar: 'combinedLineBar',
  simpleBar: 'simpleBar',
  custom: 'custom',
  doubleLineHeartburnAndReflux: 'doubleLineHeartburnAndReflux',
  weightOverviewChart: 'weightOverviewChart',
} as const;
export type GraphTypeEnum = (typeof GraphTypeEnum)[keyof typeof GraphTypeEnum];
