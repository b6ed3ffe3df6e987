import { defer, EMPTY, expand, map, type Observable, reduce, startWith, switchMap, takeWhile, timeout } from 'rxjs';

import { type Page, type Paged, serverNowMs } from '../../Api';
import { type AppEpic, contentLanguageChanged, type EpicDependencies, on, retryUntilSuccess } from '../../Effects';
import { enablePreviewMode, feeds } from '../articlesActions';
import { ArticlesDBService } from './ArticlesDBService';
import { type WithDiet } from '../../Diet';
import { type FetchTimes, type WithArticles } from '../articlesSlice';

const PAGE = 100;
export const ANSWER_MS = 10_000;

/** Requests all pages one after the other, and emits each. */
export function pagesOf<Item>(
  ask: (page: Page) => Promise<{ data: Paged<Item> }>,
): Observable<{ items: readonly Item[]; next: number | null }> {
  const pageFrom = (offset: number) =>
    defer(() => ask({ limit: PAGE, offset })).pipe(
      timeout(ANSWER_MS),
      map(({ data }) => ({ items: data.results, next: data.next ? offset + PAGE : null })),
    );
  return pageFrom(0).pipe(expand(({ next }) => (next === null ? EMPTY : pageFrom(next))));
}

interface Source<Item> {
  feed: (typeof feeds)[keyof typeof feeds];
  starts: readonly { match(action: { type: string }): boolean }[];
  fetched: keyof FetchTimes;
  ask: (server: EpicDependencies['server'], page: Page) => Promise<{ data: Paged<Item> }>;
  store: (items: readonly Item[]) => boolean;
}

/**
 * Downloads a feed and stores it after the last page. A failed request is retried; content that can't be stored is only requested again at
 * the next start, because it would be the same.
 */
const copyOf =
  <Item>({ feed, starts, fetched, ask, store }: Source<Item>): AppEpic<WithArticles & WithDiet> =>
  (actions, state, { server }) => {
    const copy = () => {
      const startedAt = Math.floor(serverNowMs() / 1000);
      const { version } = state.value.diet;
      const { isPreviewMode, [fetched]: time } = state.value.articles;
      return pagesOf((page) => ask(server, { ...page, timestamp: isPreviewMode ? null : time })).pipe(
        reduce((all: readonly Item[], { items }) => [...all, ...items], []),
        map((items) => (store(items) ? feed.stored(startedAt, version) : feed.failed(new Error('The content could not be stored')))),
      );
    };
    // Restarts the download if the user changes the language meanwhile.
    const inOneLanguage = () =>
      actions.pipe(
        on(contentLanguageChanged),
        startWith(null),
        switchMap(() => retryUntilSuccess(copy, feed.failed)),
        takeWhile((action) => !feed.stored.match(action), true),
      );
    return actions.pipe(on(...starts), switchMap(inOneLanguage));
  };

export const contentEpics: readonly AppEpic<WithArticles & WithDiet>[] = [
  copyOf({
    feed: feeds.programs,
    starts: [feeds.programs.start, enablePreviewMode],
    fetched: 'fetchedProgramsTimestamp',
    ask: (server, page) => server.getProgramsPage(page),
    store: ArticlesDBService.storePrograms,
  }),
  copyOf({
    feed: feeds.modules,
    starts: [feeds.programs.stored],
    fetched: 'fetchedModulesTimestamp',
    ask: (server, page) => server.getModules(page),
    store: ArticlesDBService.storeModules,
  }),
  copyOf({
    feed: feeds.goals,
    starts: [feeds.goals.start],
    fetched: 'fetchedGoalsTimestamp',
    ask: (server, page) => server.getGoals(page),
    store: ArticlesDBService.storeGoals,
  }),
  copyOf({
    feed: feeds.articleRecipeList,
    starts: [feeds.articleRecipeList.start],
    fetched: 'fetchedArticleRecipeListTimestamp',
    ask: (server, { timestamp, limit, offset }) => server.getArticleRecipeList(timestamp, limit, offset),
    store: ArticlesDBService.storeArticleRecipeList,
  }),
];
