/**
 * Whether the change is the line break that the Enter key makes. Not every phone's keyboard tells of the key itself, and a
 * text that is pasted or dictated has line breaks of its own, which stay.
 */
export function isTypedLineBreak(before: string, after: string): boolean {
  let place = 0;
  while (place < before.length && after[place] === before[place]) {
    place += 1;
  }
  return after[place] === '\n' && after.slice(0, place) + after.slice(place + 1) === before;
}
