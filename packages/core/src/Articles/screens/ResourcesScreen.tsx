/*
 * Lists the articles of the toolkit data as cards and fetches that data again when the screen gets
 * the focus. Pressing a card hands the article to `navigateToArticle`, which gets the current
 * program and a fallback route.
 */
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { ScrollView, StyleSheet } from 'react-native';

import { useCurrentProgram } from '../../Account';
import { useRefetchOnFocus, useToolkitData } from '../../Features/HealthProgram';
import { useFormatMessage } from '../../Language';
import { ScreenNames } from '../../Routes';
import { Text } from '../../UI/text';
import { type ArticleSummary } from '../articleRecord';
import { ArticleCard } from '../components';
import { navigateToArticle } from '../navigateToArticle';

/** The library: what the program has given the user to read so far. */
export function ResourcesScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  const { programId } = useCurrentProgram();
  // An entry may lack its article and is then left out of the list. The card's title and status
  // are set after the article's own fields, so they override them.
  const { articles, refetch } = useToolkitData();
  useRefetchOnFocus(refetch);
  const open = (article: ArticleSummary) => {
    // Without a current program a press does nothing, since both the target's parameters and
    // `navigateToArticle` need its id.
    if (programId) {
      // The program is also passed as the origin, because the article is opened from the user's
      // current one. The summary travels along with the id.
      const params = { programId, originProgramId: programId, articleId: article.id, article };
      navigateToArticle({ article, programId, navigation, noResultCallback: () => navigation.navigate(ScreenNames.ArticleV2, params) });
    }
  };
  return (
    <ScrollView testID="library" style={{ backgroundColor: getTheme().colors.ice }} contentContainerStyle={styles.page}>
      <Text type="header2" role="heading" aria-level={2}>
        {formatMessage({ id: 'articles.resource.header' })}
      </Text>
      <Text>{formatMessage({ id: 'articles.resource.subHeader' })}</Text>
      {articles.map(
        ({ article }) =>
          article && (
            <ArticleCard
              key={article.id}
              {...article}
              title={article.title ?? ''}
              status="available"
              onPress={() => {
                open(article);
              }}
            />
          ),
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: 16, gap: 12 } });
