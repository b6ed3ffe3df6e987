import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { type Language } from '../http/language';
import { type ArticleText, type ArticleType, readArticle } from './articleFile';

const FOLDER = path.join(import.meta.dirname, 'texts');

export interface Article {
  id: number;
  name: string;
  type: ArticleType;
  /** The folder of the article's files: one of the programmes, or "all" for articles that the programmes share. */
  programme: 'all' | 'IBS' | 'IBD' | 'HB';
  texts: Record<Language, ArticleText>;
}

function readFolder(programme: Article['programme']): Article[] {
  const folder = path.join(FOLDER, programme);
  const names = readdirSync(folder).filter((file) => file.endsWith('.de.md'));
  return names.map((file) => {
    const name = file.slice(0, -'.de.md'.length);
    const read = (language: Language) => readArticle(name, readFileSync(path.join(folder, `${name}.${language}.md`), 'utf8'));
    const texts = { de: read('de'), en: read('en') };
    return { id: texts.de.id, name, type: texts.de.type, programme, texts };
  });
}

export const articles: readonly Article[] = (['all', 'IBS', 'IBD', 'HB'] as const).flatMap(readFolder).sort((a, b) => a.id - b.id);

const byId = new Map(articles.map((article) => [article.id, article]));
const byName = new Map(articles.map((article) => [article.name, article]));

export const articleById = (id: number | string) => byId.get(Number(id));
export const articleByName = (name: string) => byName.get(name);
