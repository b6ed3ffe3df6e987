import { numberFromText } from '@kelvo/app-config/numbers';

/** Two or three digits, and at most one decimal behind a point or a comma. */
const form = /^\d{2,3}([.,]\d)?$/;

export const isValidWeight = (text: string): boolean => form.test(text) && numberFromText(text) >= 30 && numberFromText(text) <= 300;
