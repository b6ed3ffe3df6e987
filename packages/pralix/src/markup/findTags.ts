/** In a pattern: the shortest text without a line break after which the rest of the pattern matches. */
export const VALUE = Symbol('value');

/** In a pattern: whitespace and the name of an attribute. The text may omit it, together with the `VALUE` that follows it. */
interface Attribute {
  attribute: string;
}

export type TagPattern = readonly [string, ...(string | typeof VALUE | Attribute)[]];

export interface Tag {
  start: number;
  end: number;
  /** One for each `VALUE` of the pattern; `undefined` for that of an omitted attribute. */
  values: (string | undefined)[];
}

const isLineEnd = (character: string | undefined) => character === undefined || '\n\r\u2028\u2029'.includes(character);
const isBlank = (character: string | undefined) => character !== undefined && /\s/.test(character);

/**
 * Finds all tags of one kind, from left to right. It finds the same tags as a lazy regular expression, but remembers the positions where
 * a value can't end. So a long text with many unclosed tags takes no longer than any other text.
 */
export function findTags(text: string, pattern: TagPattern): Tag[] {
  const [opening] = pattern;
  const tags: Tag[] = [];
  let start = text.indexOf(opening);
  if (start < 0) {
    return tags;
  }
  const deadEnds = pattern.map((part) => new Uint8Array(part === VALUE ? text.length + 1 : 0));

  function fit(index: number, at: number): Omit<Tag, 'start'> | undefined {
    const part = pattern[index];
    if (part === undefined) {
      return { end: at, values: [] };
    }
    if (typeof part === 'string') {
      return text.startsWith(part, at) ? fit(index + 1, at + part.length) : undefined;
    }
    return part === VALUE ? fitValue(index, at) : (fitAttribute(part, index, at) ?? withoutAttribute(index, at));
  }

  function fitValue(index: number, at: number) {
    const known = deadEnds[index];
    for (let end = at; known && !known[end]; end++) {
      const rest = fit(index + 1, end);
      if (rest) {
        return { ...rest, values: [text.slice(at, end), ...rest.values] };
      }
      known[end] = 1;
      if (isLineEnd(text[end])) {
        return undefined;
      }
    }
    return undefined;
  }

  function fitAttribute({ attribute }: Attribute, index: number, at: number) {
    let end = at;
    // In a run of whitespace, only the first position is tried, because all of them lead to the same name.
    while (isBlank(text[end]) && !isBlank(text[at - 1])) {
      end++;
    }
    return end > at && text.startsWith(attribute, end) ? fit(index + 1, end + attribute.length) : undefined;
  }

  function withoutAttribute(index: number, at: number) {
    const rest = fit(index + 2, at);
    return rest && { ...rest, values: [undefined, ...rest.values] };
  }

  while (start >= 0) {
    const tag = fit(0, start);
    if (tag) {
      tags.push({ start, ...tag });
    }
    start = text.indexOf(opening, tag?.end ?? start + 1);
  }
  return tags;
}
