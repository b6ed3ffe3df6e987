import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { emptyText, no, zero } from '../properties';
import { recordClass } from '../recordClass';

export class Article extends recordClass(
  {
    name: 'Article',
    primaryKey: 'id',
    properties: {
      id: 'integer',
      isImportant: no,
      audio: emptyText,
      captions: emptyText,
      chapters: 'list<Chapter>',
      takeAway: 'link<TakeAway>',
      duration: zero,
      image: emptyText,
      intro: emptyText,
      questionnaire: 'text?',
      quiz: 'list<QuizQuestion>',
      showControls: no,
      subtitle: emptyText,
      suggestedArticle: 'integer?',
      title: emptyText,
      type: { type: 'text', default: '', indexed: true },
      video: emptyText,
      progress: { type: 'float', default: 0 },
      online: { type: 'boolean', default: false, indexed: true },
      requiredPhase: 'integer?',
      unlockedWeek: 'integer?',
    },
  },
  () => ({ online: false, progress: 0 }),
) {}

export class Chapter extends recordClass({
  name: 'Chapter',
  primaryKey: 'id',
  properties: {
    id: 'integer',
    image: emptyText,
    title: emptyText,
    text: emptyText,
    url: emptyText,
    recipe: 'integer?',
    recipeList: 'integer?',
    linkedArticle: 'integer?',
  },
}) {}

export class TakeAway extends recordClass({ name: 'TakeAway', properties: { takeaways: emptyText, url: emptyText } }) {}

export class QuizQuestion extends recordClass({
  name: 'QuizQuestion',
  properties: { choices: 'list<QuizChoice>', question: emptyText },
}) {}

export class QuizChoice extends recordClass({ name: 'QuizChoice', properties: { choice: emptyText, correct: no } }) {}

export class ArticleRecipeList extends recordClass({
  name: 'ArticleRecipeList',
  primaryKey: 'id',
  properties: { id: 'integer', image: emptyText, name: emptyText, published: no, recipes: 'list<integer>' },
}) {}

/** A food in the food list of an article, with its rating (`label`). `realmId` consists of the ids of the food and the article. */
export const ArticleFoodListItemSchema = {
  name: 'ArticleFoodListItem',
  primaryKey: 'realmId',
  properties: {
    realmId: 'text',
    id: 'integer',
    articleId: { type: 'integer', default: -1 },
    article: 'link<Article>',
    label: emptyText,
    cannotBeGood: no,
    servingSize: 'integer?',
    servingSizeUnit: 'text?',
  },
} as const satisfies ObjectSchema;
