import { ScreenNames } from '../Routes';
import { ArticleTypes } from './articleTypes';

interface Navigation {
  navigate: (name: string, params?: object) => void;
  push: (name: string, params?: object) => void;
}

interface Opening {
  article: { id?: number; type?: string; questionnaire?: string | null };
  programId?: number | null;
  navigation: Navigation;
  /** Called for article types that have no page of their own. */
  noResultCallback?: () => void;
}

/** Opens an article on the page that its kind needs. */
export function navigateToArticle({ article, programId, navigation, noResultCallback }: Opening): void {
  const { id, type, questionnaire } = article;
  switch (type) {
    case ArticleTypes.text:
    case ArticleTypes.audio:
    case ArticleTypes.video:
    case ArticleTypes.slider:
      if (id) {
        // `push`, because an article may link to another one, and Back must return to the first.
        navigation.push(ScreenNames.ArticleV2, { articleId: id, article: { ...article, id }, programId });
      }
      break;
    case ArticleTypes.food_list:
      if (id && programId) {
        navigation.navigate(ScreenNames.FoodListGroups, { articleId: id, programId });
      }
      break;
    case ArticleTypes.questionnaire:
      if (questionnaire) {
        navigation.navigate(ScreenNames.Questionnaire, { slug: questionnaire });
      }
      break;
    default:
      noResultCallback?.();
  }
}
