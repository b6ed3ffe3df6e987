import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase, Tool } from '@kelvo/database';

import { type ServerFoodListItem, type ServerGoal, type ServerModule, type ServerProgram, type ServerRecipeList } from '../../Api';

const create = localDatabase.create;

/**
 * Stores all items in one transaction. Returns false if one of them can't be stored; then nothing is stored. All content is reported under
 * the same name, because food lists and symptom checks don't exist for every disease.
 */
function storeAll<Item>(items: readonly Item[], store: (item: Item) => void): boolean {
  try {
    localDatabase.write(() => items.forEach(store));
    return true;
  } catch (error) {
    SentryUtil.captureException(error, { extra: { step: 'storeContent' } });
    return false;
  }
}

const storeGoal = (goal: ServerGoal) => storeAll([goal], () => create('Goal', goal, 'all'));

const ratingFields = ['label', 'cannotBeGood', 'servingSize', 'servingSizeUnit'] as const;

export interface SavedSymptomEntry {
  id: number;
  started?: string | null;
}

/**
 * Writes the program's content from the server into the database. Content that the server has withdrawn stays there with `online: false`.
 * Records that are nested in a program or module are stored with it.
 */
export const ArticlesDBService = {
  storePrograms: (programs: readonly ServerProgram[]) =>
    storeAll(programs, ({ duration, videoDuration, ...program }) => {
      const values = { ...program, duration: duration || '', videoDuration: Number.parseInt(String(videoDuration), 10) || 0 };
      // The database doesn't reject a missing disease, but stores an empty text.
      if (!create('Program', values, 'all').disease) {
        throw new Error(`Program ${program.id} names no disease`);
      }
    }),

  storeModules: (modules: readonly ServerModule[]) =>
    storeAll(modules, ({ phases = [], toolkit = [], ...module }) => {
      const { terminator, online } = module;
      const values = {
        ...module,
        phases: phases.map((phase) => ({ ...phase, terminator, online })),
        toolkit: toolkit.map((tool) => new Tool(tool)),
      };
      create('Module', values, 'all');
    }),

  /** Stores each goal separately, so that an invalid one doesn't affect the others. Returns false if any could not be stored. */
  storeGoals: (goals: readonly ServerGoal[]) => goals.map(storeGoal).every(Boolean),

  storeArticleRecipeList: (lists: readonly ServerRecipeList[]) => storeAll(lists, (list) => create('ArticleRecipeList', list, 'all')),

  /**
   * A food that is already stored keeps its label, because the user may have chosen it. The exception is "good" where the server doesn't
   * allow this label (any more).
   */
  storeArticleFoodListItems({ articleId, foodListItems }: { articleId: number; foodListItems: readonly ServerFoodListItem[] }) {
    const article = localDatabase.objectForPrimaryKey('Article', articleId);
    return storeAll(foodListItems, (item) => {
      const realmId = `${item.id}_${articleId}`;
      const known = localDatabase.objectForPrimaryKey('ArticleFoodListItem', realmId);
      const label = known && !(item.cannotBeGood && known.label === 'good') ? known.label : item.label;
      const values = { ...item, label };
      // Writes only what has changed: each run downloads the whole list again, and every write makes the lists on the screen re-render.
      if (!known || ratingFields.some((field) => (known[field] ?? null) !== (values[field] ?? null))) {
        create('ArticleFoodListItem', { ...values, realmId, articleId, article }, 'all');
      }
    });
  },

  saveSymptoms(symptoms: readonly SavedSymptomEntry[], programId: number): void {
    localDatabase.write(() => symptoms.forEach((symptom) => create('SavedSymptom', { ...symptom, programId })));
  },

  getSavedSymptoms: (programId: number) => localDatabase.objects('SavedSymptom').filtered('programId == $0', programId),

  removeProgramSavedSymptoms: (programId: number): boolean =>
    storeAll([programId], (id) => {
      localDatabase.delete(ArticlesDBService.getSavedSymptoms(id));
    }),
};
