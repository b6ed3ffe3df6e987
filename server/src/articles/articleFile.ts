import { parseFrontMatter, sections } from '../content/textFile';

/** The types of articles, with the names that the app uses. */
export type ArticleType = 'text' | 'slider' | 'video' | 'audio' | 'food_list' | 'questionnaire';

interface Card {
  kind: 'article' | 'recipe' | 'recipes';
  /** The name of the article, recipe or list of recipes. */
  name: string;
}

export interface Chapter {
  title: string;
  text: string;
  picture?: string;
  card?: Card;
}

interface Question {
  question: string;
  choices: { choice: string; correct: boolean }[];
}

/** The content of one file: an article in one language. */
export interface ArticleText {
  id: number;
  type: ArticleType;
  title: string;
  subtitle: string;
  picture: string;
  questionnaire?: string;
  unlockedWeek?: number;
  intro: string;
  chapters: Chapter[];
  quiz: Question[];
  /** The text spoken in the recording or video, which `scripts/media` generates from it. */
  spoken: string;
}

const PICTURE = /^!\[\]\(([\w-]+)\)\n*/;
const CARD = /\n*^-> (article|recipes?) ([\w-]+)$\n*/m;

function chapterOf({ title, text }: { title: string; text: string }): Chapter {
  const picture = PICTURE.exec(text)?.[1];
  const card = CARD.exec(text);
  return {
    title,
    text: text.replace(PICTURE, '').replace(CARD, '\n\n').trim(),
    ...(picture && { picture }),
    ...(card && { card: { kind: card[1] as Card['kind'], name: card[2] ?? '' } }),
  };
}

const questionsOf = (text: string): Question[] =>
  sections(text, 2).parts.map((part) => ({
    question: part.title,
    choices: [...part.text.matchAll(/^- \[([x ])\] (.+)$/gm)].map(([, mark, choice = '']) => ({ choice, correct: mark === 'x' })),
  }));

/** Parses a file. `name` is its name without language and extension, and also the name of the picture unless the head names another. */
export function readArticle(name: string, content: string): ArticleText {
  const { fields, body } = parseFrontMatter(content);
  const { id, type, title = '', subtitle = '', picture = name, questionnaire, unlockedWeek } = fields;
  if (!/^\d+$/.test(id ?? '') || !type || !title) {
    throw new Error(`The article "${name}" needs a head with id, type and title.`);
  }
  const { before: intro, parts } = sections(body, 1);
  const special = (heading: string) => parts.find((part) => part.title === heading)?.text ?? '';
  return {
    id: Number(id),
    type: type as ArticleType,
    title,
    subtitle,
    picture,
    ...(questionnaire && { questionnaire }),
    ...(unlockedWeek && { unlockedWeek: Number(unlockedWeek) }),
    intro,
    chapters: parts.filter((part) => !['Quiz', 'Audio', 'Video'].includes(part.title)).map(chapterOf),
    quiz: questionsOf(special('Quiz')),
    spoken: special('Audio') || special('Video'),
  };
}
