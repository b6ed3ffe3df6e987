export interface Unit {
  id: number;
  name: string;
}

/**
 * Must be the same list as the app's `medication_units.json`. The app finds the translation of a unit by its name without the "(s)",
 * and uses the first unit for medications without a known one.
 */
export const units = {
  tablet: { id: 1, name: 'Tablet(s)' },
  capsule: { id: 2, name: 'Capsule(s)' },
  drop: { id: 3, name: 'Drop(s)' },
  ml: { id: 4, name: 'ml' },
  mg: { id: 5, name: 'mg' },
  mcg: { id: 6, name: 'mcg' },
  iu: { id: 7, name: 'IU' },
  pc: { id: 8, name: 'pc(s)' },
  pill: { id: 9, name: 'Pill(s)' },
  softgel: { id: 10, name: 'Softgel(s)' },
  scoop: { id: 11, name: 'Scoop(s)' },
  tbsp: { id: 12, name: 'tbsp(s)' },
  tsp: { id: 13, name: 'tsp(s)' },
  oz: { id: 14, name: 'oz' },
} as const satisfies Record<string, Unit>;
