import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useCurrentProgram } from '../../../Account';
import { getSymptomRecommendations } from '../../../Api';
import { navigateToArticle } from '../../../Articles';
import { ArticleCard } from '../../../Articles/components';
import { useFormatMessage } from '../../../Language';
import { ScreenNames } from '../../../Routes';
import { Text } from '../../../UI/text';
import { useProgramQuery } from '../hooks/useProgramQuery';
import { useRefetchOnFocus } from '../hooks/useRefetchOnFocus';
import { Loading } from '../../../UI/loading';

function useRecommendedArticles() {
  const { data, isLoading, error, refetch } = useProgramQuery({
    queryKey: ['GET_SYMPTOM_RECOMMENDATIONS'],
    ask: getSymptomRecommendations,
  });
  return { recommendations: data, isLoading, error, refetch };
}

/** Recommended articles about the reported symptoms. */
export function SymptomRecommendations() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  const { programId } = useCurrentProgram();
  const { recommendations, isLoading, refetch } = useRecommendedArticles();
  const { colors } = getTheme();
  useRefetchOnFocus(refetch);
  if (isLoading) {
    return (
      <View style={[styles.loading, { backgroundColor: colors.white }]}>
        <Loading color={colors.primary} />
      </View>
    );
  }
  const articles = Array.isArray(recommendations) ? recommendations.map(({ article }) => article) : [];
  return (
    <ScrollView testID="symptom_articles" style={{ backgroundColor: colors.ice }} contentContainerStyle={styles.page}>
      <Text>{formatMessage({ id: 'articles.program.riskChecker.suggestedDescription' })}</Text>
      {articles.map((article) => (
        <View key={article.id} style={styles.block}>
          <Text type="small">{article.title}</Text>
          <ArticleCard
            {...article}
            title={article.title ?? ''}
            status={article.progress === '1.00' ? 'completed' : 'available'}
            onPress={() => {
              navigateToArticle({
                article,
                programId,
                navigation,
                noResultCallback: () => navigation.navigate(ScreenNames.ArticleV2, { articleId: article.id, article }),
              });
            }}
          />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1, justifyContent: 'center' },
  page: { padding: 16, gap: 16 },
  block: { gap: 6 },
});
