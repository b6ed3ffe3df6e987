import { localDatabase } from '../../localDatabase';
import { trackingCategoryIconFrom, type TrackingCategoryIcon } from './trackingIcons';
import { trackingKinds } from './trackingKinds';
import { trackingTypesFrom, type TrackingCategory, type TrackingType } from './trackingTypes';

export interface TrackingCategoryElement {
  categoryType: string;
  isActive: boolean;
  indexPosition: number;
  icon: TrackingCategoryIcon;
}

const defaultOrders: Record<string, readonly TrackingCategory[]> = {
  IBS: [
    'foodCategory',
    'waterCategory',
    'stoolCategory',
    'digestionCategory',
    'stomachProblemsCategory',
    'heartburnAndRefluxCategory',
    'mentalCategory',
    'medicationsCategory',
    'weightCategory',
    'periodCategory',
    'skinCategory',
    'workoutCategory',
    'sleepCategory',
    'painCategory',
    'notesCategory',
    'additionalSymptomsCategory',
  ],
  IBD: [
    'foodCategory',
    'waterCategory',
    'stoolCategory',
    'digestionCategory',
    'stomachProblemsCategory',
    'heartburnAndRefluxCategory',
    'weightCategory',
    'medicationsCategory',
    'mentalCategory',
    'painCategory',
    'skinCategory',
    'periodCategory',
    'workoutCategory',
    'sleepCategory',
    'notesCategory',
    'additionalSymptomsCategory',
  ],
  HB: [
    'foodCategory',
    'waterCategory',
    'heartburnAndRefluxCategory',
    'stomachProblemsCategory',
    'weightCategory',
    'medicationsCategory',
    'sleepCategory',
    'mentalCategory',
    'stoolCategory',
    'digestionCategory',
    'periodCategory',
    'skinCategory',
    'workoutCategory',
    'painCategory',
    'notesCategory',
    'additionalSymptomsCategory',
  ],
};

/** A month is drawn on a scale: it leaves out what has none. */
const hasScale = (type: TrackingType): boolean => type === 'weight' || trackingKinds[type].answers !== null;

let account: () => { sex?: string | null } = () => ({});

/** The account lives in the state store, which hands over a way to read it. */
export function setAccountSource(source: () => { sex?: string | null }): void {
  account = source;
}

function defaultElements(programType: string | null | undefined): Omit<TrackingCategoryElement, 'icon'>[] {
  const isMale = account().sex === 'male';
  const order = programType && Object.hasOwn(defaultOrders, programType) ? defaultOrders[programType] : undefined;
  return (order ?? []).map((categoryType, indexPosition) => ({
    categoryType,
    isActive: !(isMale && categoryType === 'periodCategory'),
    indexPosition,
  }));
}

/** All categories in the user's order or, until he has saved one, in that of his program. */
export function getTrackingCategoryElementListFull(programType?: string | null): TrackingCategoryElement[] {
  const stored = localDatabase.objects('TrackingCategoryElement').sorted('indexPosition');
  const elements = stored.length > 0 ? stored : defaultElements(programType);
  return Array.from(elements, ({ categoryType, isActive, indexPosition }) => ({
    categoryType,
    isActive,
    indexPosition,
    icon: trackingCategoryIconFrom(categoryType),
  }));
}

export function trackingCategoriesActiveOnlyOrdered(programType?: string | null): TrackingCategoryElement[] {
  return getTrackingCategoryElementListFull(programType).filter(({ isActive }) => isActive);
}

/** The types that an overview of the journal shows, in order. */
export function trackingTypesActiveOrdered(overview: 'daily' | 'weekly' | 'monthly', programType?: string | null): TrackingType[] {
  return trackingCategoriesActiveOnlyOrdered(programType)
    .flatMap(({ categoryType }) => trackingTypesFrom(categoryType))
    .filter((type) => type !== 'medications' && (overview !== 'monthly' || hasScale(type)));
}
