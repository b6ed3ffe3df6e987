import { getTheme } from '@kelvo/theme';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { useCallback } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { useCurrentProgram } from '../../../Account';
import { type ArticleSummary, fetchFoodListFilters, isArticleCompleted, navigateToArticle } from '../../../Articles';
import { ArticleCard, OfflineWarning, SkeletonPlaceholder } from '../../../Articles/components';
import { useFormatMessage } from '../../../Language';
import { SafeAreaViewWithInsets } from '../../../UI/layouts';
import { Text } from '../../../UI/text';
import { useToolkitData } from '../hooks/useToolkitData';
import { Toolkit } from '../toolkit/Toolkit';

/** Until the weeks show here: the library of the user's program, and its food list. */
export function ArticleOverview() {
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  const { programId } = useCurrentProgram();
  const { articles, foodLists, reports, isLoading, error, refetch } = useToolkitData();
  useFocusEffect(
    useCallback(() => {
      void refetch();
    }, [refetch]),
  );
  const items = [...foodLists, ...articles].flatMap(({ article }) => article ?? []);
  const open = (article: ArticleSummary) => {
    if (article.type === 'food_list') {
      dispatch(fetchFoodListFilters(article.id));
    }
    navigateToArticle({ article, programId, navigation });
  };
  return (
    <View style={styles.page}>
      <SafeAreaViewWithInsets edges={['top']} style={[styles.page, { backgroundColor: getTheme().colors.ice }]}>
        <FlatList
          testID="article_overview"
          data={items}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <ArticleCard
              {...item}
              title={item.title ?? ''}
              status={isArticleCompleted(item.progress) ? 'completed' : 'available'}
              onPress={() => {
                open(item);
              }}
            />
          )}
          ListHeaderComponent={
            <Text type="header2" role="heading" aria-level={1}>
              {formatMessage({ id: 'articles.resource.header' })}
            </Text>
          }
          ListEmptyComponent={
            error && !isLoading ? <OfflineWarning onRetry={() => void refetch()} /> : <SkeletonPlaceholder numberOfItems={3} />
          }
          contentContainerStyle={styles.list}
        />
      </SafeAreaViewWithInsets>
      <Toolkit articleData={articles} foodListData={foodLists} questionnaireData={reports} isLoading={isLoading} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, list: { padding: 16, paddingTop: 60, gap: 12 } });
