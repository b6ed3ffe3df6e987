/** Slices hold dates and sets, which plain JSON would turn into texts and empty records. */
const DATE = '$date';
const SET = '$set';

export const encodeSlice = (slice: unknown): string =>
  JSON.stringify(slice, function (this: Record<string, unknown>, name: string, value: unknown) {
    const original = this[name]; // a date has become a text by now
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
