const HEAD = /^---\n([\s\S]*?)\n---\n/;

/** Separates the front matter (the fields between two lines of dashes at the top) from the rest of the text. */
export function parseFrontMatter(content: string) {
  const [head = '', lines = ''] = HEAD.exec(content) ?? [];
  const fields: Record<string, string | undefined> = Object.fromEntries(
    [...lines.matchAll(/^(\w+): (.+)$/gm)].map(([, key = '', value = '']) => [key, value.trim()]),
  );
  return { fields, body: content.slice(head.length) };
}

/** Splits a Markdown text at the headings of this depth. `before` is the text above the first one. */
export function sections(text: string, depth: number) {
  const [before = '', ...parts] = text.split(new RegExp(`^${'#'.repeat(depth)} `, 'm'));
  return {
    before: before.trim(),
    parts: parts.map((part) => {
      const [title = '', ...lines] = part.split('\n');
      return { title: title.trim(), text: lines.join('\n').trim() };
    }),
  };
}
