// What is spoken in exercises and videos stands in the articles' own files, under "# Audio" or "# Video".
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

const texts = path.resolve(import.meta.dirname, '../../server/src/articles/texts');

/** `type` is audio or video. Each text has a name, a language and the lines to speak. */
export function spokenTexts(type) {
  return readdirSync(texts, { recursive: true }).flatMap((file) => {
    const [, name, language] = /([\w-]+)\.(de|en)\.md$/.exec(file) ?? [];
    const content = name ? readFileSync(path.join(texts, file), 'utf8') : '';
    const [, spoken] = new RegExp(`^# ${type}\\n([\\s\\S]*?)(?=^# |$(?![\\s\\S]))`, 'im').exec(content) ?? [];
    return spoken && content.includes(`\ntype: ${type}\n`) ? [{ name, language, spoken: spoken.trim() }] : [];
  });
}
