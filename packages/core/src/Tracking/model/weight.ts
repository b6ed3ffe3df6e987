import { numberFromText } from '@kelvo/app-config/numbers';

import { type NumberReading } from '../trackingTypes';

/** Two or three digits, and at most one decimal behind a point or a comma. */
const form = /^\d{2,3}([.,]\d)?$/;

const isValidWeight = (text: string): boolean => form.test(text) && numberFromText(text) >= 30 && numberFromText(text) <= 300;

/** In kilograms. */
export function readWeight(typed: string): NumberReading {
  const text = typed.trim();
  if (text === '') {
    return { value: null };
  }
  return isValidWeight(text) ? { value: numberFromText(text) } : { value: null, problem: 'addtracking.weight.validationMessage' };
}
