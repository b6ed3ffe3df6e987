import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase, Tool } from '@kelvo/database';

import { type ServerFoodListItem, type ServerGoal, type ServerModule, type ServerProgram, type ServerRecipeList } from '../../Api';

const create = localDatabase.create;

/** All records in one transaction; false if none of them could be stored. */
function storeAll<Item>(step: string, items: readonly Item[], store: (item: Item) => void): boolean {
  try {
    localDatabase.write(() => items.forEach(store));
    return true;
  } catch (error) {
    SentryUtil.captureException(error, { extra: { step } });
    return false;
  }
}

const storeGoal = (goal: ServerGoal) => storeAll('storeGoal', [goal], () => create('Goal', goal, 'all'));

const ratingFields = ['label', 'cannotBeGood', 'servingSize', 'servingSizeUnit'] as const;

export interface SavedSymptomEntry {
  id: number;
  started?: string | null;
}

/**
 * Writes the program's content, as the server sends it, into the database. What the server has taken back stays, with `online`
 * false; the records that a program or a module holds are stored with it.
 */
export const ArticlesDBService = {
  storePrograms: (programs: readonly ServerProgram[]) =>
    storeAll('storePrograms', programs, ({ duration, videoDuration, ...program }) => {
      const values = { ...program, duration: duration || '', videoDuration: Number.parseInt(String(videoDuration), 10) || 0 };
      // The database takes a missing text for an empty one.
      if (!create('Program', values, 'all').disease) {
        throw new Error(`Program ${program.id} names no disease`);
      }
    }),

  storeModules: (modules: readonly ServerModule[]) =>
    storeAll('storeModules', modules, ({ phases = [], toolkit = [], ...module }) => {
      const { terminator, online } = module;
      const values = {
        ...module,
        phases: phases.map((phase) => ({ ...phase, terminator, online })),
        toolkit: toolkit.map((tool) => new Tool(tool)),
      };
      create('Module', values, 'all');
    }),

  /** Each by itself, so that a bad one keeps no other out; false if there was one. */
  storeGoals: (goals: readonly ServerGoal[]) => goals.map(storeGoal).every(Boolean),

  storeArticleRecipeList: (lists: readonly ServerRecipeList[]) =>
    storeAll('storeArticleRecipeList', lists, (list) => create('ArticleRecipeList', list, 'all')),

  /** A food that is there already keeps its label, since the user may have chosen it; but "good" only where he could. */
  storeArticleFoodListItems({ articleId, foodListItems }: { articleId: number; foodListItems: readonly ServerFoodListItem[] }) {
    const article = localDatabase.objectForPrimaryKey('Article', articleId);
    return storeAll('storeFoodList', foodListItems, (item) => {
      const realmId = `${item.id}_${articleId}`;
      const known = localDatabase.objectForPrimaryKey('ArticleFoodListItem', realmId);
      const label = known && !(item.cannotBeGood && known.label === 'good') ? known.label : item.label;
      const values = { ...item, label };
      // Each run asks for the list anew; hardly anything has changed then, and lists on the screen follow each write.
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
    storeAll('removeSavedSymptoms', [programId], (id) => {
      localDatabase.delete(ArticlesDBService.getSavedSymptoms(id));
    }),
};
