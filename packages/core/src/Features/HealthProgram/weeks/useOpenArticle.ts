import { fireEvent } from '@kelvo/analytics';
import { useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';

import { useCurrentProgram } from '../../../Account';
import { type PhaseArticle } from '../../../Api';
import { ArticleTypes, navigateToArticle } from '../../../Articles';
import { ScreenNames } from '../../../Routes';

/** Opens an article of a phase. */
export function useOpenArticle() {
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  const { programId } = useCurrentProgram();
  return (article: PhaseArticle) => {
    const { id, title, type } = article;
    if (id) {
      navigateToArticle({
        article,
        // Only food lists need the program's id here. The article screen finds the program by itself.
        programId: type === ArticleTypes.food_list ? programId : undefined,
        navigation,
        noResultCallback: () => navigation.navigate(ScreenNames.ArticleV2, { articleId: id, article }),
      });
    }
    void fireEvent({ name: 'open_article', params: { article_id: id, article_title: title, type, from: 'program_phase' } });
  };
}
