import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { completedOn } from '../questionnaires';
import { articleById, articles } from './articles';

interface Reading {
  /** From 0 to 1; 1 is finished. */
  progress: number;
  /** When it was finished for the first time, as an ISO text. */
  finished?: string;
  /** One to five stars. */
  rating?: number;
  feedback?: string;
  /** The last quiz: right or wrong, question by question. */
  quiz?: boolean[];
}

const readings = (context: ServerContext, account: Account) => context.personal<Record<number, Reading>>(account, 'articles', () => ({}));

/** An article that asks the user to answer a questionnaire is finished when they have completed it. */
export function progressOf(context: ServerContext, account: Account, id: number): number {
  const questionnaire = articleById(id)?.texts.de.questionnaire;
  return questionnaire ? Number(Boolean(completedOn(context, account, questionnaire))) : (readings(context, account)[id]?.progress ?? 0);
}

/** The ids of the finished articles, with the time of each one as an ISO text. */
export function finishedArticles(context: ServerContext, account: Account): Map<number, string> {
  const read = readings(context, account);
  const times = articles.map(({ id, texts: { de } }) => {
    return [id, de.questionnaire ? completedOn(context, account, de.questionnaire) : read[id]?.finished] as const;
  });
  return new Map(times.flatMap(([id, time]) => (time ? [[id, time]] : [])));
}

/** Stores progress, rating, feedback or quiz answers. A finished article stays finished when the user reads it again. */
export function saveArticleProgress(context: ServerContext, account: Account, id: number, news: Partial<Reading>): void {
  const all = readings(context, account);
  const before = all[id] ?? { progress: 0 };
  const progress = Math.max(before.progress, news.progress ?? 0);
  const finished = before.finished ?? news.finished ?? (progress === 1 ? context.now().toISOString() : undefined);
  all[id] = { ...before, ...news, progress, ...(finished && { finished }) };
}
