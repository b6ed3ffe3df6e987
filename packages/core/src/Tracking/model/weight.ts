/*
 * Turns typed text into a weight from 30 to 300 or a problem to show; a blank field gives null
 * without a problem.
 */
import { parseNumber } from '@kelvo/app-config/numbers';

import { type NumberReading } from '../trackingTypes';

/**
 * At most one decimal: '72.5' fits, '72.55' does not.
 */
const form = /^\d{2,3}([.,]\d)?$/;

const isValidWeight = (text: string): boolean => form.test(text) && parseNumber(text) >= 30 && parseNumber(text) <= 300;

/** In kilograms. */
export function readWeight(typed: string): NumberReading {
  const text = typed.trim();
  if (text === '') {
    return { value: null };
  }
  return isValidWeight(text) ? { value: parseNumber(text) } : { value: null, problem: 'addtracking.weight.validationMessage' };
}
