/**
 * Whether the only change is one line break, which means that the user pressed Enter. Not every phone's keyboard reports the key itself.
 * Line breaks within pasted or dictated text are kept.
 */
export function isTypedLineBreak(before: string, after: string): boolean {
  let place = 0;
  while (place < before.length && after[place] === before[place]) {
    place += 1;
  }
  return after[place] === '\n' && after.slice(0, place) + after.slice(place + 1) === before;
}
