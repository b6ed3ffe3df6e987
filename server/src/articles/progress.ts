import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';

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

export const progressOf = (context: ServerContext, account: Account, id: number): number => readings(context, account)[id]?.progress ?? 0;

/** The ids of the finished articles, with the time of each one as an ISO text. */
export const finishedArticles = (context: ServerContext, account: Account): Map<number, string> =>
  new Map(Object.entries(readings(context, account)).flatMap(([id, { finished }]) => (finished ? [[Number(id), finished]] : [])));

/** What was finished stays finished, also when its pages are turned again. */
export function noteReading(context: ServerContext, account: Account, id: number, news: Partial<Reading>): void {
  const all = readings(context, account);
  const before = all[id] ?? { progress: 0 };
  const progress = Math.max(before.progress, news.progress ?? 0);
  const finished = before.finished ?? (progress === 1 ? context.now().toISOString() : undefined);
  all[id] = { ...before, ...news, progress, ...(finished && { finished }) };
  context.save();
}
