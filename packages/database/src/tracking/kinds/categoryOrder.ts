/*
 * Decides which tracking categories and types the journal shows, and in which order. Saved records
 * take precedence; if there are none, the list comes from the program's default order and the
 * account's sex. Each later function narrows the result of the one before: the full list, then the
 * active categories, then the types of these categories that suit an overview. The list is read
 * anew on every call, so changes to the records or the account show up in the next call.
 */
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

/**
 * The place in a list becomes the category's `indexPosition`, counted from 0. A category left out
 * here would be missing for users without a saved order, not just inactive.
 */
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

/** The monthly overview draws values on a scale, so types without a scale are left out. */
const hasScale = (type: TrackingType): boolean => type === 'weight' || trackingKinds[type].answers !== null;

/**
 * Until a source is set, the account is empty and no category is hidden.
 */
let account: () => { sex?: string | null } = () => ({});

/** Sets the function that returns the account. The account is in the Redux store, which this package can't import. */
export function setAccountSource(source: () => { sex?: string | null }): void {
  account = source;
}

function defaultElements(programType: string | null | undefined): Omit<TrackingCategoryElement, 'icon'>[] {
  const isMale = account().sex === 'male';
  // `Object.hasOwn` keeps out inherited names such as `toString`, which a plain lookup would find.
  // An unknown or missing program gives an empty list.
  const order = programType && Object.hasOwn(defaultOrders, programType) ? defaultOrders[programType] : undefined;
  // The period category is only switched off, not removed, so it remains in the full list and the
  // positions after it don't shift.
  return (order ?? []).map((categoryType, indexPosition) => ({
    categoryType,
    isActive: !(isMale && categoryType === 'periodCategory'),
    indexPosition,
  }));
}

/** All categories in the order that the user has saved. Without a saved order, the default order of the program applies. */
export function getTrackingCategoryElementListFull(programType?: string | null): TrackingCategoryElement[] {
  const stored = localDatabase.objects('TrackingCategoryElement').sorted('indexPosition');
  // A single saved record is enough to replace the defaults. The account's sex then has no effect,
  // because each record brings its own `isActive`.
  const elements = stored.length > 0 ? stored : defaultElements(programType);
  // `Array.from` accepts both the database results and the default array, and builds new plain
  // objects from either. The icon isn't stored but looked up by name, which throws if a record
  // holds an unknown category.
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
  // One category can give several types, which stay together: `mentalCategory` becomes `mood` and
  // `stress`. `medications` is dropped from every overview, so its category appears through
  // `medications2`. The monthly overview also loses types such as `skin`, which have no answers.
  return trackingCategoriesActiveOnlyOrdered(programType)
    .flatMap(({ categoryType }) => trackingTypesFrom(categoryType))
    .filter((type) => type !== 'medications' && (overview !== 'monthly' || hasScale(type)));
}
