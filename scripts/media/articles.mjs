// Reads the spoken texts of exercises and videos. They are in the files of the articles, under "# Audio" or "# Video".
import { tsImport } from 'tsx/esm/api';

const { articles } = await tsImport('../../server/src/articles/articles.ts', import.meta.url);

/** `type` is audio or video. Each text has a name, a language and the lines to speak. */
export const spokenTexts = (type) =>
  articles
    .filter((article) => article.type === type)
    .flatMap(({ name, texts }) => Object.entries(texts).map(([language, { spoken }]) => ({ name, language, spoken })));
