const HEAD = /^---\n([\s\S]*?)\n---\n/;

/** The fields between the dashes at the top of a text, and what comes after them. */
export function headOf(content: string) {
  const [head = '', lines = ''] = HEAD.exec(content) ?? [];
  const fields: Record<string, string | undefined> = Object.fromEntries(
    [...lines.matchAll(/^(\w+): (.+)$/gm)].map(([, key = '', value = '']) => [key, value.trim()]),
  );
  return { fields, body: content.slice(head.length) };
}

/** The parts that begin with a heading of this depth, and what stands before the first one. */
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
