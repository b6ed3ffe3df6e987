/*
 * Derives one of three views from the fetch state of the articles, the status of the foods and the
 * route's article id. It starts no download itself and only reads the store.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { type WithFoodItems } from '../../FoodDatabase';
import { getIsFetching, hasError } from '../articlesSelectors';
import { type WithArticles } from '../articlesSlice';
import { NotFound, OfflineWarning, SkeletonPlaceholder } from '../components';

/** Only reached by old links. Its content has moved to the food list's own screens. */
export function FoodListArticleScreen() {
  const { articleId } = (useRoute().params ?? {}) as { articleId?: number };
  const isFetching = useSelector((state: WithArticles) => getIsFetching(state));
  const isFailed = useSelector((state: WithArticles) => hasError(state));
  const foods = useSelector(({ foodItems }: WithFoodItems) => foodItems.status);
  // Only `IDLE` and `ERROR` count as settled for the foods; another status keeps the skeleton.
  // Both sources must settle before `NotFound` or the warning can appear, so neither flashes up
  // during a fetch.
  const isLoading = isFetching || (foods !== 'IDLE' && foods !== 'ERROR');
  return (
    <View style={styles.page}>
      {!isLoading && !articleId ? (
        <NotFound />
      ) : !isLoading && (isFailed || foods === 'ERROR') ? (
        <OfflineWarning />
      ) : (
        <SkeletonPlaceholder type="FOOD_LIST" numberOfItems={5} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
