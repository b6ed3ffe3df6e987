/** Slices contain `Date` and `Set` objects, which plain JSON would turn into strings and empty objects. */
const DATE = '$date';
const SET = '$set';

export const encodeSlice = (slice: unknown): string =>
  JSON.stringify(slice, function (this: Record<string, unknown>, name: string, value: unknown) {
    const original = this[name]; // `value` is already a string if it was a date
    if (original instanceof Date) {
      return { [DATE]: original.getTime() };
    }
    return value instanceof Set ? { [SET]: [...value] } : value;
  });

export const decodeSlice = (text: string): unknown =>
  JSON.parse(text, (_, value: unknown) => {
    if (typeof value !== 'object' || value === null) {
      return value;
    }
    if (DATE in value) {
      return new Date(value[DATE] as number);
    }
    return SET in value ? new Set(value[SET] as unknown[]) : value;
  });
