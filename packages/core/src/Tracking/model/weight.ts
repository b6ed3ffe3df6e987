/** Two or three digits, and at most one decimal behind a point or a comma. */
const form = /^\d{2,3}([.,]\d)?$/;

export const weightFrom = (text: string): number => Number(text.replace(',', '.'));

export const isValidWeight = (text: string): boolean => form.test(text) && weightFrom(text) >= 30 && weightFrom(text) <= 300;
